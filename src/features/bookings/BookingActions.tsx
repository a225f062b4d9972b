import { View } from 'react-native';

import { cellsOf } from '../../rules/slots';
import type { Booking, BookingCalculation } from '../../services/bookings';
import { confirm } from '../../shell/ask';
import type { Loading } from '../../shell/load';
import { goBack } from '../../shell/navigate';
import { successToast } from '../../shell/toast';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { IntoView } from '../../ui/IntoView';
import { useIsHere } from '../../ui/layers/navigation';
import { useNow } from '../../ui/useNow';
import { PaymentInfo } from '../payments';
import { bookingActions } from './bookingView';
import { useChangeTimes } from './change/useChangeTimes';
import { bringsMoney, lateCancellation } from './lateWords';
import { useDecisions } from './useDecisions';

interface Props {
  booking: Booking;
  cost: Loading<BookingCalculation>;
}

// What its player can do with a coming booking.
export function BookingActions({ booking, cost }: Props) {
  const { extend, move } = useChangeTimes(booking);
  const isHere = useIsHere();
  const { rules, cancel, changeTimes, isRunning, isInDoubt } = useDecisions(booking, cost, {
    courtId: cellsOf(booking)[0]?.court_id,
    move,
    askCancel: lateCost => isSure((lateCost && lateCancellation(lateCost, booking)) ?? aboutToCancel),
    askMove: isSure,
    failure: 'Failed to cancel booking',
    cancelled(isLate) {
      const refund = cost.data && bringsMoney(cost.data, booking, isLate) ? ' and refund initiated' : '';
      successToast(`Booking cancelled successfully${refund}`);
      if (isHere()) goBack();
    },
  });
  const { canCancel, canMove, canExtend } = bookingActions(booking, rules, new Date(useNow()));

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
      {isInDoubt && (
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
