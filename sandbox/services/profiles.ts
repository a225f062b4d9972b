/*
 * Shows profiles of players and clubs, and the coins that belong to them. A profile joins two
 * parts: the account's follower numbers, seen from the viewer's side, and metadata that depends on
 * whether a club or a person stands behind it. Coins are kept in hundredths and leave here divided
 * by 100. Several answers are wrapped in an Answer with the content under message, while the match
 * details return a plain object.
 */
import { z } from 'zod';

import { coinHistory, spendableCoins } from '../coins.ts';
import { Answer, operation, refuse } from '../operation.ts';
import { accounts, users } from '../people.ts';
import { clubFacts, countView, personFacts, playerFacts } from '../profileFacts.ts';
import { collection } from '../store.ts';

/**
 * One row for each pair: who follows and who is followed. The same rows give both numbers,
 * depending on which side is asked for.
 */
export const follows = collection<{ _id: string; follower: string; followed: string }>(
  'follows',
  'follower',
  'followed',
);

const userShown = (id: string) => users.get(id) ?? refuse(404, 'There is no such player.');

/**
 * The two ids play different parts: the counts are those of the profile, while followedByMe asks
 * whether the viewer has a row that points to it.
 */
const accountOf = (id: string, viewerId: string) => ({
  id,
  referralCode: accounts.get(id)?.referralCode,
  followersCount: follows.count({ followed: id }),
  followingCount: follows.count({ follower: id }),
  followedByMe: follows.count({ follower: viewerId, followed: id }) > 0,
});

const historyPage = 20;

export const profileOperations = [
  operation({
    call: 'POST social profile',
    body: z.object({ userId: z.string() }),
    answer({ user, body: { userId }, now }) {
      const clubId = accounts.get(userId)?.clubId;
      const shown = userShown(userId);
      // A club's account shows the facts of the club, but the bio comes from its user entry and
      // replaces one in those facts. That is why a club too needs such an entry, or the request
      // ends in a 404.
      const metadata = clubId ? { ...clubFacts(clubId, now), bio: shown.bio } : personFacts(shown);
      return new Answer({ message: { ...accountOf(userId, user._id), metadata } });
    },
  }),
  operation({
    call: 'GET main user/v2/user-match-details/:player/:me',
    answer({ user, params, now }) {
      const shown = userShown(params.player);
      // Counted after the player has been found, so an unknown id leaves no view behind.
      countView(shown._id, user._id);
      return { message: { ...accountOf(shown._id, user._id), metadata: playerFacts(shown, now) } };
    },
  }),
  operation({
    call: 'POST social profile/profiles-internal',
    by: 'service',
    body: z.object({ userIds: z.array(z.string()).max(100) }),
    answer({ body }) {
      // A balance of 1250 is shown as 12.5 coins.
      const profiles = body.userIds.map(id => ({ id, quillocoins: spendableCoins(id) / 100 }));
      return new Answer({ message: { data: { profiles } } });
    },
  }),
  operation({
    call: 'POST social profile/quillocoins-txn-history',
    body: z.object({ page: z.number().int().min(0).default(0) }),
    answer({ user, body }) {
      // The sign becomes the type and the amount loses it: -500 is a DEBIT of 5, +500 a CREDIT of
      // 5. Pages count from 0 here.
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
