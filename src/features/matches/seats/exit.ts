// What it costs when the owner takes a player out of a match.
import { startsAt } from '../../../rules/clubTime';
import { toRupees } from '../../../rules/money';
import type { Match, MatchSeat } from '../../../services/matches';
import { paymentOf, seatOf } from '../matchRights';
import { hasPaid, shareOf } from '../matchView';
import type { Owed } from './owed';

const isInTime = ({ booking_date, start_time, facility }: Match, now: number) =>
  now <
  startsAt(booking_date, start_time).getTime() - Number(facility?.match_exit_cut_off_time ?? 0) * 60_000;

const isExtra = (seat?: MatchSeat) => (seat?.index ?? 0) > 3;

const isByMembership = (seat?: MatchSeat) => seat?.razor_id === 'MEMBERSHIP_BOOKING';

const percentBack = (match: Match, now: number) =>
  isInTime(match, now) ? 100 : 100 - Number(match.facility?.match_exit_fee_percentage ?? 0);

// After the cut-off a player on court who has not paid goes without a question. Nothing comes back for a membership.
export function exitQuestion(match: Match, playerId: string, now: number) {
  const seat = seatOf(match, playerId);
  if (isInTime(match, now) || isExtra(seat) || isByMembership(seat)) {
    return 'Are you sure you want to remove this player?';
  }
  if (!hasPaid(match, playerId)) return undefined;
  const percent = percentBack(match, now);
  if (percent <= 0) {
    return 'Funds are non-refundable as the cutoff time has passed. Click yes if you still want to proceed.';
  }
  const refund = toRupees(Math.round((shareOf(match) * percent) / 100));
  return `The cutoff time has passed, and as per the policy, you will receive Rs. ${refund} (${percent}%) of your booking amount as refund.`;
}

// Where a payment doesn't tell which part of it was coins, the way it was made does: a seat that a membership has paid costs
// neither, and has a price too.
export function owedTo(match: Match, playerId: string): Owed | undefined {
  const [seat, payment] = [seatOf(match, playerId), paymentOf(match, playerId)];
  if (!seat || !payment) return undefined;
  const { user_id, razor_id, razorpay_order_id, amount: price } = payment;
  const { quillocoin_used: coins = razor_id === 'QUILLOCOINS_BOOKING' ? price : 0 } = payment;
  const { amount_paid_after_quillocoin: cash = razor_id.startsWith('pay_') ? price - coins : 0 } = payment;
  return {
    userId: match.user_id,
    seatId: seat._id,
    refund: {
      user_id,
      razor_id,
      razorpay_order_id,
      price,
      booking_id: match._id,
      quillocoin_used: toRupees(coins),
      amount_paid_after_quillocoin: toRupees(cash),
    },
    bringsMoney: !isByMembership(seat) && percentBack(match, Date.now()) > 0,
    notedAt: Date.now(),
  };
}
