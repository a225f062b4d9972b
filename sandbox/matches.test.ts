/*
 * Plays whole stories of matches against the sandbox: four players send the requests that the app
 * would send, and the assertions read the answers, the logs and the coin balances. The tests share
 * one in-memory store, one clock and the four player variables, and the world is built anew before
 * each of them. The usual path is to create a match, pay its order, let others join and pay, and
 * then move the clock to reach a deadline. Payment is a separate step after an order is made, so a
 * test can stop between the two and look at the unpaid state.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { PaymentOrder } from '../src/services/bookings.ts';
import type { Match } from '../src/services/matches.ts';
import type { Joined } from '../src/services/matchPlay.ts';
import type { Notification } from '../src/services/notifications.ts';
import { setClock } from './clock.ts';
import { courts } from './clubs.ts';
import { coinBalance } from './coins.ts';
import { addFault } from './faults.ts';
import { pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { player } from './player.testing.ts';
import { closeStore, openStore } from './store.ts';
import { clubId } from './world/clubs.ts';
import { buildWorld, renewWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;
/**
 * Refusals arrive in the same data as successful answers, so one type has to cover both.
 */
type Refusable = Joined & { err_code?: number | string; message?: string };

/**
 * Takes a day and time in June 2030, in Indian time: '10T19:00' becomes 2030-06-10T19:00:00+05:30.
 */
const at = (time: string) => setClock(new Date(`2030-06-${time}:00+05:30`));
let rohan: Player, ananya: Player, vikram: Player, priya: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
// Tests move the clock forward, so it has to go back to 1 June, 10:00, before the next world is
// built.
beforeEach(() => {
  at('01T10:00');
  buildWorld();
  [rohan, ananya, vikram, priya] = [1, 2, 3, 4].map(last => player(`900000000${last}`)) as [
    Player,
    Player,
    Player,
    Player,
  ];
});

const inCash = { quillocoin_paid_type: 'none', quillocoin_used: 0 };

// Ananya's, on the 10th from 18:00 to 19:00. The court costs 1180, a share 295.
async function create(change: object = {}) {
  // The change is spread last and so wins over the defaults. Amounts are in hundredths: a quarter
  // of 1180 is 295, sent as 295_00.
  const facility_id = clubId('Baseline Padel Club');
  const court_id = courts.find({ facility_id })?._id;
  const { data } = await ananya.ask<PaymentOrder>('POST 3001 bookings/v2/create-match', {
    facility_id,
    slot_ids: ['18:00', '18:30'].map(startTime => ({ court_id, date: '2030-06-10', startTime })),
    ...{ payment_type: 'Confirmed', pay_at_facility: false, coupon: false, ...inCash },
    ...{ match_mode: 'public', match_type: 'doubles', match_type2: 'open', min_rating: 1, max_rating: 5 },
    ...{ split: true, total_amount: 295_00, allow_outsiders: true, bookedPlayers: [] },
    ...change,
  });
  return data;
}

async function paidMatch(change?: object) {
  const { _id, order_id } = await create(change);
  pay(order_id!);
  return _id;
}

/**
 * The share is split into coins and cash: 200_00 coins leave 95_00 to pay of 295_00. The answer
 * holds either an order to pay or a refusal, and nothing is paid yet.
 */
const join = async (who: Player, match: string, index: number, coins = 0, share = 295_00) =>
  (
    await who.ask<Refusable>(`POST 3001 bookings/v2/add-player/${match}`, {
      ...{ user_id: who.id, index, joined_type: 'Outsider' },
      ...{ amount: share - coins, quillocoin_used: coins, imembership: false },
    })
  ).data;

/**
 * Joins and pays at once, and returns the payment. It needs a seat that costs something, because a
 * free one brings no order.
 */
const sit = async (...seat: Parameters<typeof join>) => pay((await join(...seat)).order_id!);

const read = async (id: string) => (await ananya.ask<Match>(`GET 3001 bookings/match-details/${id}`)).data;
/**
 * Maps seat numbers to first names. Empty seats are simply missing, so a comparison also proves
 * that nobody else sits in the match.
 */
const seats = async (id: string) =>
  Object.fromEntries((await read(id)).booking_players!.map(seat => [seat.index, seat.user_id.firstname]));
const refunds = () => readLog('refunds')?.map(row => (row as { amount: number }).amount);
const noticesOf = async (who: Player, match: string) =>
  (await who.ask<Notification[]>(`GET 3001 notifications/get-by-user/1/100/${who.id}`)).data
    .filter(({ booking_id }) => booking_id === match)
    .map(({ content_for }) => content_for);

test('a match opens once it is paid, and its invited players hear of it then', async () => {
  const invited = { bookedPlayers: [{ userId: priya.id, index: 1 }, { index: 2 }] };
  const { _id, order_id, amount } = await create(invited);
  assert.equal(amount, 295_00);
  // The same request, sent again before payment, has to lead to the same order and not to a second
  // one.
  assert.equal((await create(invited)).order_id, order_id);
  assert.equal((await join(vikram, _id, 2)).err_code, 400);
  assert.deepEqual(await noticesOf(priya, _id), []);

  pay(order_id!);
  await ananya.ask('POST 3001 pushnotifications/send-notification-to-match-player', { bookingId: _id });
  assert.deepEqual(await noticesOf(priya, _id), ['SPLITPAY_PAYMENT_MATCH_INVITATION']);
  assert.partialDeepStrictEqual(await read(_id), {
    status: 'Paid',
    split_amount: 295_00,
    match_payment: [{ user_id: ananya.id, amount: 295_00 }],
  });
  // The slots end at 19:00, and the end itself already counts as over.
  at('10T19:00');
  assert.equal((await join(vikram, _id, 2)).message, 'This match is over.');
});

test('the players of a match that is moved read its new time', async () => {
  const id = await paidMatch({ bookedPlayers: [{ userId: priya.id, index: 1 }] });
  const court_id = (await read(id)).court?._id;
  const slot_ids = ['20:00', '20:30'].map(startTime => ({ court_id, date: '2030-06-10', startTime }));
  const free = { slot_ids, total_amount: 0, penalty: 0, ...inCash };
  await ananya.ask(`POST 3001 bookings/v2/reschedule/${id}`, free);
  // Priya was invited and is not the one who moved the match, so the last push goes to her number,
  // with the new start of 20:00.
  assert.partialDeepStrictEqual(readLog('pushes')?.at(-1), {
    mobile: '9000000004',
    body: 'Ananya has moved the match at Baseline Padel Club: Mon 10 Jun, 8:00 pm, Court 1.',
  });
});

// The owner pays all 1180_00 here. The split_amount in the request must be ignored: joining with
// 295_00 is refused, and joining with 0 succeeds without an order.
test('the free seats of a paid court cost nothing, whatever the request says', async () => {
  const id = await paidMatch({ split: false, total_amount: 1180_00, split_amount: 295_00 });
  assert.equal((await read(id)).split_amount, 0);
  assert.equal((await join(vikram, id, 2)).err_code, 400);
  assert.deepEqual(await join(vikram, id, 2, 0, 0), {});
  assert.deepEqual(await seats(id), { 0: 'Ananya', 2: 'Vikram' });
});

test('an unpaid seat is held for one player and for a while; money for a seat that is gone goes back', async () => {
  const id = await paidMatch({ bookedPlayers: [{ userId: priya.id, index: 1 }] });
  const { order_id } = await join(vikram, id, 2);
  assert.equal((await join(rohan, id, 2)).err_code, 400);
  // Asking for another seat moves Vikram's hold from 2 to 3 and keeps his order, so he never holds
  // two seats.
  assert.equal((await join(vikram, id, 3)).order_id, order_id);
  await join(priya, id, 1);
  assert.deepEqual(await seats(id), { 0: 'Ananya', 1: 'Priya', 3: 'Vikram' });

  // Sixteen minutes later the unpaid hold is gone, while Priya, who was invited, keeps her seat
  // without having paid.
  at('01T10:16');
  assert.deepEqual(await seats(id), { 0: 'Ananya', 1: 'Priya' });
  // The order can still be paid after the hold has ended. The seat is not given back then; the
  // full 295_00 is.
  const { razorpay_payment_id: razor_id, ...proof } = pay(order_id!);
  const { code } = await vikram.ask(`PATCH 3001 bookings/match-update/${id}`, { ...proof, razor_id });
  assert.equal(code, 'PAYMENT_REFUNDED');
  assert.deepEqual(refunds(), [295_00]);
});

test('a removed player gets back what the exit rule says: cash as cash, coins as coins, once', async () => {
  const id = await paidMatch();
  const { razorpay_payment_id: razor_id } = await sit(rohan, id, 1, 200_00);
  const remove = async (by: Player, more = {}) =>
    by.ask<Refusable>('POST 3001 bookings/remove-player/', { userId: rohan.id, bookingId: id, ...more });
  // These are whole units, not hundredths: 200 in coins and 95 in cash make up the share of 295.
  const parts = { quillocoin_used: 200, amount_paid_after_quillocoin: 95 };
  const payBack = (by: Player) =>
    by.ask('POST 3001 bookings/v2/cancel-matchmaking', [
      { user_id: rohan.id, booking_id: id, razor_id, ...parts },
    ]);

  // Nothing is owed while Rohan still has his seat, so paying back is a conflict until the owner
  // has removed him with isCancel.
  assert.equal((await payBack(ananya)).status, 409);
  assert.equal((await remove(vikram, { isCancel: true })).status, 403);
  assert.equal((await remove(rohan, { isCancel: true })).data.err_code, 'PAID_PLAYER');
  assert.equal((await remove(ananya)).data.err_code, 'PAID_PLAYER');
  // Five hours before the start, half is due: 95_00 in cash gives 47_50, and 200_00 in coins gives
  // 100_00.
  at('10T13:00');
  await remove(ananya, { isCancel: true });
  assert.equal((await payBack(rohan)).status, 403);
  // The second request also succeeds but must pay nothing more, which is why the log below has a
  // single 47_50. The 177_00 is what Ananya gets of her own 295_00.
  assert.deepEqual([(await payBack(ananya)).status, (await payBack(ananya)).status], [200, 200]);
  await ananya.ask('POST 3001 bookings/v2/cancel-and-refund-booking', { booking_id: id, to_cancel: true });
  assert.deepEqual(refunds(), [47_50, 177_00]);
  assert.equal(coinBalance(rohan.id), 100_00);
});

test('a payment that nobody told of keeps its seat from being given back', async () => {
  const id = await paidMatch();
  // The gateway's next notice fails, once. Vikram has paid all the same, so his removal must not
  // depend on that notice having arrived.
  addFault({ method: 'POST', path: 'gateway/notice', times: 1, delayMs: 0, loseAnswer: false });
  await sit(vikram, id, 2);
  const { data } = await vikram.ask<Refusable>('POST 3001 bookings/remove-player/', {
    userId: vikram.id,
    bookingId: id,
  });
  assert.equal(data.err_code, 'PAID_PLAYER');
});

test('a swap keeps whoever joined meanwhile', async () => {
  const id = await paidMatch();
  // Read before Vikram joins, so the change sent below knows nothing of him. It puts Ananya on
  // seat 2, which he has taken by then, and he has to end up on her old seat 0.
  const [own] = (await read(id)).booking_players!;
  await sit(vikram, id, 2);
  const change = {
    ...{ match_mode: 'private', match_type: 'doubles', match_type2: 'mixed', min_rating: 2, max_rating: 2 },
    ...{ players_change: true, players_data: [{ index: 0 }, {}, { ...own, index: 2 }] },
  };
  assert.equal((await vikram.ask(`PATCH 3001 bookings/${id}`, change)).status, 403);
  await ananya.ask(`PATCH 3001 bookings/${id}`, change);
  assert.deepEqual(await seats(id), { 0: 'Vikram', 2: 'Ananya' });
});

test('a score comes from a player after the end, and counts once another one has approved it', async () => {
  const id = await paidMatch();
  await sit(vikram, id, 2);
  // The second set was not played. Dashes alone are no score, so sending only that set is refused
  // with 400.
  const sets = [
    { score1: '4', score2: '6' },
    { score1: '-', score2: '-' },
  ];
  const enter = async (by: Player, score = sets) =>
    (await by.ask(`PATCH 3001 bookings/update-match-score/${id}`, score)).status;
  const approve = (by: Player) =>
    by.ask('POST 3001 bookings/accept-or-reject-score', { bookingId: id, approved: true });

  assert.equal(await enter(vikram), 409);
  at('10T19:00');
  assert.equal(await enter(vikram, sets.slice(1)), 400);
  // Runs from left to right, so Vikram's entry is the last one. His own approval therefore changes
  // nothing, and Ananya's is the one that counts.
  assert.deepEqual([await enter(rohan), await enter(ananya), await enter(vikram)], [403, 200, 200]);
  await approve(vikram);
  assert.equal((await read(id)).match_score_approved, undefined);
  await approve(ananya);
  assert.partialDeepStrictEqual(await read(id), { match_score_approved: true, winnerTeam: 'Team 2' });
  assert.equal(await enter(vikram), 409);
});

test('the demo world has more than a page of open matches, also weeks later', async () => {
  const secondPage = async () =>
    (
      await rohan.ask<{ public_matches: Match[] }>(
        'GET 3001 bookings/get-all-public-matches?page=2&limit=20&lat=12.97&lon=77.59',
      )
    ).data.public_matches;
  // Pages hold 20 matches, so a second page with something on it means more than 20 near this
  // place.
  assert.notDeepEqual(await secondPage(), []);
  at('25T10:00');
  renewWorld();
  assert.notDeepEqual(await secondPage(), []);
});
