import type { GatewayPayment } from '../../platform/checkout';
import { placeOf } from '../../rules/slots';
import type { ApiResult } from '../../services/apiResult';
import { getUserBooking, varifyBooking, type BookingPayment } from '../../services/bookings';
import { updateUTRegistration, type Registration } from '../../services/events';
import { getMatchesByDetailsById } from '../../services/matches';
import { updateMatchPayment } from '../../services/matchPlay';
import { updateRegisterPlayer, type TournamentEntry } from '../../services/tournaments';

type ProofField = 'payment_id' | 'razor_id' | 'razorpay_order_id' | 'razorpay_signature';

// What a record says beside the payment. It is kept on the device, so it is plain data.
export interface RecordDetails {
  booking: { bookingId: string; payment: Omit<BookingPayment, ProofField> };
  move: { userId: string; bookingId: string; place: string; moves: number }; // where to, and after how many others
  match: { matchId: string };
  share: { matchId: string; user_id: string; amount: number }; // the whole share, coins included
  event: { id: string; entry: Partial<Registration> };
  tournament: { id: string; entry: TournamentEntry };
}

export type Kind = keyof RecordDetails;

// The answer that says that the money is on its way back.
export const REFUNDED = 'PAYMENT_REFUNDED';

// By then the services have handed over what was paid for, or the money goes back.
export const settledWithin = 20 * 60_000;

type Records = {
  [K in Kind]: {
    record: (details: RecordDetails[K], proof: GatewayPayment, paidAt: number) => Promise<ApiResult<unknown>>;
    isCaptured: boolean; // by the app, once the record is accepted
  };
};

// How the services hear of a payment. They take the same one as often as it comes.
// A new kind of purchase has its details above, a row here, and a row in flows.testing.ts.
export const records: Records = {
  booking: {
    record: ({ bookingId, payment }, { razorpay_payment_id, razorpay_order_id, razorpay_signature }) =>
      varifyBooking(bookingId, {
        ...payment,
        payment_id: razorpay_payment_id,
        razor_id: razorpay_payment_id,
        razorpay_order_id,
        razorpay_signature,
      }),
    isCaptured: true,
  },
  // The gateway's own notice moves a booking: the app looks until it has moved.
  move: { record: (details, _proof, paidAt) => readMove(details, paidAt), isCaptured: false },
  // So it is with a new match.
  match: { record: (details, _proof, paidAt) => readMatch(details, paidAt), isCaptured: false },
  share: {
    record: (
      { matchId, ...share },
      { razorpay_payment_id: razor_id, razorpay_order_id, razorpay_signature },
    ) =>
      updateMatchPayment(matchId, {
        ...share,
        payment_status: 'Paid',
        razor_id,
        razorpay_order_id,
        razorpay_signature,
      }),
    isCaptured: false,
  },
  event: {
    record: ({ id, entry }, proof) =>
      updateUTRegistration(id, {
        ...entry,
        payment_status: 'Completed',
        payment_type: 'RazorPay',
        ...entryProof(proof),
      }),
    isCaptured: true,
  },
  tournament: {
    record: ({ id, entry }, proof) => updateRegisterPlayer(id, { ...entry, ...entryProof(proof) }),
    isCaptured: false,
  },
};

const entryProof = ({ razorpay_payment_id: payment_id, ...order }: GatewayPayment) => ({
  payment_id,
  ...order,
});

async function readMove(
  { userId, bookingId, place, moves }: RecordDetails['move'],
  paidAt: number,
): Promise<ApiResult<unknown>> {
  const answer = await getUserBooking(userId, bookingId);
  if (!answer.ok) return answer;
  if (!answer.data)
    return { ok: false, status: 404, code: 'NOT_FOUND', message: 'The booking was not found.' };
  const { booked_slot, reschedule } = answer.data;
  // Seen after a restart, it may have grown since, or moved once more.
  if (placeOf(booked_slot ?? []).startsWith(place) || (reschedule ?? 0) > moves + 1) return answer;
  const isOver = Date.now() - paidAt > settledWithin;
  return { ok: false, code: isOver ? REFUNDED : 'NOT_MOVED_YET', message: 'The booking has not moved.' };
}

async function readMatch({ matchId }: RecordDetails['match'], paidAt: number): Promise<ApiResult<unknown>> {
  const answer = await getMatchesByDetailsById(matchId);
  if (!answer.ok) return answer;
  const { status, payment_type } = answer.data;
  // Seen after a restart, it may have been cancelled since.
  if (status === 'Paid' || status === 'Cancelled') return answer;
  const isOver = payment_type === 'Refunded' || Date.now() - paidAt > settledWithin;
  return { ok: false, code: isOver ? REFUNDED : 'NOT_PAID_YET', message: 'The match is not paid.' };
}
