import { View } from 'react-native';

import type { Booking, BookingCalculation } from '../../services/bookings';
import { checkRescheduleRule } from '../../services/clubs';
import { confirm } from '../../shell/ask';
import { useServiceQuery, type Loading } from '../../shell/load';
import { errorToast } from '../../shell/toast';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { IntoView } from '../../ui/IntoView';
import { PaymentInfo } from '../payments';
import { bookingActions, cellsOf } from './bookingView';
import { useChangeTimes } from './change/useChangeTimes';
import { lateCancellation, lateMove } from './lateWords';
import { useCancellation } from './useCancellation';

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

  // No amount is named that is not known.
  function withoutAmounts() {
    cost.refresh();
    errorToast('The amounts of this booking did not load. Please try again.');
  }

  async function agreesToLateFee() {
    if (booking.razor_id === 'PACKAGE_BOOKING') return errorToast('You can not cancel hourly pass booking');
    if (!cost.data) return withoutAmounts();
    return isSure(lateCancellation(cost.data, booking) ?? aboutToCancel);
  }

  const cancellation = useCancellation(booking.id, agreesToLateFee);

  async function cancel() {
    const isLate = !actions().cancelsFree;
    if (await (isLate ? agreesToLateFee() : isSure(aboutToCancel))) cancellation.run(isLate);
  }

  async function changeTimes() {
    if (actions().movesFree) return move?.();
    if (!cost.data) return withoutAmounts();
    const warning = lateMove(cost.data, booking);
    if (!warning || (await isSure(warning))) move?.();
  }

  const { isRunning } = cancellation;
  return (
    <>
      <Buttons>
        <Button title="Cancel" look="danger" disabled={!canCancel} busy={isRunning} onPress={cancel} />
        {move && (
          <Button title="Reschedule" look="outline" disabled={!canMove || isRunning} onPress={changeTimes} />
        )}
      </Buttons>
      {extend && (
        <Button title="Extend Slots" look="extend" disabled={!canExtend || isRunning} onPress={extend} />
      )}
      {cancellation.isInDoubt && (
        <View role="status">
          <PaymentInfo message="No answer came. We are looking up whether your booking was cancelled, and tell you as soon as we know." />
          <IntoView height={120} />
        </View>
      )}
    </>
  );
}

const aboutToCancel = 'You are about to cancel the booking. Are you sure you want to continue?';

const isSure = (description: string) => confirm({ description });
