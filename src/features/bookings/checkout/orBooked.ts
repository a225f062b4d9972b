import { placeOf } from '../../../rules/slots';
import { answered, OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import {
  findUserBooking,
  type Booking,
  type BookingRequest,
  type PaymentOrder,
} from '../../../services/bookings';
import type { Match } from '../../../services/matches';
import { lookUp } from '../../../shell/lookUp';
import { heldCells } from '../change/held';

type Find = (
  userId: string,
  isIt: (record: Booking | Match) => boolean,
) => Promise<ApiResult<Booking | Match | null>>;

// A request with nothing to pay books by itself, and uses up a coupon. Without an answer the player's bookings tell, or
// for a match, which may have another id than its booking, the matches.
export async function orBooked(
  answer: ApiResult<PaymentOrder>,
  { manual, total_amount, razor_id, slot_ids, user_id }: BookingRequest,
  find: Find = findUserBooking,
): Promise<ApiResult<PaymentOrder>> {
  const isSettled = manual || total_amount === 0;
  if (answer.ok || answer.code !== OUTCOME_UNKNOWN || !isSettled) return answer;
  let _id: string | undefined;
  await lookUp(
    () =>
      find(user_id, record => record.status === 'Paid' && placeOf(heldCells(record)) === placeOf(slot_ids)),
    record => {
      _id = record && 'match_type' in record ? record._id : record?.id;
      return _id !== undefined;
    },
  );
  return _id === undefined
    ? answer
    : answered({ _id, razor_id: manual ? razor_id : 'COUPON_USED_100_PERCENTAGE' });
}
