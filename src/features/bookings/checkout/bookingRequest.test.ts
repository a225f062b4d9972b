import type { BookedSlot } from '../../../services/bookings';
import type { PriceCalculation } from '../../../services/clubs';
import { bookingRequest, type Chosen } from './bookingRequest';
import type { Selection } from '../../slots';

const cell = (startTime: string, endTime: string) => ({ court_id: 'c1', startTime, endTime }) as BookedSlot;
const selection: Selection = {
  club: { _id: 'f1', name: 'Baseline', slot_size: 30, pay_cash: 50 },
  date: '2026-07-12',
  cells: [cell('23:00', '23:30'), cell('23:30', '00:00')],
  added: [cell('23:30', '00:00')],
  isMatch: false,
};
const chosen = (...options: Chosen['chosen']): Chosen => ({
  chosen: options,
  coupon: undefined,
  pass: { _id: 'p1', package_id: { _id: 'k1' } } as Chosen['pass'],
  membership: { imembership_id: { _id: 'm1' } } as Chosen['membership'],
  minutes: 60,
});
const price = { slot_amount: 1000, payable_amount: 1062, pay_now: 1062 } as PriceCalculation;
const withCoins = (quillocoins_using: number) => ({
  ...price,
  quillocoins_using,
  pay_now: 1062 - quillocoins_using,
});

it.each([
  [chosen(), price, { status: 'Confirmed', razor_id: 'NA', total_amount: 106200, manual: false }],
  [
    chosen('pass'),
    price,
    { status: 'Paid', payment_type: 'membership', minutesDifference: 60, manual: true },
  ],
  [chosen('membership'), price, { status: 'Paid', payment_type: 'imembership', userMembershipsId: 'm1' }],
  // less than the price with GST, though more than the slots cost after the discount
  [
    chosen('coins'),
    withCoins(950),
    { status: 'Confirmed', quillocoin_paid_type: 'partial', total_amount: 11200, quillocoin_used: 95000 },
  ],
  [
    chosen('coins'),
    withCoins(1062),
    { status: 'Paid', quillocoin_paid_type: 'full', razor_id: 'QUILLOCOINS_BOOKING', manual: true },
  ],
  [chosen('atClub'), { ...price, pay_now: 531.005 }, { pay_at_facility: true, total_amount: 53101 }],
])('%j', (options, shown, expected) => {
  expect(bookingRequest(selection, options, shown, 'u1')).toMatchObject(expected);
});

it('ends at midnight of the next day in India', () => {
  const { startTimestamp, endTimestamp } = bookingRequest(selection, chosen(), price, 'u1');
  expect(new Date(startTimestamp).toISOString()).toBe('2026-07-12T17:30:00.000Z');
  expect(endTimestamp - startTimestamp).toBe(60 * 60_000);
});
