import { useEffect, useSyncExternalStore } from 'react';

import { OUTCOME_UNKNOWN } from '../../services/apiResult';
import { getStories } from '../../services/feed';
import {
  followUser,
  getFollowers,
  getFollowing,
  getProfileInfo,
  getUserProfile,
  unfollowUser,
  type SocialProfile,
} from '../../services/profiles';
import { askAfter, keyOf } from '../../shell/keys';
import { answers } from '../../store/answers';
import { shared } from '../../ui/shared';
import { perSession } from './perSession';
import { loadFeed } from './posts/lists';
import { sayFailed } from './say';

type Profile = Pick<SocialProfile, 'followedByMe' | 'followersCount'>;

interface Follow {
  isFollowed?: boolean; // unknown until a profile or a press tells
  isRunning?: boolean;
}

const follows = perSession(() => shared<Record<string, Follow>>({}));
type Follows = ReturnType<typeof follows>;

const note = (all: Follows, id: string, news: Follow) =>
  all.set({ ...all.get(), [id]: { ...all.get()[id], ...news } });

// Whether the user follows an account, and the press that changes it. Who shows the account's profile hands in the answer
// of `getUserProfile` or `getProfileInfo`: a press corrects its `followedByMe` and `followersCount` at once.
export function useFollow(id: string, profile?: Profile | null) {
  const known = useSyncExternalStore(follows().subscribe, () => follows().get()[id]);
  const told = profile ? profile.followedByMe === true : undefined;
  useEffect(() => {
    if (told !== undefined) note(follows(), id, { isFollowed: told });
  }, [id, told]);

  const isFollowed = told ?? known?.isFollowed ?? false;
  return { isFollowed, isRunning: known?.isRunning === true, toggle: () => setFollowed(id, !isFollowed) };
}

async function setFollowed(id: string, isFollowed: boolean) {
  const all = follows();
  if (all.get()[id]?.isRunning) return;
  note(all, id, { isRunning: true });
  const answer = await (isFollowed ? followUser : unfollowUser)(id);
  const isLost = !answer.ok && answer.code === OUTCOME_UNKNOWN;
  const read = isLost ? await getProfileInfo(id) : undefined;
  if (all !== follows()) return;

  const isDone = answer.ok || (read?.ok && (read.data.followedByMe === true) === isFollowed);
  if (isDone) await correctProfiles(id, isFollowed);
  else if (!answer.ok) sayFailed(answer);
  note(all, id, { isRunning: false, ...(isDone && { isFollowed }) });
  askAfter(answer, changed);
}

const changed = [
  keyOf(getUserProfile),
  keyOf(getProfileInfo),
  keyOf(getFollowers),
  keyOf(getFollowing),
  keyOf(loadFeed),
  keyOf(getStories),
];

// An answer that is still on its way would undo it; one that came meanwhile may count it already.
async function correctProfiles(id: string, followedByMe: boolean) {
  for (const queryKey of [keyOf(getUserProfile, id), keyOf(getProfileInfo, id)]) {
    await answers.cancelQueries({ queryKey });
    answers.setQueriesData<Profile>({ queryKey }, profile => {
      if (!profile || (profile.followedByMe === true) === followedByMe) return undefined;
      const followersCount = Math.max(0, (Number(profile.followersCount) || 0) + (followedByMe ? 1 : -1));
      return { ...profile, followedByMe, followersCount };
    });
  }
}
