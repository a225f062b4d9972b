// The stories that this device has shown.
import { useSyncExternalStore } from 'react';

import { fitting } from '../../../rules/fitting';
import { saved } from '../../../store/saved';

const seen = saved<string[]>('seenStories', kept => fitting<string[]>(kept, ['']) ?? []);

export const useSeen = (): ReadonlySet<string> => new Set(useSyncExternalStore(seen.subscribe, seen.now));

export function saveSeenStory(storyId: string) {
  if (!seen.now().includes(storyId)) seen.change(ids => [...ids, storyId]);
}
