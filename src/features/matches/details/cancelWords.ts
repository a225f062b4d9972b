// What the owner is asked before a match is cancelled. A refund is promised only where money returns.
import { toRupees } from '../../../rules/money';
import type { BookingCalculation } from '../../../services/bookings';
import type { Match } from '../../../services/matches';
import { bringsMoney, keepsAll, lateCancellation } from '../../bookings';

type Cost = BookingCalculation | undefined; // of the owner, once it is known

// What its own record tells of that, where the services price only courts.
export function costIn({ quillocoin_paid_type, quillocoin_used = 0, total_amount = 0 }: Match) {
  const cash = quillocoin_paid_type === 'full' ? 0 : total_amount;
  return {
    pay_now: toRupees(cash),
    quillocoins_used: toRupees(quillocoin_used),
    total: toRupees(cash + quillocoin_used),
  };
}

export const ownerIsPaidBack = (match: Match, cost: Cost, isLate: boolean) =>
  bringsMoney(cost ?? costIn(match), match, isLate);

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
