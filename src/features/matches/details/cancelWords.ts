// What the owner is asked before a match is cancelled. A refund is promised only where money returns.
import type { BookingCalculation } from '../../../services/bookings';
import type { Match } from '../../../services/matches';
import { lateCancellation } from '../../bookings';

type Cost = BookingCalculation | undefined; // of the owner, once it is known

const keepsAll = ({ facility }: Match, isLate: boolean) =>
  isLate && Number(facility?.cancellation_fee_percentage ?? 0) >= 100;

export function bringsMoney(match: Match, cost: Cost, isLate: boolean) {
  const paid = cost
    ? Number(cost.pay_now ?? 0) + Number(cost.quillocoins_used ?? 0)
    : (match.total_amount ?? 0);
  return paid > 0 && !keepsAll(match, isLate);
}

function lateWords(match: Match, cost: Cost) {
  return keepsAll(match, true)
    ? 'Funds are non-refundable as the cutoff has passed. Click Yes if you still want to proceed.'
    : cost && lateCancellation(cost, match);
}

export const cancelQuestion = (match: Match, cost: Cost, isLate: boolean) => ({
  description:
    (isLate && lateWords(match, cost)) ||
    'You are about to cancel the match. Are you sure you want to continue?',
  note: bringsMoney(match, cost, isLate) ? 'Refund will be back to source' : undefined,
  yes: isLate ? 'Yes' : 'Continue',
});
