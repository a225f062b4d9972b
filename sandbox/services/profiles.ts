import { z } from 'zod';

import { coinHistory, spendableCoins } from '../coins.ts';
import { Answer, operation, refuse } from '../operation.ts';
import { accounts, users } from '../people.ts';
import { collection } from '../store.ts';

export const follows = collection<{ _id: string; follower: string; followed: string }>(
  'follows',
  'follower',
  'followed',
);

const historyPage = 20;

export const profileOperations = [
  operation({
    call: 'POST social profile',
    body: z.object({ userId: z.string() }),
    answer({ user, body: { userId } }) {
      const { firstname, lastname, ...shown } = users.get(userId) ?? refuse(404, 'There is no such player.');
      return new Answer({
        message: {
          id: userId,
          referralCode: accounts.get(userId)?.referralCode,
          followersCount: follows.count({ followed: userId }),
          followingCount: follows.count({ follower: userId }),
          followedByMe: follows.count({ follower: user._id, followed: userId }) > 0,
          metadata: {
            name: `${firstname} ${lastname}`,
            photo: shown.profile_url,
            bio: shown.bio,
            roles: shown.roles,
            current_city: shown.current_city,
            rating: shown.skill_level_new,
          },
        },
      });
    },
  }),
  operation({
    call: 'POST social profile/profiles-internal',
    by: 'service',
    body: z.object({ userIds: z.array(z.string()).max(100) }),
    answer({ body }) {
      const profiles = body.userIds.map(id => ({ id, quillocoins: spendableCoins(id) / 100 }));
      return new Answer({ message: { data: { profiles } } });
    },
  }),
  operation({
    call: 'POST social profile/quillocoins-txn-history',
    body: z.object({ page: z.number().int().min(0).default(0) }),
    answer({ user, body }) {
      const history = coinHistory(user._id, body.page, historyPage).map(entry => ({
        id: entry._id,
        reference: entry.reference,
        referenceId: entry.referenceId,
        createdOn: entry.at,
        txnType: entry.amount > 0 ? 'CREDIT' : 'DEBIT',
        amount: Math.abs(entry.amount) / 100,
        newBalance: entry.balance / 100,
      }));
      return new Answer({ message: { data: { history } } });
    },
  }),
];
