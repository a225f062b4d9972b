// The stories that this device has shown.
import { useSyncExternalStore } from 'react';

import { KeyValueStorage } from '../../../platform/storage';
import { shared } from '../../../ui/shared';
import { perSession } from '../perSession';

const savedUnder = 'seenStories';

const seen = perSession(() => {
  const saved = KeyValueStorage.getItem(savedUnder);
  return shared<ReadonlySet<string>>(new Set(Array.isArray(saved) ? saved : []));
});

export const useSeen = () => useSyncExternalStore(seen().subscribe, () => seen().get());

export function saveSeenStory(storyId: string) {
  if (seen().get().has(storyId)) return;
  const ids = [...seen().get(), storyId];
  seen().set(new Set(ids));
  KeyValueStorage.setItem(savedUnder, ids);
}
