import { appVersion, os } from '../../../platform/device';
import { endsAt, startsAt } from '../../../rules/clubTime';
import { quilloCoinPaymentType } from '../../../rules/coins';
import { toPaise } from '../../../rules/money';
import type { BookingRequest } from '../../../services/bookings';
import type { PriceCalculation } from '../../../services/clubs';
import type { Checkout, RecordDetails } from '../../payments';
import type { Selection } from '../../slots';

type Settlement = Pick<BookingRequest, 'status' | 'payment_status' | 'razor_id' | 'payment_type'>;
export type Chosen = Pick<Checkout, 'chosen' | 'coupon' | 'pass' | 'membership' | 'minutes'>;

const settled = (razor_id: string, payment_type: Settlement['payment_type']): Settlement => ({
  status: 'Paid',
  payment_status: 'Paid',
  razor_id,
  payment_type,
});

const toPay = (payment_type: Settlement['payment_type']): Settlement => ({
  status: 'Confirmed',
  payment_status: 'Confirmed',
  razor_id: 'NA',
  payment_type,
});

// Amounts are paise. The service's own `pay_now` tells whether the coins are enough.
export function bookingRequest(
  { club, date, cells, extended }: Selection,
  { chosen, coupon, pass, membership, minutes }: Chosen,
  price: PriceCalculation,
  userId: string,
): BookingRequest {
  const [first, last] = [cells[0]!, cells.at(-1)!];
  const [withPass, withMembership, withCoins, atClub] = (
    ['pass', 'membership', 'coins', 'atClub'] as const
  ).map(option => chosen.includes(option));
  const coinsPay = quilloCoinPaymentType(Boolean(withCoins), price.pay_now > 0);

  function settlement() {
    if (withPass) return settled('PACKAGE_BOOKING', 'membership');
    if (coinsPay === 'full') return settled('QUILLOCOINS_BOOKING', 'quillocoins');
    if (withMembership) return settled('MEMBERSHIP_BOOKING', 'imembership');
    return toPay(extended && coinsPay === 'partial' ? 'quillocoins' : 'Confirmed');
  }

  return {
    court_id: first.court_id,
    facility_id: club._id,
    slot_ids: cells,
    user_id: userId,
    ...(extended && { old_payments: [] }),
    booking_date: date,
    start_time: first.startTime,
    end_time: last.endTime,
    ...settlement(),
    quillocoin_paid_type: coinsPay,
    amount_paid_after_quillocoin: toPaise(price.payable_amount),
    quillocoin_used: withCoins ? toPaise(price.quillocoins_using) : 0,
    pay_at_facility: Boolean(atClub),
    facility_pay_percentage: club.pay_cash,
    startTimestamp: startsAt(date, first.startTime).getTime(),
    endTimestamp: endsAt(date, last.startTime, last.endTime).getTime(),
    razorpay_order_id: 'NA',
    razorpay_signature: 'NA',
    coupon: coupon !== undefined,
    coupon_name: coupon?.coupon_name ?? '',
    percentage: coupon?.percentage ?? 0,
    coupon_id: coupon?._id ?? null,
    total_amount: toPaise(atClub || coinsPay === 'partial' ? price.pay_now : price.payable_amount),
    final_amount: toPaise(price.slot_amount),
    manual: withPass || withMembership || coinsPay === 'full',
    minutesDifference: withPass ? minutes : 0,
    userMembershipsId: (withMembership && membership ? membership.imembership_id?._id : pass?._id) ?? null,
    package_id: pass?.package_id?._id ?? null,
    source: 'app',
    appVersion,
    os,
  };
}

export const paymentRecord = (request: BookingRequest): RecordDetails['booking']['payment'] => ({
  court_id: request.court_id,
  facility_id: request.facility_id,
  slot_ids: request.slot_ids,
  user_id: request.user_id,
  booking_date: request.booking_date,
  start_time: request.start_time,
  end_time: request.end_time,
  startTimestamp: request.startTimestamp,
  endTimestamp: request.endTimestamp,
  status: 'Paid',
  payment_status: 'Paid',
  coupon: request.coupon,
  coupon_name: request.coupon_name,
  coupon_id: request.coupon_id,
  percentage: request.percentage,
});
