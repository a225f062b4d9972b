import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { Booking, BookingCalculation, PaymentOrder } from '../src/services/bookings.ts';
import type { PriceCalculation, SlotRow } from '../src/services/clubs.ts';
import { setClock } from './clock.ts';
import { clubs, courts } from './clubs.ts';
import { coinBalance, moveCoins } from './coins.ts';
import { addFault, faultRequest } from './faults.ts';
import { pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { player } from './player.testing.ts';
import { notifications } from './services/notifications.ts';
import { closeStore, openStore } from './store.ts';
import { buildWorld } from './world/world.ts';

const club = () => clubs.list().find(({ name }) => name === 'Baseline Padel Club')!;
const day = '2030-06-10';

async function cellsAt({ ask }: ReturnType<typeof player>, ...times: string[]) {
  const { result } = await ask<SlotRow[]>(`GET 3003 facilities/${club()._id}/booking-new/status/${day}`);
  return result
    .filter(({ display_time }) => times.includes(display_time))
    .map(row => ({ ...row.slots[0], startTime: row.display_time, endTime: row.display_end_time }));
}

const cash = {
  payment_type: 'Confirmed',
  quillocoin_paid_type: 'none',
  quillocoin_used: 0,
  pay_at_facility: false,
  coupon: false,
};
const withCoins = { ...cash, quillocoin_paid_type: 'partial', quillocoin_used: 200_00 };

const request = (cells: object[], total_amount: number, how: object = cash) => ({
  facility_id: club()._id,
  slot_ids: cells,
  total_amount,
  ...how,
});

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  setClock(new Date('2030-06-01T10:00:00+05:30'));
  buildWorld();
});

async function book(by: ReturnType<typeof player>, body: object) {
  const { data } = await by.ask<PaymentOrder[]>('POST 3001 bookings/v2/new-booking', body);
  return data[0]!;
}

test('a changed choice takes the place of the unpaid one and gives its coins back', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const first = await book(rohan, request(cells, 980_00, withCoins));
  assert.equal(coinBalance(rohan.id), 0);
  assert.equal((await book(rohan, request(cells, 980_00, withCoins))).order_id, first.order_id);

  const second = await book(rohan, request(cells, 1180_00));
  assert.notEqual(second.order_id, first.order_id);
  assert.equal(coinBalance(rohan.id), 200_00);

  const others = await cellsAt(player('9000000002'), '18:00');
  assert.equal(others[0]?.booked, true);
  assert.equal((await cellsAt(rohan, '18:00'))[0]?.booked, false);
  const { data } = await player('9000000002').ask(
    'POST 3001 bookings/v2/new-booking',
    request(cells, 1180_00),
  );
  assert.partialDeepStrictEqual(data, { err_code: 'SLOTS_ALREADY_BOOKED' });
});

test('an extension whose answer was lost is not bought twice', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const { _id, order_id } = await book(rohan, request(cells, 1180_00));
  pay(order_id!);
  const longer = request([...cells, ...(await cellsAt(rohan, '19:00'))], 590_00);
  const extend = async () =>
    (await rohan.ask<PaymentOrder>(`POST 3001 bookings/v2/extend/${_id}`, longer)).data;
  const extension = await extend();
  pay(extension.order_id!);
  const again = await extend();
  assert.equal(again.order_id, extension.order_id);
  assert.match(again.razor_id!, /^pay_/);
  assert.equal(readLog('payments')?.length, 2);
});

test('a late cancellation brings back its share of cash and coins, once', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const { _id, order_id } = await book(rohan, request(cells, 980_00, withCoins));
  pay(order_id!);
  setClock(new Date(`${day}T12:00:00+05:30`));
  const cancel = (body = {}) =>
    rohan.ask<Booking>('POST 3001 bookings/v2/cancel-and-refund-booking', { booking_id: _id, ...body });
  assert.equal((await cancel()).code, 'LATE_CANCELLATION');
  const { data } = await cancel({ to_cancel: true });
  assert.partialDeepStrictEqual(data, { status: 'Cancelled', payment_status: 'Refunded' });
  assert.equal((await cancel({ to_cancel: true })).status, 409);
  assert.deepEqual(
    readLog('refunds')?.map(({ amount }) => amount),
    [588_00],
  );
  assert.equal(coinBalance(rohan.id), 120_00);
  assert.equal((await cellsAt(player('9000000002'), '18:00'))[0]?.booked, false);
});

test('a move costs its fee late, and keeps both times until it is paid', async () => {
  const rohan = player('9000000001');
  const { _id, order_id } = await book(rohan, request(await cellsAt(rohan, '18:00', '18:30'), 1180_00));
  pay(order_id!);
  setClock(new Date(`${day}T09:00:00+05:30`));
  const slot_ids = await cellsAt(rohan, '20:00', '20:30');
  const quote = await rohan.ask(`POST 3001 bookings/reschedule-calculations-v2/${_id}`, {
    slotData: slot_ids,
    quillocoins_used: 0,
  });
  assert.deepEqual(quote.data, { penalty: 236, gst: 42.48, total: 278.48, quillocoins_used: 0 });
  const move = (total_amount: number) =>
    rohan.ask<PaymentOrder>(`POST 3001 bookings/v2/reschedule/${_id}`, {
      ...request(slot_ids, total_amount),
      penalty: 278_48,
    });
  assert.equal((await move(278_48)).code, 'PRICE_CHANGED'); // the fee twice
  const { data } = await move(0);
  assert.equal(data.amount, 278_48);
  const taken = async () => (await cellsAt(player('9000000002'), '18:00', '20:00')).map(cell => cell.booked);
  assert.deepEqual(await taken(), [true, true]);
  pay(data.order_id!);
  assert.deepEqual(await taken(), [false, true]);
  assert.partialDeepStrictEqual(readLog('payments')?.at(-1), { amount: 278_48, captured: true });
});

test('friends read when and where they play, and hear when that is moved or cancelled', async () => {
  const [rohan, ananya, priya] = [player('9000000001'), player('9000000002'), player('9000000004')];
  const { _id, order_id } = await book(rohan, request(await cellsAt(rohan, '18:00', '18:30'), 1180_00));
  pay(order_id!);
  const players = [ananya, priya].map(({ id }) => ({ user_id: id, name: 'Friend' }));
  await rohan.ask('POST 3001 bookings/add-bulk-booking-player', { booking_id: _id, players });
  const news = ({ id }: typeof ananya) =>
    notifications
      .list({ user_id: id })
      .filter(({ booking_id }) => booking_id === _id)
      .map(({ title, description }) => `${title}: ${description}`);
  const at = 'Baseline Padel Club: Mon 10 Jun';
  const invited = `Game Invitation: Rohan Mehta invites you to a game at ${at}`;
  assert.deepEqual(news(ananya), [`${invited}, 6:00 pm, Court 1.`]);

  const notice = notifications.find({ user_id: priya.id, booking_id: _id })!._id;
  const no = { booking_id: _id, status: 'Rejected' };
  await priya.ask(`POST 3001 bookings/add-player-booking-status/${notice}`, no);
  const slot_ids = await cellsAt(rohan, '20:00', '20:30');
  await rohan.ask(`POST 3001 bookings/v2/reschedule/${_id}`, { ...request(slot_ids, 0), penalty: 0 });
  await rohan.ask('POST 3001 bookings/v2/cancel-and-refund-booking', { booking_id: _id });
  const later = `${at}, 8:00 pm, Court 1.`;
  assert.deepEqual(news(ananya), [
    `Game Invitation Cancelled: Rohan Mehta invites you to a game at ${later}`,
    `Game moved: Rohan Mehta has moved the game at ${later}`,
    `Game cancelled: Rohan Mehta has cancelled the game at ${later}`,
  ]);
  assert.equal(news(priya).length, 1);
});

test('coupon, coins and paying at the club make one price', async () => {
  const rohan = player('9000000001');
  const slotData = await cellsAt(rohan, '18:00', '18:30');
  const price = async (chosen: object) => {
    const plain = {
      quillocoins: false,
      pass: false,
      imembership: false,
      coupon: false,
      pay_at_facility: false,
    };
    const body = {
      slotData,
      couponData: { coupon_name: 'SAVE10' },
      facility_id: club()._id,
      ...plain,
      ...chosen,
    };
    return (await rohan.ask<PriceCalculation>('POST 3001 bookings/matchmaking-calculationsv2', body)).data;
  };
  assert.partialDeepStrictEqual(await price({}), { slot_amount: 1000, gst: 180, sub_total_amount: 1180 });
  assert.partialDeepStrictEqual(await price({ coupon: true, quillocoins: true }), {
    discounted_amount: 100,
    sub_total_amount: 900,
    gst: 162,
    payable_amount: 1062,
    quillocoins_using: 200,
    pay_now: 862,
  });
  assert.partialDeepStrictEqual(await price({ pay_at_facility: true, quillocoins: true }), {
    total_amount_pay: 590,
    remaining_amount: 590,
    pay_now: 390,
  });
});

test('two choices of one court, both paid: one is booked, the other payment goes back', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const first = await book(rohan, request(cells, 980_00, withCoins));
  const second = await book(rohan, request(cells, 1180_00));
  pay(first.order_id!);
  pay(second.order_id!);
  assert.deepEqual(
    readLog('refunds')?.map(({ amount }) => amount),
    [980_00],
  );
  const { data } = await rohan.ask<Booking[]>(`GET 3001 bookings/user-bookings/${rohan.id}/1/10`);
  assert.equal(
    data.filter(({ booking_date, status }) => booking_date === day && status === 'Paid').length,
    1,
  );
  assert.partialDeepStrictEqual(
    data.find(({ id }) => id === first._id),
    { status: 'Released', payment_status: 'Refunded' },
  );
  assert.equal(coinBalance(rohan.id), 200_00);
});

test('a booking has its price before it is paid, and is then refused to its owner as their own', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const { _id, order_id } = await book(rohan, request(cells, 980_00, withCoins));
  const cost = async () =>
    (await rohan.ask<BookingCalculation>(`GET 3001 bookings/booking-calculation-v2/${_id}`)).data;
  assert.partialDeepStrictEqual(await cost(), { gst: 180, total: 1180, pay_now: 0, quillocoins_used: 0 });
  pay(order_id!);
  assert.partialDeepStrictEqual(await cost(), { gst: 180, total: 1180, pay_now: 980, quillocoins_used: 200 });

  const again = async (by: typeof rohan) =>
    (await by.ask('POST 3001 bookings/v2/new-booking', request(cells, 1180_00))).data;
  assert.partialDeepStrictEqual(await again(rohan), { err_code: 'ALREADY_YOURS' });
  assert.partialDeepStrictEqual(await again(player('9000000002')), { err_code: 'SLOTS_ALREADY_BOOKED' });
});

const double = () => {
  for (const { _id, prices } of courts.list({ facility_id: club()._id }))
    courts.change(_id, { prices: prices.map(([from, rupees]) => [from, 2 * rupees]) });
};
const wholly = (quillocoin_used: number) => ({ ...cash, quillocoin_paid_type: 'full', quillocoin_used });
const atClub = { pay_at_facility: true };

test('only the cash and the coins that were agreed to are taken', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const ask = async (body: object) =>
    (await rohan.ask('POST 3001 bookings/v2/new-booking', { ...request(cells, 0), ...body })).code;
  const give = (coins: number) => moveCoins(rohan.id, coins, 'referral_reward', 'gift');

  assert.equal(await ask({ ...wholly(1180_00), total_amount: 1180_00 }), 'PRICE_CHANGED'); // he has 200
  give(100_00);
  assert.equal(await ask({ ...withCoins, total_amount: 980_00 }), 'PRICE_CHANGED'); // now he has 300
  give(2000_00);
  double();
  assert.equal(await ask({ ...wholly(590_00), ...atClub }), 'PRICE_CHANGED');
  assert.equal(await ask({ ...wholly(0), coupon: true, coupon_name: 'SAVE10' }), 'PRICE_CHANGED'); // it was free
  assert.equal(coinBalance(rohan.id), 2300_00);
  assert.equal(await ask({ ...wholly(1180_00), ...atClub }), 'SUCCESS');
  assert.equal(coinBalance(rohan.id), 1120_00);
});

test('a move takes no fee that came after its charges were shown', async () => {
  const rohan = player('9000000001');
  const { _id, order_id } = await book(rohan, request(await cellsAt(rohan, '18:00', '18:30'), 1180_00));
  pay(order_id!);
  setClock(new Date(`${day}T09:00:00+05:30`));
  const slot_ids = await cellsAt(rohan, '20:00', '20:30');
  for (const how of [cash, wholly(0), withCoins]) {
    const free = { ...request(slot_ids, 0, how), penalty: 0 };
    const { code } = await rohan.ask(`POST 3001 bookings/v2/reschedule/${_id}`, free);
    assert.equal(code, 'PRICE_CHANGED');
  }
});

test('an unpaid order answers again for the same sums only, and a paid one always', async () => {
  const rohan = player('9000000001');
  const cells = await cellsAt(rohan, '18:00', '18:30');
  const old = await book(rohan, request(cells, 1180_00));
  double();
  assert.equal((await book(rohan, request(cells, 1180_00))).order_id, old.order_id); // its price is held
  const { order_id, amount } = await book(rohan, request(cells, 2360_00));
  assert.notEqual(order_id, old.order_id);
  assert.equal(amount, 2360_00);

  addFault({ ...faultRequest.parse({ path: 'gateway/notice' }) });
  pay(order_id!);
  const again = await book(rohan, request(cells, 1));
  assert.equal(again.order_id, order_id);
  assert.match(again.razor_id!, /^pay_/);
});
