import type { GatewayPayment } from '../../platform/checkout';
import { cellsOf, placeOf } from '../../rules/slots';
import type { ApiResult, Failed } from '../../services/apiResult';
import { getUserBooking, varifyBooking, type BookingPayment } from '../../services/bookings';
import { updateUTRegistration, type Registration } from '../../services/events';
import { getMatchesByDetailsById } from '../../services/matches';
import { updateMatchPayment } from '../../services/matchPlay';
import {
  getUserPackageByFacility,
  purchaseIndMembershipPaymentReturn,
  purchaseMembershipPaymentReturn,
} from '../../services/plans';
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
  pass: { userId: string; facilityId: string; planId: string; had: string[] }; // the passes that were there before
  membership: object;
  individual: object;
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
    tellsId?: true; // what was bought has its `_id` only in the record's answer
  };
};

// How the services hear of a payment. They take the same one as often as it comes.
// A new kind of purchase has its details above, a row here, its name in paid.ts, and a row in evenings/flows.testing.ts.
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
  // A pass comes by the notice too.
  pass: { record: (details, _proof, paidAt) => readPass(details, paidAt), isCaptured: false },
  membership: {
    record: (_, proof) => purchaseMembershipPaymentReturn(proof),
    isCaptured: false,
    tellsId: true,
  },
  individual: {
    record: (_, proof) => purchaseIndMembershipPaymentReturn(proof),
    isCaptured: false,
    tellsId: true,
  },
};

const entryProof = ({ razorpay_payment_id: payment_id, ...order }: GatewayPayment) => ({
  payment_id,
  ...order,
});

// What the gateway's notice has not brought in time is no longer waited for. It may still come: only the services know of a
// refund, and the phone's clock proves nothing.
const notYet = (paidAt: number, code: string, message: string): Failed => ({
  ok: false,
  status: Date.now() - paidAt > settledWithin ? 404 : undefined,
  code,
  message,
});

async function readMove(
  { userId, bookingId, place, moves }: RecordDetails['move'],
  paidAt: number,
): Promise<ApiResult<unknown>> {
  const answer = await getUserBooking(userId, bookingId);
  if (!answer.ok) return answer;
  if (!answer.data)
    return { ok: false, status: 404, code: 'NOT_FOUND', message: 'The booking was not found.' };
  // Seen after a restart, it may have grown since, or moved once more.
  const { reschedule = 0 } = answer.data;
  if (placeOf(cellsOf(answer.data)).startsWith(place) || reschedule > moves + 1) return answer;
  return notYet(paidAt, 'NOT_MOVED_YET', 'The booking has not moved.');
}

async function readMatch({ matchId }: RecordDetails['match'], paidAt: number): Promise<ApiResult<unknown>> {
  const answer = await getMatchesByDetailsById(matchId);
  if (!answer.ok) return answer;
  const { status, payment_type } = answer.data;
  // Seen after a restart, it may have been cancelled since.
  if (status === 'Paid' || status === 'Cancelled') return answer;
  return notYet(paidAt, payment_type === 'Refunded' ? REFUNDED : 'NOT_PAID_YET', 'The match is not paid.');
}

async function readPass(
  { planId, had, ...at }: RecordDetails['pass'],
  paidAt: number,
): Promise<ApiResult<unknown>> {
  const answer = await getUserPackageByFacility(at);
  if (!answer.ok) return answer;
  // Seen after a restart, it may be used up by now.
  if (answer.data.some(({ _id, package_id }) => package_id?._id === planId && !had.includes(_id)))
    return answer;
  return notYet(paidAt, 'NO_PASS_YET', 'The pass has not come.');
}
