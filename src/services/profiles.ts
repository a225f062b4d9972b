// Players' and clubs' social profiles, who follows whom, and the user's coins.
import type { Sport } from '../rules/sports';
import type { Person } from './accounts';
import { path } from './address';
import type { Facility, FacilityCourt } from './clubs';
import type { CoachingProgram, CoachProfile } from './coaching';
import type { Post, SocialUser, Story } from './feed';
import { operation, rowsOf } from './operation';

interface Account<Metadata> {
  id: string;
  followersCount?: number;
  followingCount?: number;
  followedByMe?: boolean;
  referralCode?: string;
  metadata?: Partial<Metadata>;
}

// The texts 'null' and 'Not Yet Updated' stand for nothing.
export type SocialProfile = Account<{
  name: string;
  photo: string;
  bio: string; // may hold HTML
  roles: string[]; // 'Coach'
  current_city: string;
  rating: { sport_type: string; rating: number; single?: boolean }[];
  gamematches: Record<string, number>; // by sport
  match_results: { win?: number };
  winpercentage: number;
  last_ten_daya: Partial<Record<`${Sport}_matches` | `${Sport}_matches_win`, number>>;
  profile_views: number;
  ranking: number;
  people_play_with: Person[];
  fav_clubs: Facility[];
  // of coaches
  sessions: { past?: number; upcoming?: number };
  coaching_facilities: Facility[][];
  programs: CoachingProgram[];
}>;

export type FacilitySocialProfile = Account<{
  name: string;
  bio: string; // may hold HTML
  court_count: number;
  courts: FacilityCourt[];
  coach: CoachProfile[];
  coaching_programs: CoachingProgram[];
  facility: Facility;
}>;

// What was deleted has left empty entries in its lists.
const withoutGaps = <Profile>(profile?: Profile) =>
  profile &&
  (JSON.parse(JSON.stringify(profile), (_, value: unknown) =>
    Array.isArray(value) ? value.filter(entry => entry !== null) : value,
  ) as Profile);

// A player as another one sees them.
export const getUserProfile = operation({
  call: 'GET main',
  request: (userId: string, viewerId: string) => path`user/v2/user-match-details/${userId}/${viewerId}`,
  answer: (body: { data?: { message?: SocialProfile } }) => withoutGaps(body.data?.message),
});

// The account itself: a club's page, and everyone's referral code.
export const getProfileInfo = operation({
  call: 'POST social',
  writes: false,
  request: (userId: string) => ({ path: '/profile', body: { userId } }),
  answer: (body: { message?: FacilitySocialProfile }) => withoutGaps(body.message),
  tellsHealth: false,
});

// Pages of the social lists count from 0; an empty one is the end.
const follows = (list: 'followers' | 'following') =>
  operation({
    call: 'POST social',
    writes: false,
    request: (userId: string, page: number) => ({ path: path`/profile/${list}`, body: { userId, page } }),
    answer: (body: { message?: { data?: Partial<Record<typeof list, SocialUser[]>> } }) =>
      rowsOf(body.message?.data?.[list]),
  });

export const getFollowers = follows('followers');
export const getFollowing = follows('following');

const follow = (route: string) =>
  operation({ call: 'POST social', request: (followId: string) => ({ path: route, body: { followId } }) });

export const followUser = follow('/profile/follow');
export const unfollowUser = follow('/profile/unfollow');

export const getFeedPost = operation({
  call: 'POST social',
  writes: false,
  request: (userId: string, page: number, signal?: AbortSignal) => ({
    path: '/feed/posts/user',
    signal,
    body: { userId, lek: JSON.stringify({ page }) },
  }),
  answer: (body: { data?: { posts?: Post[] } }) => rowsOf(body.data?.posts),
});

export const getUserStories = operation({
  call: 'POST social',
  writes: false,
  request: (userId: string) => ({ path: '/feed/stories-of-user', body: { userId } }),
  answer: (stories?: Story[]) => stories && rowsOf(stories),
});

// The user's coins: one is worth a rupee.
export const getProfileInternal = operation({
  call: 'POST social',
  writes: false,
  request: (userId: string) => ({ path: '/profile/profiles-internal', body: { userIds: [userId] } }),
  bearer: 'service',
  answer(body: { message?: { data?: { profiles?: { quillocoins?: number }[] } } }) {
    const profile = body.message?.data?.profiles?.[0];
    return profile && (profile.quillocoins ?? 0);
  },
});

export interface CoinTransaction {
  id: string;
  reference?: string; // why, in words joined by '_'
  referenceId?: string;
  createdOn?: string;
  txnType?: string; // 'CREDIT' adds, all others take
  amount?: number;
  newBalance?: number;
}

// The newest first.
export const getQuilloCoinTransaction = operation({
  call: 'POST social',
  writes: false,
  request: (page: number) => ({ path: '/profile/quillocoins-txn-history', body: { page } }),
  answer: (body: { message?: { data?: { history?: CoinTransaction[] } } }) =>
    rowsOf(body.message?.data?.history),
});
