import { useState } from 'react';

import { answered, NETWORK_UNAVAILABLE, OUTCOME_UNKNOWN, type ApiResult } from '../../services/apiResult';
import {
  cancelBookingAndRefund,
  getBookings,
  getUserBooking,
  getUserBookings,
} from '../../services/bookings';
import { getMatchesByDetailsById } from '../../services/matches';
import { getProfileInternal } from '../../services/profiles';
import { useAction } from '../../shell/act';
import { keyOf } from '../../shell/keys';
import { lookUp } from '../../shell/lookUp';
import { errorToast } from '../../shell/toast';
import { useUser } from '../../store/store';
import { useIsHere } from '../../ui/layers/navigation';
import { showChanged } from './showChanged';

export interface Ending {
  cancelled: (isLate: boolean) => void;
  failure: string; // what is said of a refusal
  isMatch?: boolean; // its request is the same in time and late
}

// The free time may have ended without this phone knowing: the player is then asked about the fee after all.
export function useCancellation(
  booking_id: string,
  agreesToFee: () => Promise<unknown>,
  { cancelled, failure, isMatch }: Ending,
) {
  const userId = useUser()?._id ?? '';
  const [isInDoubt, setInDoubt] = useState(false);
  const isHere = useIsHere();

  async function send(isLate: boolean): Promise<ApiResult<boolean>> {
    const answer = await cancelBookingAndRefund(
      isLate || isMatch ? { booking_id, to_cancel: true } : { booking_id },
    );
    if (answer.ok) return { ...answer, data: isLate };
    if (answer.code !== OUTCOME_UNKNOWN) return answer;
    setInDoubt(true);
    const isCancelled = await lookUp(
      () => getUserBooking(userId, booking_id),
      booking => booking?.status === 'Cancelled',
    );
    setInDoubt(false);
    if (isCancelled) return answered(isLate);
    return { ...answer, message: isCancelled === false ? failure : stillUnknown };
  }

  async function cancel(isLate: boolean) {
    let answer = await send(isLate);
    if (!answer.ok && answer.code === TOO_LATE && isHere() && (await agreesToFee()))
      answer = await send(true);
    if (answer.ok) showChanged(booking_id, () => ({ status: 'Cancelled' }));
    return answer;
  }

  const action = useAction(cancel, {
    changes: [
      keyOf(getBookings),
      keyOf(getUserBookings),
      keyOf(getUserBooking),
      keyOf(getMatchesByDetailsById, booking_id),
      keyOf(getProfileInternal),
    ],
    done: cancelled,
    failed({ code, message }) {
      if (code === TOO_LATE && isHere()) return;
      errorToast(code === OUTCOME_UNKNOWN || code === NETWORK_UNAVAILABLE ? message : failure);
    },
  });
  return { ...action, isInDoubt };
}

const TOO_LATE = 'LATE_CANCELLATION';
const stillUnknown =
  'We could not see whether your booking was cancelled. Please look at your bookings later.';
