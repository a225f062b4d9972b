import { useState } from 'react';

import { pickMedia } from '../../../platform/media';
import { forgetCopies } from '../../../platform/media/forgetCopies';
import { getStories, type Story } from '../../../services/feed';
import { useAction } from '../../../shell/act';
import { useServiceQuery } from '../../../shell/load';
import { sayDone, sayFailed } from '../say';
import { orderedAuthors, orderedStories } from './order';
import { useSeen } from './seen';
import { sendStory } from './sendStory';

export type Stories = ReturnType<typeof useStories>;

// The feed's stories: whose there are, which of them play, and posting one from `place`.
export function useStories(place: string) {
  const loading = useServiceQuery(getStories, []);
  const seen = useSeen();
  const [playing, play] = useState<{ lists: Story[][]; first?: number }>();
  const mine = loading.data?.mine ?? [];
  const authors = orderedAuthors(loading.data?.followers ?? [], seen);

  const posting = useAction(sendStory, {
    done: () => sayDone('Story created sucessfully'),
    failed: sayFailed,
  });

  async function add() {
    if (posting.isRunning) return;
    const picked = await pickMedia();
    if (!picked) return;
    await posting.run(picked.file, place);
    forgetCopies(picked);
  }

  return {
    loading,
    mine,
    authors,
    add,
    isPosting: posting.isRunning,
    playMine: () => play({ lists: [mine] }),
    playAuthor: (first: number) =>
      play({ lists: authors.map(({ stories }) => orderedStories(stories, seen)), first }),
    player: { isOpen: playing !== undefined, lists: [], ...playing, onClose: () => play(undefined) },
  };
}
