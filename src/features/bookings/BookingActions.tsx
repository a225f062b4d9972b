import { OUTCOME_UNKNOWN } from '../../services/apiResult';
import {
  cancelBookingAndRefund,
  getBookings,
  getUserBooking,
  getUserBookings,
  type Booking,
  type BookingCalculation,
} from '../../services/bookings';
import { checkRescheduleRule } from '../../services/clubs';
import { getProfileInternal } from '../../services/profiles';
import { useAction } from '../../shell/act';
import { confirm } from '../../shell/ask';
import { keyOf } from '../../shell/keys';
import { useServiceQuery, type Loading } from '../../shell/load';
import { goBack } from '../../shell/navigate';
import { errorToast, successToast } from '../../shell/toast';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { useIsHere } from '../../ui/layers/navigation';
import { bookingActions, cellsOf } from './bookingView';
import { useChangeTimes } from './change/useChangeTimes';
import { lateCancellation, lateMove } from './lateWords';

interface Props {
  booking: Booking;
  cost: Loading<BookingCalculation>;
}

// What its player can do with a coming booking. Whether that is free is decided at the press.
export function BookingActions({ booking, cost }: Props) {
  const court = cellsOf(booking)[0]?.court_id ?? 'NA';
  const { data: rules } = useServiceQuery(checkRescheduleRule, [court]);
  const { extend, move } = useChangeTimes(booking);
  const actions = () => bookingActions(booking, rules, new Date());
  const { canCancel, canMove, canExtend } = actions();

  const isHere = useIsHere();
  const cancellation = useAction(cancelBookingAndRefund, {
    changes: [keyOf(getBookings), keyOf(getUserBookings), keyOf(getUserBooking), keyOf(getProfileInternal)],
    done() {
      successToast('Booking cancelled successfully and refund initiated');
      if (isHere()) goBack();
    },
    failed({ code, message }) {
      if (code === 'LATE_CANCELLATION') void cancelLate();
      else errorToast(code === OUTCOME_UNKNOWN ? message : 'Failed to cancel booking');
    },
  });
  const booking_id = booking.id;

  async function cancel() {
    if (!actions().cancelsFree) return cancelLate();
    const text = 'You are about to cancel the booking. Are you sure you want to continue?';
    if (await isSure(text)) cancellation.run({ booking_id });
  }

  async function cancelLate() {
    if (booking.razor_id === 'PACKAGE_BOOKING') return errorToast('You can not cancel hourly pass booking');
    const text = lateText(lateCancellation, booking.facility?.cancellation_fee_percentage);
    if (text && (await isSure(text))) cancellation.run({ booking_id, to_cancel: true });
  }

  async function changeTimes() {
    if (actions().movesFree) return move?.();
    const text = lateText(lateMove, booking.facility?.reschedule_fee_percentage);
    if (text && (await isSure(text))) move?.();
  }

  // No amount is named that is not known.
  function lateText(words: typeof lateMove, fee: Parameters<typeof lateMove>[1]) {
    if (cost.data) return words(cost.data, fee);
    cost.refresh();
    errorToast('The amounts of this booking did not load. Please try again.');
  }

  return (
    <>
      <Buttons>
        <Button
          title="Cancel"
          look="danger"
          disabled={!canCancel}
          busy={cancellation.isRunning}
          onPress={cancel}
        />
        {move && <Button title="Reschedule" look="outline" disabled={!canMove} onPress={changeTimes} />}
      </Buttons>
      {extend && <Button title="Extend Slots" look="extend" disabled={!canExtend} onPress={extend} />}
    </>
  );
}

const isSure = (description: string) =>
  confirm({
    description,
  });
