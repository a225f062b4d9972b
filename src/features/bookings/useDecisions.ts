import type { Booking, BookingCalculation } from '../../services/bookings';
import { checkRescheduleRule } from '../../services/clubs';
import { useServiceQuery, type Loading } from '../../shell/load';
import { errorToast } from '../../shell/toast';
import { bookingActions } from './bookingView';
import { lateMove } from './lateWords';
import { useCancellation, type Ending } from './useCancellation';

interface Manner extends Ending {
  courtId: string | undefined;
  move: (() => void) | undefined; // opens the picker
  askCancel: (lateCost?: BookingCalculation) => Promise<boolean>; // with the cost once the free time is over
  askMove: (warning: string) => Promise<boolean>;
}

// Cancelling and moving, for a court and for a match. Whether that is free is decided at the press.
export function useDecisions(booking: Booking, cost: Loading<BookingCalculation>, manner: Manner) {
  const { courtId = 'NA', move, askCancel, askMove } = manner;
  const { data: rules } = useServiceQuery(checkRescheduleRule, [courtId]);
  const actions = () => bookingActions(booking, rules, new Date());

  // No amount is named that is not known.
  function withoutAmounts() {
    cost.refresh();
    errorToast('The amounts of this booking did not load. Please try again.');
  }

  async function agreesToLateFee() {
    if (booking.razor_id === 'PACKAGE_BOOKING') return errorToast('You can not cancel hourly pass booking');
    return cost.data ? askCancel(cost.data) : withoutAmounts();
  }

  const { run, ...cancellation } = useCancellation(booking.id, agreesToLateFee, manner);

  async function cancel() {
    if (actions().cancelsFree && !(await askCancel())) return;
    // The free time may have ended while the question stood.
    const isLate = !actions().cancelsFree;
    if (!isLate || (await agreesToLateFee())) run(isLate);
  }

  async function changeTimes() {
    if (actions().movesFree) return move?.();
    if (!cost.data) return withoutAmounts();
    const warning = lateMove(cost.data, booking);
    if (!warning || (await askMove(warning))) move?.();
  }

  return { rules, cancel, changeTimes, ...cancellation };
}
