// What the owner is asked before a match is cancelled. A refund is promised only where money returns.
import type { BookingCalculation } from '../../../services/bookings';
import type { Match } from '../../../services/matches';
import { bringsMoney, keepsAll, lateCancellation } from '../../bookings';

type Cost = BookingCalculation | undefined; // of the owner, once it is known

export const ownerIsPaidBack = (match: Match, cost: Cost, isLate: boolean) =>
  bringsMoney(cost ?? { pay_now: match.total_amount }, match, isLate);

function lateWords(match: Match, cost: Cost) {
  return keepsAll(match)
    ? 'Funds are non-refundable as the cutoff has passed. Click Yes if you still want to proceed.'
    : cost && lateCancellation(cost, match);
}

export const cancelQuestion = (match: Match, cost: Cost, isLate: boolean) => ({
  description:
    (isLate && lateWords(match, cost)) ||
    'You are about to cancel the match. Are you sure you want to continue?',
  note: ownerIsPaidBack(match, cost, isLate) ? 'Refund will be back to source' : undefined,
  yes: isLate ? 'Yes' : 'Continue',
});
