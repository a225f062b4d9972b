/*
 * Checks the level range suggested for a new match, the amounts in its request and the recovery of
 * a match whose answer was lost. The small builders ladder and request supply just the fields the
 * code reads and cast the rest away. Only the last test touches the network, through a mocked
 * fetch.
 */
import type { SkillLevelRating, UserSkillLevel } from '../../../services/accounts';
import type { PriceCalculation } from '../../../services/clubs';
import type { Chosen } from '../../bookings';
import type { CreateMatchData } from './draft';
import { firstRange, ladderOf, rangeAfter, rangeForSport } from './levelRange';
import { matchPurchase, matchRequest } from './matchRequest';

/**
 * The 7 comes first and the case differs from 'padel' below, so the range tests also rely on
 * ladderOf sorting and on isSport ignoring case.
 */
const table = [7, 1, 2, 3, 4, 5, 6].map(rating => ({ sport_type: 'Padel', rating })) as SkillLevelRating[];
const ladder = (rating: number) =>
  ladderOf('padel', table, [{ sport_type: 'padel', rating } as UserSkillLevel]);

// Level 4 starts two lower at 2; above that lie 3, 4, 5 and 6, and two up from 4 is 6. Level 6
// also stops at 6, as 7 is kept for those on it. 4.2 is no listed level, so the first range stays.
test.each([
  [1, [1, 3]],
  [4, [2, 6]],
  [6, [4, 6]],
  [7, [5, 7]],
  [4.2, [1, 3]],
])('a creator on level %d asks for %j', (own, range) => {
  expect(rangeForSport(firstRange, ladder(own))).toEqual(range);
});

// First row: the lower thumb did not move, so the upper is taken as it is. Last row: the creator's
// 4 is no longer above 4.5, so nothing is there to count from and 7 stays.
test.each<[[number, number], number[]]>([
  [
    [2, 4.5],
    [2, 4.5],
  ],
  [
    [3, 7],
    [3, 6],
  ],
  [
    [4.5, 7],
    [4.5, 7],
  ],
])('on level 4, thumbs moved to %j give %j', (moved, range) => {
  expect(rangeAfter([2, 7], moved, ladder(4))).toEqual(range);
});

const cell = { court_id: 'court', price: 500, date: '2026-07-12' };
/**
 * The second cell ends at 00:00 but bears the same date as the first, which is what the midnight
 * test needs.
 */
const cells = [
  { ...cell, startTime: '23:00', endTime: '23:30' },
  { ...cell, startTime: '23:30', endTime: '00:00' },
];

/**
 * Coins are taken off pay_now but not off payable_amount; the two split amounts are half and a
 * quarter of 1180.
 */
function request(match_type: string, chosen: Chosen['chosen'], coins = 0) {
  const data = {
    selection: { club: { _id: 'club' }, date: '2026-07-12', cells },
    settings: { match_type },
    playerIds: ['owner', undefined, 'guest'],
  } as CreateMatchData;
  const price = {
    payable_amount: 1180,
    pay_now: 1180 - coins,
    quillocoins_using: coins,
    split_amount_singles: 590,
    split_amount_doubles: 295,
  } as PriceCalculation;
  return matchRequest(data, { chosen, minutes: 60 } as Chosen, price, 'owner');
}

// Singles with a split and 200 coins pay 590 - 200 = 390. In the last row 1000 coins are capped at
// the share of 295, which covers it whole, and razor_id says so.
test.each<[string, Chosen['chosen'], number, number, number, string]>([
  ['doubles', [], 0, 1180_00, 0, 'NA'],
  ['doubles', ['coins'], 1000, 180_00, 1000_00, 'NA'],
  ['doubles', ['split'], 0, 295_00, 0, 'NA'],
  ['singles', ['split', 'coins'], 200, 390_00, 200_00, 'NA'],
  ['doubles', ['split', 'coins'], 1000, 295_00, 295_00, 'QUILLOCOINS_BOOKING'],
])('%s with %j and %d coins', (type, chosen, coins, total_amount, quillocoin_used, razor_id) => {
  expect(request(type, chosen, coins)).toMatchObject({ total_amount, quillocoin_used, razor_id });
});

test('a run that ends at midnight ends after it has begun', () => {
  const { startTimestamp, endTimestamp } = request('doubles', []);
  expect(endTimestamp - startTimestamp).toBe(60 * 60_000);
});

test('a free match whose answer is lost is found under its own id, not that of its court', async () => {
  // Match and court carry the same slot_ids, so the slots alone can't tell them apart; the
  // expected id shows which record was used.
  const { slot_ids, ...free } = request('doubles', ['membership']);
  const match = { _id: 'm1', match_type: 'doubles', status: 'Paid', slot_ids };
  const court = { _id: 'b1', id: 'b1', status: 'Paid', booked_slot: slot_ids };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    if (String(address).includes('create-match')) throw new TypeError('The answer was lost');
    const data = [String(address).includes('user-matches') ? match : court];
    return new Response(JSON.stringify({ data }));
  });
  expect(await matchPurchase({ ...free, slot_ids }).create()).toMatchObject({ data: { _id: 'm1' } });
});
