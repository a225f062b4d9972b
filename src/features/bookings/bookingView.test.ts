import type { Booking } from '../../services/bookings';
import type { Facility } from '../../services/clubs';
import { bookingActions, bookingView } from './bookingView';
import { lateCancellation, lateMove } from './lateWords';

const cell = (startTime: string, endTime: string) => ({
  court_id: 'c1',
  name: 'Court 1',
  price: 500,
  booked: true,
  active: true,
  break: false,
  date: '2026-07-12',
  startTime,
  endTime,
});

const booking: Booking = {
  _id: '1',
  id: '64a1f0c2b5e8d90012ab34cd',
  facility: {
    _id: 'f1',
    name: 'Baseline',
    cancellation_cutoff_time: 24 * 60,
    cancel_cutoff_button_disable_time: 120,
    reschedule_cutoff_time: '180',
    reschedule_cutoff_button_disable_time: 60,
    no_of_reschedules: 1,
  },
  court: { name: 'Court 1', game: 'Padel' },
  booking_date: '2026-07-12',
  start_time: '19:00',
  end_time: '20:00',
  booked_slot: [cell('19:00', '19:30'), cell('19:30', '20:00')],
  status: 'Paid',
};
const at = (time: string) => new Date(`${time}+05:30`);
const rules = { extend: true, is_reschedule: false };

describe('what a booking tells', () => {
  const evening = at('2026-07-10T19:00');

  it.each([
    [{ status: 'Paid', reschedule: 2, extend: 1 }, 'Success', ['Success', 'Rescheduled', 'Extended'], true],
    [{ status: 'Confirmed' }, 'Pending', ['Pending'], false],
    [{ status: 'Released' }, 'Cancelled', ['Cancelled'], false],
    [{ status: 'Cancelled', payment_status: 'Refunded' }, 'Cancelled', ['Cancelled', 'Refunded'], true],
    [{ status: 'Lost' }, undefined, [], true],
  ])('%j: %s', (fields, status, labels, hasInvoice) => {
    expect(bookingView({ ...booking, ...fields }, evening)).toMatchObject({ status, labels });
    expect(bookingView({ ...booking, ...fields }, at('2026-07-13T00:01'))).toMatchObject({ hasInvoice });
  });

  it.each([
    [{ pay_now: 1180 }, 'Cancelled (Refund Initiated)'],
    [{ pay_now: '0.0', quillocoins_used: 200 }, 'Cancelled (Refund Initiated)'],
    [{ pay_now: '0.0', hourly_package_used_hour: 1 }, 'Cancelled'],
  ])('after %j was paid in the app a cancelled one is "%s"', (cost, status) => {
    expect(bookingView({ ...booking, status: 'Cancelled' }, evening, cost)).toMatchObject({ status });
  });

  it.each([
    ['Paid', 'Cancelled'],
    ['Refunded', 'Cancelled (Refund Initiated)'],
  ])(
    'at a club that keeps everything once it is late, a cancelled and %s one is "%s"',
    (payment_status, status) => {
      const facility = { ...booking.facility!, cancellation_fee_percentage: 100 };
      const cancelled = { ...booking, facility, status: 'Cancelled', payment_status };
      expect(bookingView(cancelled, evening, { pay_now: 1180 })).toMatchObject({ status });
    },
  );

  it('takes its times from either list of cells', () => {
    const { booked_slot, ...others } = booking;
    const expected = { number: '0012AB34CD', slot: '12 Jul, 07:00pm - 08:00pm', sport: 'padel' };
    expect(bookingView(booking, evening)).toMatchObject(expected);
    expect(bookingView({ ...others, booked_slot: [], booking_slots: booked_slot }, evening)).toMatchObject(
      expected,
    );
  });

  it('ends on the next day when it ends at midnight', () => {
    const late = {
      ...booking,
      start_time: '23:00',
      end_time: '00:00',
      booked_slot: [cell('23:00', '00:00')],
    };
    expect(bookingView(late, at('2026-07-12T23:30')).hasInvoice).toBe(false);
    expect(bookingView(late, at('2026-07-13T00:01')).hasInvoice).toBe(true);
  });
});

// The start is 12 July, 19:00 in India; the tests run in London.
it.each([
  [
    '2026-07-11T18:59',
    { canCancel: true, cancelsFree: true, canMove: true, movesFree: true, canExtend: true },
  ],
  ['2026-07-11T19:00', { canCancel: true, cancelsFree: false, canMove: true, movesFree: true }],
  ['2026-07-12T16:00', { canCancel: true, canMove: true, movesFree: false }],
  ['2026-07-12T17:00', { canCancel: true }],
  ['2026-07-12T17:01', { canCancel: false, canMove: true }],
  ['2026-07-12T18:01', { canMove: false, canExtend: true }],
  ['2026-07-12T19:01', { canCancel: false, canMove: false, canExtend: false }],
])('at %s: %j', (time, allowed) => {
  expect(bookingActions(booking, rules, at(time))).toMatchObject(allowed);
});

it('charges for another move when the free ones are used up, and lets the court forbid it', () => {
  const time = at('2026-07-01T12:00');
  expect(bookingActions({ ...booking, reschedule: 1 }, rules, time).movesFree).toBe(false);
  expect(bookingActions(booking, rules, time).canMoveByRule).toBe(false);
  expect(bookingActions(booking, undefined, time).canExtend).toBe(false);
  const easyClub = { ...booking, facility: { _id: 'f2', name: 'Easy' } };
  expect(bookingActions(easyClub, rules, at('2026-07-12T18:59'))).toMatchObject({
    canCancel: true,
    cancelsFree: true,
    movesFree: true,
  });
});

// Of 1180 rupees the player paid half, 200 of it in coins.
const cost = { total: 1180, pay_now: '390', quillocoins_used: 200 };

const atClub = (club: Partial<Facility>, reschedule = 0) => ({ facility: club as Facility, reschedule });

it.each([
  [40, cost, 'you will receive Rs. 234 and 120 Quillo Coins (60%)'],
  ['0', cost, 'you will receive Rs. 390 and 200 Quillo Coins (100%)'],
  [33, { pay_now: 590 }, 'you will receive Rs. 395.3 (67%)'],
  [40, { pay_now: '0.0', quillocoins_used: 200 }, 'you will receive 120 Quillo Coins (60%)'],
  [100, cost, 'Funds are non-refundable'],
])('a late cancellation for %s%% of %j: %s', (fee, paid, words) =>
  expect(lateCancellation(paid, atClub({ cancellation_fee_percentage: fee }))).toContain(words),
);

it.each([
  [2, 1, 'The cutoff time has passed'],
  [undefined, 3, 'The cutoff time has passed'],
  [0, 0, 'This club has no free rescheduling'],
  [2, 2, 'You have used up the free rescheduling of this booking'],
])('with %s free moves, after %s: %s', (no_of_reschedules, moves, why) =>
  expect(lateMove(cost, atClub({ no_of_reschedules, reschedule_fee_percentage: 20 }, moves))).toContain(
    `${why}, and as per the policy, you will have to pay Rs. 236 (20%)`,
  ),
);

it('names no fee and no refund of nothing', () => {
  const fees = atClub({ reschedule_fee_percentage: 20, cancellation_fee_percentage: 40 });
  expect(lateMove(cost, atClub({ reschedule_fee_percentage: 0 }))).toBeUndefined();
  expect(lateMove({ total: 0 }, fees)).toBeUndefined();
  expect(lateCancellation({ total: 0 }, fees)).toBeUndefined();
});
