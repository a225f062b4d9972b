// What a player is told before cancelling or moving costs something. Where it costs nothing there are no words.
import { toPaise, toRupees } from '../../rules/money';
import type { Booking, BookingCalculation } from '../../services/bookings';
import type { Numeric } from '../../services/clubs';

type Late = Pick<Booking, 'facility' | 'reschedule'>;

const share = (rupees: Numeric | undefined, percent: number) =>
  toRupees(Math.round((toPaise(rupees ?? 0) * percent) / 100));

export const keepsAll = ({ facility }: Late) => Number(facility?.cancellation_fee_percentage ?? 0) >= 100;

// Whether money or coins return after a cancellation.
export const bringsMoney = (
  { pay_now = 0, quillocoins_used = 0 }: BookingCalculation,
  booking: Late,
  isLate: boolean,
) => Number(pay_now) + Number(quillocoins_used) > 0 && !(isLate && keepsAll(booking));

// What comes back is a share of what was paid in the app: cash as cash, coins as coins.
export function lateCancellation({ pay_now, quillocoins_used }: BookingCalculation, booking: Late) {
  const kept = 100 - Number(booking.facility?.cancellation_fee_percentage ?? 0);
  if (keepsAll(booking)) {
    return 'Funds are non-refundable as the cutoff time has passed. Click yes if you still want to proceed.';
  }
  const [cash, coins] = [share(pay_now, kept), share(quillocoins_used, kept)];
  const refund = [cash && `Rs. ${cash}`, coins && `${coins} Quillo Coins`].filter(Boolean).join(' and ');
  if (!refund) return undefined;
  return `The cutoff time has passed, and as per the policy, you will receive ${refund} (${kept}%) of your booking amount as refund.`;
}

export function lateMove({ total }: BookingCalculation, booking: Late) {
  const percent = Number(booking.facility?.reschedule_fee_percentage ?? 0);
  const fee = share(total, percent);
  if (!fee) return undefined;
  return `${whyNotFree(booking)}, and as per the policy, you will have to pay Rs. ${fee} (${percent}%) of your booking amount as rescheduling fee.`;
}

function whyNotFree({ facility, reschedule }: Late) {
  const free = Number(facility?.no_of_reschedules ?? Infinity);
  if (free === 0) return 'This club has no free rescheduling';
  return (reschedule ?? 0) >= free
    ? 'You have used up the free rescheduling of this booking'
    : 'The cutoff time has passed';
}
