// The harness comes first: it holds the stand-ins.
import { kept, mockSheet, newEvening, offer, startApp } from './evenings/play.testing';

import { answered } from '../../services/apiResult';
import { flows, gift } from './evenings/flows.testing';
import { rows, sandbox } from './sandbox.testing';

const { now, setClock } = sandbox('./clock.ts');
const { pay } = sandbox('./ledger.ts');
const { moveCoins } = sandbox('./coins.ts');
const { addFault } = sandbox('./faults.ts');

test('a record that is refused again and again ends with a word, and the next press confirms it', async () => {
  const app = startApp();
  await newEvening(flows.courts['a court'], false);
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  // Six refusals are enough to end the first press as unconfirmed, and the next press still gets
  // through.
  addFault({ method: 'PATCH', path: 'bookings/', status: 400, times: 6 });
  expect(await app.payForOrder(offer.purchase)).toEqual({ is: 'unconfirmed' });
  // finish leaves a young unconfirmed payment on the device. This press records that one instead
  // of taking another, so a single payment is kept.
  expect(await app.payForOrder(offer.purchase)).toMatchObject({ is: 'bought' });
  expect(kept()).toHaveLength(1);
});

test('a clock that jumps ahead while a pass is awaited makes no refund', async () => {
  const app = startApp();
  await newEvening(flows.plans['an hourly pass'], false);
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  const clock = jest.spyOn(Date, 'now');
  // Only the device's clock jumps, by an hour; the sandbox's own now() stays where it was. For
  // forget, the payment is then older than settledWithin.
  const onDelay = () => void clock.mockImplementation(() => now().getTime() + 3600_000);
  expect(await app.payForOrder(offer.purchase, { onDelay })).toEqual({ is: 'unconfirmed' });
  // This brings back the Date.now of the harness, which follows the sandbox's clock, and not the
  // real one. The tests below rely on it.
  clock.mockRestore();
});

test('an order that was paid elsewhere is bought, though its sheet here is closed', async () => {
  const app = startApp();
  await newEvening(flows.courts['a court'], false);
  // Stands in for one sheet only. The order is paid straight in the ledger while the sheet says
  // 'unpaid', so the app has to learn of the payment from somewhere other than the sheet.
  mockSheet.mockImplementationOnce(async order => {
    pay(order);
    return 'unpaid';
  });
  expect(await app.payForOrder(offer.purchase)).toMatchObject({ is: 'bought', amount: 1180_00 });
  expect(kept()).toHaveLength(1);
});

test('a move that coins pay is confirmed, though its answer is lost', async () => {
  const app = startApp();
  await newEvening(async user => {
    const flow = await flows.courts['a move'](user, true);
    // Given inside begin, because newEvening calls flow.look() right after it, and the offer has
    // to be made with these coins there.
    moveCoins(user._id, 100_00, gift, gift); // enough for the fee
    return flow;
  }, true);
  addFault({ method: 'POST', path: 'bookings/v2/reschedule', times: 1, loseAnswer: true });
  // Coins cover the whole fee, so the outcome carries this fixed id and an amount of 0 in place of
  // a gateway payment.
  const outcome = { is: 'bought', paymentId: 'ZERO_AMOUNT_BOOKING', amount: 0 };
  expect(await app.payForOrder(offer.purchase)).toMatchObject(outcome);
});

/**
 * Takes the newest row to be the last one. An empty table makes this throw, which fails the test.
 */
const lastOf = (table: string) => rows<{ _id: string }>(table).at(-1)!._id;

test.each([
  [
    'a membership',
    flows.plans['a club membership'],
    'memberships/membership-purchase-payment-return',
    'clubMemberships',
  ],
  [
    'an entry',
    flows.entries["a package of an event's categories"],
    'UTRegistration/edit-by-id',
    'registrations',
  ],
  [
    "an entry to a player's tournament",
    flows.entries['a place in a tournament'],
    'tournament-v2/update-user-registration',
    'teams',
  ],
])(
  '%s that is paid and not recorded is not ordered again, whatever the services would answer',
  async (_, begin, path, table) => {
    const app = startApp();
    await newEvening(begin, false);
    addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
    addFault({ path, status: 400, times: 6 });
    expect(await app.payForOrder(offer.purchase)).toEqual({ is: 'unconfirmed' });

    // The new app starts with empty sets of refused and running records. Of the first press it has
    // only what is on the device.
    const restarted = startApp();
    const create = jest.fn();
    const outcome = await restarted.payForOrder({ ...offer.purchase, create });
    expect(outcome).toMatchObject({ is: 'bought', id: lastOf(table) });
    // The stored payment has to be recorded before any order is made. An order made here could be
    // paid a second time.
    expect(create).not.toHaveBeenCalled();
    expect(kept()).toHaveLength(1);
  },
);

test('an entry that is recorded can be cancelled and made anew, though its payment is not captured yet', async () => {
  const app = startApp();
  const { _id } = await newEvening(flows.entries['a place in an event'], false);
  // Refusals enough to outlast the test, so the capture doesn't succeed and the payment stays on
  // the device with isRecorded set.
  addFault({ path: 'payment/capture', status: 503, times: 99 });
  expect(await app.payForOrder(offer.purchase)).toMatchObject({ is: 'bought' });
  expect(app.payments.of(_id).at(-1)).toMatchObject({ isRecorded: true });
  const create = jest.fn(offer.purchase.create);
  await app.payForOrder({ ...offer.purchase, create });
  // Unlike an unrecorded payment, one that lacks only its capture doesn't stand in the way of a
  // new order.
  expect(create).toHaveBeenCalled();
});

test('an entry whose record is refused for good counts as paid for a while, and is recorded again before it is ordered', async () => {
  const app = startApp();
  const { _id } = await newEvening(flows.entries['a place in an event'], false);
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  addFault({ path: 'UTRegistration/edit-by-id', status: 400, times: 6 });
  await app.payForOrder(offer.purchase);
  expect(app.isPaidHere(_id, lastOf('registrations'))).toBe(true);
  // The 21 minutes are more than settledWithin, so isPaidHere turns false although the payment is
  // still stored. Time alone removes nothing: forget runs only after the services have been asked
  // again.
  setClock(new Date(now().getTime() + 21 * 60_000));
  expect(app.isPaidHere(_id, lastOf('registrations'))).toBe(false);
  const create = jest.fn();
  expect(await app.payForOrder({ ...offer.purchase, create })).toMatchObject({ is: 'bought' });
  expect(create).not.toHaveBeenCalled();
});

test("a tournament's fee counts as paid until its record is refused for good, and again from a restart on", async () => {
  const app = startApp();
  const { _id } = await newEvening(flows.entries['a place in a tournament'], false);
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  addFault({ path: 'tournament-v2/update-user-registration', status: 400, times: 6 });
  const counts = () => app.isBeingRecorded(_id, offer.purchase.what!);
  // While the record is being retried, its id is not yet in refused, so the fee still counts as
  // paid.
  const onDelay = jest.fn(() => expect(counts()).toBe(true));
  expect(await app.payForOrder(offer.purchase, { onDelay })).toEqual({ is: 'unconfirmed' });
  // Without this, the check inside onDelay could be skipped unnoticed.
  expect(onDelay).toHaveBeenCalled();
  // The payment is still on the device; only its id in refused makes the answer false. That set
  // lives in memory, so the restart below makes the fee count again.
  expect(counts()).toBe(false);
  const restarted = startApp();
  expect(restarted.isBeingRecorded(_id, offer.purchase.what!)).toBe(true);
  expect(await restarted.payForOrder(offer.purchase)).toMatchObject({ is: 'bought' });
  expect(kept()).toHaveLength(1);
});

test('who asks again while a record takes longer hears so too, and the earlier page no more', async () => {
  const app = startApp();
  await newEvening(flows.courts['a court'], false);
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  addFault({ method: 'PATCH', path: 'bookings/', status: 500, times: 3 });
  const onDelay = jest.fn();
  let again: Promise<unknown> | undefined;
  // onDelay may be called more than once, and ??= keeps it to one second press.
  const askAgain = () => void (again ??= app.payForOrder(offer.purchase, { onDelay }));
  // The second press finds the record under way, so finish calls its onDelay at once and makes it
  // the last to ask. The first press then gets 'left', and the second hears how it ended.
  expect(await app.payForOrder(offer.purchase, { onDelay: askAgain })).toEqual({ is: 'left' });
  expect(await again).toMatchObject({ is: 'bought' });
  expect(onDelay).toHaveBeenCalled();
});

test('a page that has asked before the start went on with its payment still hears how it ended', async () => {
  const app = startApp();
  const { _id } = await newEvening(flows.courts['a court'], false);
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  addFault({ method: 'PATCH', path: 'bookings/', status: 500, times: 1 });
  // If resumePayments asked finish about a payment that is under way, it would become the last to
  // ask, and the page would hear 'left' instead of 'bought'.
  const onDelay = () => app.resumePayments(_id);
  expect(await app.payForOrder(offer.purchase, { onDelay })).toMatchObject({ is: 'bought' });
});

test('a membership that was paid elsewhere is confirmed under its own id', async () => {
  const app = startApp();
  await newEvening(flows.plans['a club membership'], false);
  mockSheet.mockImplementationOnce(async order => {
    pay(order);
    return 'unpaid';
  });
  const outcome = await app.payForOrder(offer.purchase);
  // The id has to be that of the membership's own row, though this app never got a proof from its
  // sheet.
  expect(outcome).toMatchObject({ is: 'bought', id: lastOf('clubMemberships') });
});

// Nobody pays in cash for what the request has settled, and no sheet asks for nothing.
test.each([
  [
    'coins, though an order comes',
    'QUILLOCOINS_BOOKING',
    { order_id: 'order_1', razor_id: 'coins' },
    'bought',
  ],
  ['a pass, without a word about it', 'PACKAGE_BOOKING', {}, 'bought'],
  ['a pass that covers it no more', 'PACKAGE_BOOKING', { order_id: 'order_1' }, 'unpaid'],
  ['nothing', 'NA', {}, 'refused'],
  ['nothing, whatever its order says', 'NA', { order_id: 'order_1', amount: 0 }, 'unpaid'],
])('a request that is settled by %s', async (_, settledBy, order, is) => {
  const app = startApp();
  await newEvening(flows.courts['a court'], false);
  // The sheet has only 'unpaid' to give, so a 'bought' in the table can't come from a payment made
  // in it.
  mockSheet.mockResolvedValueOnce('unpaid');
  // The fields of each case are spread into the answer. With {} it carries only an _id: that is
  // enough for a pass, while 'NA' without an order is refused.
  const create = async () => answered({ _id: 'b1', ...order });
  const details = () => ({ matchId: 'b1' });
  expect(await app.payForOrder({ kind: 'match', create, details, settledBy, amount: 1180_00 })).toMatchObject(
    { is },
  );
});
