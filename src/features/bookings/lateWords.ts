import { toPaise, toRupees } from '../../rules/money';
import type { BookingCalculation } from '../../services/bookings';
import type { Numeric } from '../../services/clubs';

const share = (rupees: Numeric, percent: number) => toRupees(Math.round((toPaise(rupees) * percent) / 100));

// What comes back is a share of what was paid in the app, in cash and coins.
export function lateCancellation(
  { pay_now = 0, quillocoins_used = 0 }: BookingCalculation,
  fee: Numeric = 0,
) {
  const kept = 100 - Number(fee);
  if (kept <= 0)
    return 'Funds are non-refundable as the cutoff time has passed. Click yes if you still want to proceed.';
  const refund = share(Number(pay_now) + Number(quillocoins_used), kept);
  return `The cutoff time has passed, and as per the policy, you will receive Rs. ${refund} (${kept}%) of your booking amount as refund.`;
}

export const lateMove = ({ total = 0 }: BookingCalculation, fee: Numeric = 0) =>
  `The cutoff time has passed, and as per the policy, you will have to pay Rs. ${share(total, Number(fee))} (${fee}%) of your booking amount as rescheduling fee.`;
