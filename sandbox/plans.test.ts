/*
 * Buys passes and memberships through the services' own requests, with the store in memory and the
 * clock set to 2030. The helpers each wrap one request, while `pay` acts for the payment gateway
 * and returns the proof that `confirm` sends on. Every test starts from a rebuilt world at the
 * same minute, so prices and expiry dates can be written out in full.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { HourlyPassUsage, PurchasedHourlyPass } from '../src/services/plans.ts';
import { setClock } from './clock.ts';
import { addFault } from './faults.ts';
import { lapseOrders, pay } from './ledger.ts';
import { readLog } from './logs.ts';
import { moveHours } from './passHours.ts';
import { player } from './player.testing.ts';
import { closeStore, openStore, seededId } from './store.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;

const facility_id = seededId('club Baseline Padel Club');
const planId = (name: string) => seededId(`Baseline Padel Club: ${name}`);
/**
 * Takes a time such as "01-31T10:00" in India. Orders are lapsed after the clock has moved, since
 * before it they would be judged by the old time.
 */
const at = (time: string) => {
  setClock(new Date(`2030-${time}:00+05:30`));
  lapseOrders();
};

// What the request says of price, hours and end is a lie.
const orderPass = ({ ask }: Player, package_id = planId('Long Weekends')) =>
  ask<{ id: string; amount: number; razor_id?: string; _id?: string }>(
    'POST 3001 packages/packages-purchase',
    {
      facility_id,
      package_id,
      price: 100,
      total_min: 60_000,
      package_expiry_date: '2099-01-01T00:00:00Z',
    },
  );

const passesOf = async ({ ask }: Player) =>
  (
    await ask<PurchasedHourlyPass[]>(
      `GET 3001 packages/list-user-facility-membership-purchased?facility_id=${facility_id}`,
    )
  ).data;

async function orderMonth({ ask }: Player) {
  const request = { facility_id, membership_id: planId('One Month') };
  const { data } = await ask<{ razorpay_order_id: string }>(
    'POST 3001 memberships/membership-purchase',
    request,
  );
  return data.razorpay_order_id;
}

const confirm = ({ ask }: Player, proof: object) =>
  ask<{ _id: string }>('POST 3001 memberships/membership-purchase-payment-return', proof);

const membershipsOf = async ({ ask, id }: Player) =>
  (await ask<object[]>(`GET 3001 memberships/get-user-active-memberships/${id}`)).data;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  buildWorld();
  // From 31 January one month ahead falls on a day February lacks, on which the expiry of the
  // membership below depends.
  at('01-31T10:00');
});

test("a pass goes by the plan's own record, comes with its payment, and is sold again once it books nothing", async () => {
  const priya = player('9000000004');
  // "One Month" exists, but as a membership, so it can not be ordered as a pass.
  assert.equal((await orderPass(priya, planId('One Month'))).status, 404);
  const { data: order } = await orderPass(priya);
  // The plan's own 6750 rupees in hundredths, not the 100 from the request.
  assert.equal(order.amount, 6750_00);
  assert.deepEqual(await passesOf(priya), []);

  const { razorpay_payment_id: razor_id } = pay(order.id);
  const [pass] = (await passesOf(priya)) as [PurchasedHourlyPass];
  // Twelve hours in minutes, where the request claimed 60,000.
  assert.equal(pass.total_min, 720);
  // 45 days after 31 January: 28 lead to 28 February, 17 more to 17 March. 10:00 in India is 04:30
  // in UTC.
  assert.match(pass.package_expiry_date, /^2030-03-17T04:30/);
  // A second order on the same day answers with the first one and names the payment and the pass
  // it bought.
  assert.deepEqual((await orderPass(priya)).data, { ...order, razor_id, _id: pass._id });

  // 720 minutes less 690 leave 30, under the club's shortest booking, so the next order is a new
  // one.
  moveHours(pass._id, -11.5, 'a long day'); // half an hour books no court here
  assert.notEqual((await orderPass(priya)).data.id, order.id);

  const history = ({ ask, id }: Player) =>
    ask<HourlyPassUsage[]>(`GET 3001 packages/user-membership-useage/${id}/${pass._id}/?page=1&limit=100`);
  // The newest move comes first, so the hours taken stand before the hours bought.
  assert.deepEqual(
    (await history(priya)).data.map(({ used_type }) => used_type),
    ['booking', 'purchase'],
  );
  assert.equal((await history(player('9000000002'))).status, 403);
});

test('the return call wants the signature and the buyer, and answers the same when repeated', async () => {
  const priya = player('9000000004');
  // Swallows the gateway's notice once. The first payment therefore stays unknown until the return
  // call brings its proof; the pass paid for later is heard of as usual.
  addFault({ method: 'POST', path: 'gateway/notice', times: 1, delayMs: 0, loseAnswer: false });
  const proof = pay(await orderMonth(priya));
  assert.equal((await confirm(priya, { ...proof, razorpay_signature: 'made up' })).status, 400);
  assert.equal((await confirm(player('9000000002'), proof)).status, 400);
  // A genuine proof of her own, but for a pass: the purpose differs from what this call confirms.
  assert.equal((await confirm(priya, pay((await orderPass(priya)).data.id))).status, 400);
  // None of the three refused calls may have handed over the membership.
  assert.deepEqual(await membershipsOf(priya), []);

  const { data } = await confirm(priya, proof);
  assert.deepEqual((await confirm(priya, proof)).data, data);
  const memberships = await membershipsOf(priya);
  assert.equal(memberships.length, 1);
  assert.partialDeepStrictEqual(memberships, [{ _id: data._id }]);
  // 31 January plus a month would be 31 February, which runs over to 3 March.
  assert.match(JSON.stringify(memberships), /"membership_expiry_date":"2030-03-03T04:30/);
});

test('a late payment still buys the plan, and a second one for it goes back', async () => {
  const priya = player('9000000004');
  const first = await orderMonth(priya);
  // An hour later the first order has lapsed, so the next request opens a second order for the
  // same purchase.
  at('01-31T11:00');
  const second = await orderMonth(priya);
  // Paying the lapsed order still counts, and marks the purchase as paid.
  assert.equal((await confirm(priya, pay(first))).status, 200);
  const proof = pay(second);
  // The purchase has its payment already, so the ledger is told that nothing was given and sends
  // these 2500 rupees back.
  assert.equal((await confirm(priya, proof)).code, 'PAYMENT_REFUNDED');
  assert.equal((await membershipsOf(priya)).length, 1);
  assert.partialDeepStrictEqual(readLog('refunds'), [
    { payment_id: proof.razorpay_payment_id, amount: 2500_00 },
  ]);
});
