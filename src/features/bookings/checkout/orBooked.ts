import { placeOf } from '../../../rules/slots';
import { answered, OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import { findUserBooking, type BookingRequest, type PaymentOrder } from '../../../services/bookings';
import { lookUp } from '../../../shell/lookUp';
import { cellsOf } from '../bookingView';

// A request with nothing to pay books by itself, and uses up a coupon. Without an answer the player's bookings tell.
export async function orBooked(
  answer: ApiResult<PaymentOrder>,
  { manual, total_amount, razor_id, slot_ids, user_id }: BookingRequest,
): Promise<ApiResult<PaymentOrder>> {
  const isSettled = manual || total_amount === 0;
  if (answer.ok || answer.code !== OUTCOME_UNKNOWN || !isSettled) return answer;
  let id: string | undefined;
  await lookUp(
    () =>
      findUserBooking(
        user_id,
        booking => booking.status === 'Paid' && placeOf(cellsOf(booking)) === placeOf(slot_ids),
      ),
    booking => {
      id = booking?.id;
      return id !== undefined;
    },
  );
  return id === undefined
    ? answer
    : answered({ _id: id, razor_id: manual ? razor_id : 'COUPON_USED_100_PERCENTAGE' });
}
