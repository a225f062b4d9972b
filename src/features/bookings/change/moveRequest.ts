/*
 * Turns an agreed move into a request, the request into a purchase, and the finished purchase into
 * the amounts of the confirmation. The purchase takes its amount from the request's own sums, so
 * what is charged and what is sent agree. Sums stay in paise until the confirmation, which shows
 * rupees.
 */
import { endsAt, startsAt } from '../../../rules/clubTime';
import { quilloCoinCalculation } from '../../../rules/coins';
import { toRupees } from '../../../rules/money';
import { cellsOf, placeOf } from '../../../rules/slots';
import { answered, OUTCOME_UNKNOWN } from '../../../services/apiResult';
import {
  getUserBooking,
  rescheduleBooking,
  type BookedSlot,
  type RescheduleQuote,
  type RescheduleRequest,
} from '../../../services/bookings';
import { lookUp } from '../../../shell/lookUp';
import type { Bought, Purchase } from '../../payments';
import type { PaymentData } from '../paymentData';
import type { MoveCost } from './moveCost';

interface Move {
  cells: BookedSlot[]; // the new ones
  cost: MoveCost;
  withCoins: boolean;
  userId: string;
  clubId: string;
}

// What is due in cash is `total_amount` and `penalty` together. With nothing due they only tell what the move is worth.
export function moveRequest({ cells, cost, withCoins, userId, clubId }: Move): RescheduleRequest {
  // The cells must be in order of time and there must be at least one: the first gives the court,
  // the date and the start, the last gives the end.
  const [first, last] = [cells[0]!, cells.at(-1)!];
  const { difference, due, coins, pending } = cost;
  const needsPayment = pending > 0;
  // Capped at what is pending, so that `total_amount` does not fall below 0 while there is
  // something to pay. With a fee of 118 and times 50 cheaper, 68 is pending: the penalty is 68 and
  // the total 0.
  const penalty = needsPayment ? Math.min(cost.fee, pending) : cost.fee;
  // `status` and `requireRazorPayId` both follow from whether cash is due, and `movePurchase`
  // relies on the latter to choose its way.
  return {
    court_id: first.court_id,
    facility_id: clubId,
    slot_ids: cells,
    old_payments: [],
    user_id: userId,
    booking_date: first.date,
    extend: 0,
    reschedule: 0,
    start_time: first.startTime,
    end_time: last.endTime,
    status: needsPayment ? 'Confirmed' : 'Paid',
    total_amount: needsPayment ? pending - penalty : difference,
    penalty,
    startTimestamp: startsAt(first.date, first.startTime).getTime(),
    endTimestamp: endsAt(last.date, last.startTime, last.endTime).getTime(),
    coupon: false,
    payment_status: 'Paid',
    requireRazorPayId: needsPayment,
    quillocoin_paid_type: withCoins ? quilloCoinCalculation(coins, due).paymentType : 'none',
    quillocoin_used: coins,
    amount_paid_after_quillocoin: withCoins ? pending : 0,
    manual: false,
  };
}

// `moves`: how often the booking was moved before.
export function movePurchase(bookingId: string, request: RescheduleRequest, moves: number): Purchase<'move'> {
  const { user_id: userId, slot_ids, total_amount, penalty, requireRazorPayId } = request;
  // Taken from the new cells. It is compared with where the booking turns out to be, and kept in
  // the purchase's details.
  const place = placeOf(slot_ids);

  // With nothing to pay in cash the request itself moves the booking. Without an answer the booking tells where it is.
  async function create() {
    const answer = await rescheduleBooking(bookingId, request);
    // Only an unknown outcome of a move without cash is worth looking up. A clear refusal goes
    // back as it is, and so does a request that still needs its payment.
    if (answer.ok || answer.code !== OUTCOME_UNKNOWN || requireRazorPayId) return answer;
    // A booking that is not found does not count as moved.
    const hasMoved = await lookUp(
      () => getUserBooking(userId, bookingId),
      booking => booking !== null && placeOf(cellsOf(booking)) === place,
    );
    // If the booking is still elsewhere, the caller gets the unknown outcome and not a made-up
    // refusal.
    return hasMoved ? answered({ _id: bookingId }) : answer;
  }

  // An amount of 0 goes together with `settledBy`. `movePayment` knows a free move by that same
  // word.
  return {
    kind: 'move',
    create,
    amount: requireRazorPayId ? total_amount + penalty : 0,
    settledBy: requireRazorPayId ? undefined : 'ZERO_AMOUNT_BOOKING',
    details: () => ({ userId, bookingId, place, moves }),
  };
}

// What the confirmation tells of the money: what was paid, in rupees.
export function movePayment(
  { penalty, gst }: RescheduleQuote,
  { fee, coins }: MoveCost,
  { amount, paymentId }: Bought,
): PaymentData {
  // Coins count as paid. With 168 in cash, 100 in coins and a fee of 118, the total is 268 and the
  // extra 150; for cheaper times the extra is negative.
  const paid = amount + coins;
  const total = toRupees(paid);
  return {
    baseprice: Number(penalty),
    gst: Number(gst),
    discount: 0,
    extra: toRupees(paid - fee),
    total,
    grandtotal: total,
    amount,
    currency: 'INR',
    payment_id: paymentId === 'ZERO_AMOUNT_BOOKING' ? 'Free Reschedule' : paymentId,
    payToNowAmount: toRupees(amount),
  };
}
