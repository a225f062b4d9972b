// Who follows whom.
import { z } from 'zod';

import { Answer, operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { socialUserOf } from '../posts.ts';
import { follows } from './profiles.ts';

export const followedBy = (follower: string) => follows.list({ follower }).map(({ followed }) => followed);

/**
 * These pages count from 0, unlike those of the event lists, and must be real numbers, as they
 * come in a JSON body. A missing page is the first.
 */
export const pageNumber = z.number().int().min(0).default(0);

// Of people or comments.
export const rowsOf = (page: number) => ({ limit: 20, offset: page * 20 });

const account = z.object({ followId: z.string() });

/**
 * The two lists mirror each other: of is the side that must be the asked user, shown the side
 * whose people are listed. For 'followers', rows with that user as followed are found and their
 * follower is shown.
 */
const list = (name: 'followers' | 'following', of: 'followed' | 'follower', shown: 'followed' | 'follower') =>
  operation({
    call: `POST social profile/${name}`,
    body: z.object({ userId: z.string(), page: pageNumber }),
    answer({ body: { userId, page } }) {
      // Page 2 skips 40 rows and takes the next 20.
      const found = follows.list({ [of]: userId }, { newestFirst: true, ...rowsOf(page) });
      return new Answer({ message: { data: { [name]: found.map(follow => socialUserOf(follow[shown])) } } });
    },
  });

export const followOperations = [
  operation({
    call: 'POST social profile/follow',
    body: account,
    answer({ user, body: { followId } }) {
      if (!users.get(followId)) refuse(404, 'There is no such player.');
      if (followId === user._id) refuse(400, 'You can not follow yourself.');
      const follow = { follower: user._id, followed: followId };
      // Following somebody twice keeps a single row, and the second call succeeds without a
      // change.
      if (!follows.find(follow)) follows.add(follow);
    },
  }),
  operation({
    call: 'POST social profile/unfollow',
    body: account,
    answer: ({ user, body }) => follows.remove({ follower: user._id, followed: body.followId }),
  }),
  list('followers', 'followed', 'follower'),
  list('following', 'follower', 'followed'),
];
