// Court bookings: making, paying, extending, moving and cancelling them, and the players on them.
import { cellsOf, placeOf } from '../rules/slots';
import type { Person } from './accounts';
import type { ApiResult, Failed } from './apiResult';
import { path } from './address';
import type { CourtSlot, Facility, FacilityCourt, Numeric } from './clubs';
import { inMinutes } from './inMinutes';
import type { CoinPaidType } from './matches';
import {
  codeSuccess,
  created,
  data,
  dataList,
  noError,
  notRefused,
  ok200,
  operation,
  record,
  rowsOf,
  unlessError,
} from './operation';
import type { Player } from './players';

export interface Booking {
  _id: string; // of the record; bookings are asked for by `id`
  id: string;
  booking_id?: string; // as the price, the extension and the group chat take it
  booking_type?: string; // 'match' for the court of a match
  facility?: Facility;
  court?: FacilityCourt;
  booking_date?: string; // 'YYYY-MM-DD'
  start_time?: string; // 'HH:mm'
  end_time?: string;
  booked_slot?: BookedSlot[];
  booking_slots?: BookedSlot[]; // the same: `cellsOf` finds them
  status: string; // 'Paid', 'Confirmed' (not paid yet), 'Released' or 'Cancelled'
  payment_status?: string; // 'Refunded' once the money went back
  razor_id?: string; // the payment's id, or how it was paid without one: 'PACKAGE_BOOKING'
  split_amount?: number; // paise for each player
  penalty?: number; // paise
  coupon?: unknown;
  coupon_name?: string;
  percentage?: number;
  reschedule?: number; // how often it was moved
  extend?: number;
}

export interface BookedSlot extends CourtSlot {
  startTime: string;
  endTime: string;
  basePrice?: Numeric; // rupees, without GST
  gst?: number;
}

export interface BookingPlayer {
  _id: string;
  name: string;
  invite?: string; // 'Accepted' once the player said yes
  user_id?: Pick<Person, '_id' | 'profile_url' | 'skill_level_new'>; // players who have the app
}

// A court at a time. Amounts of the requests below are paise.
interface Court {
  court_id: string;
  facility_id: string;
  slot_ids: BookedSlot[];
  user_id: string;
  booking_date: string; // 'YYYY-MM-DD'
  start_time: string; // 'HH:mm'
  end_time: string;
  startTimestamp: number;
  endTimestamp: number;
}

type PaidBy = 'membership' | 'quillocoins' | 'imembership' | 'Confirmed'; // the last by the gateway

export interface BookingRequest extends Court {
  status: 'Paid' | 'Confirmed';
  payment_status: 'Paid' | 'Confirmed';
  payment_type: PaidBy;
  razor_id: string;
  razorpay_order_id: 'NA';
  razorpay_signature: 'NA';
  total_amount: number; // to charge now
  final_amount: number; // the slots without GST
  quillocoin_paid_type: CoinPaidType;
  quillocoin_used: number;
  amount_paid_after_quillocoin: number;
  pay_at_facility: boolean;
  facility_pay_percentage?: Numeric;
  coupon: boolean;
  coupon_name?: string;
  coupon_id: string | null;
  percentage: number;
  manual: boolean; // nothing to pay through the gateway
  minutesDifference: number; // spent from the pass
  userMembershipsId: string | null;
  package_id: string | null;
  old_payments?: []; // an extension's
  source: 'app';
  appVersion: string;
  os: string;
}

// The order that a purchase opened, or how it was settled without one: 'ZERO_AMOUNT_BOOKING'.
export interface PaymentOrder {
  _id: string; // what was bought
  order_id?: string;
  razor_id?: string; // 'PACKAGE_BOOKING' and 'MEMBERSHIP_BOOKING' need no payment
  amount?: number; // paise
}

export const bookFacility = operation({
  call: 'POST main',
  request: (body: BookingRequest) => ({ path: 'bookings/v2/new-booking', body }),
  accepts: notRefused,
  answer: record<PaymentOrder>,
});

type Change = Pick<Court, 'user_id' | 'slot_ids'> & Partial<Pick<RescheduleRequest, 'requireRazorPayId'>>;

const askForChange = operation({
  call: 'POST main',
  request: (change: 'extend' | 'reschedule', bookingId: string, body: Change) => ({
    path: path`bookings/v2/${change}/${bookingId}`,
    body,
  }),
  accepts: notRefused,
  // What costs nothing may be done without a word.
  answer: (body: { data?: PaymentOrder | PaymentOrder[] }): Partial<PaymentOrder> => record(body) ?? {},
});

// More time or another place. The answer may be the booking's own record, with the order and the payment that it had before:
// what it names counts only beside where the booking is by now.
const change =
  <Request extends Change>(how: 'extend' | 'reschedule') =>
  async (bookingId: string, request: Request): Promise<ApiResult<PaymentOrder>> => {
    const answer = await askForChange(how, bookingId, request);
    if (!answer.ok) return answer;
    const order = { _id: bookingId, ...answer.data };
    const { order_id, razor_id = 'NA' } = order;
    const isFree = request.requireRazorPayId === false;
    if (!order_id || (razor_id === 'NA' && !isFree)) return { ...answer, data: order };

    const found = await getUserBooking(request.user_id, bookingId);
    const booking = found.ok ? found.data : undefined;
    const isMade = booking && placeOf(cellsOf(booking)) === placeOf(request.slot_ids);
    if (isFree) return booking && !isMade ? costsByNow : { ...answer, data: { _id: bookingId } };
    if (!found.ok) return found;
    const isOlder = !isMade && (booking?.razor_id ?? razor_id) === razor_id;
    return { ...answer, data: isOlder ? { ...order, razor_id: 'NA' } : order };
  };

const costsByNow: Failed = {
  ok: false,
  status: 409,
  code: 'PRICE_CHANGED',
  message: 'The price has changed. Please have a look at it.',
};

export const extendBookedSlots = change<BookingRequest>('extend');

export interface RescheduleRequest extends Court {
  old_payments: [];
  extend: 0;
  reschedule: 0;
  status: 'Paid' | 'Confirmed';
  payment_status: 'Paid';
  total_amount: number;
  penalty: number;
  requireRazorPayId: boolean;
  quillocoin_paid_type: CoinPaidType;
  quillocoin_used: number;
  amount_paid_after_quillocoin: number;
  coupon: false;
  manual: false;
}

export const rescheduleBooking = change<RescheduleRequest>('reschedule');

export interface BookingPayment extends Court {
  status: 'Paid';
  payment_status: 'Paid';
  payment_id: string;
  razor_id: string; // the payment's id again
  razorpay_order_id: string;
  razorpay_signature: string;
  coupon: boolean;
  coupon_name?: string;
  coupon_id: string | null;
  percentage: number;
}

export const varifyBooking = operation({
  call: 'PATCH main',
  request: (bookingId: string, body: BookingPayment) => ({ path: path`bookings/${bookingId}`, body }),
});

export const cancelBookingAndRefund = operation({
  call: 'POST main',
  // `to_cancel` agrees to the late fee
  request: (body: { booking_id: string; to_cancel?: true }) => ({
    path: 'bookings/v2/cancel-and-refund-booking',
    body,
  }),
  accepts: (status, body) => codeSuccess(status, body) && noError(status, body),
});

export const getBookings = operation({
  call: 'GET main',
  request: () => 'bookings',
  answer: inMinutes((body: { data?: { upcoming_booings?: Booking[] } }) =>
    rowsOf(body.data?.upcoming_booings),
  ),
});

export const getUserBookings = operation({
  call: 'GET main',
  request: (userId: string, page: number, sport?: string, limit: number = 10) => ({
    path: path`bookings/user-bookings/${userId}/${page}/${limit}`,
    query: { sport },
  }),
  answer: inMinutes(dataList<Booking>),
});

// One of the user's own; null when it is not among them.
export async function findUserBooking(
  userId: string,
  isIt: (booking: Booking) => boolean,
): Promise<ApiResult<Booking | null>> {
  for (let page = 1; ; page++) {
    const answer = await getUserBookings(userId, page, '', 100);
    if (!answer.ok) return answer;
    const booking = answer.data.find(isIt);
    if (booking || answer.data.length === 0) return { ...answer, data: booking ?? null };
  }
}

// By either of its ids.
export const getUserBooking = (userId: string, bookingId: string) =>
  findUserBooking(userId, ({ id, booking_id }) => [id, booking_id].includes(bookingId));

// What a booking cost, in rupees.
export type BookingCalculation = Partial<
  Record<
    | 'booking_slot_price'
    | 'extended_slot_price'
    | 'reschedule_slot_price'
    | 'discount'
    | 'sub_total'
    | 'gst'
    | 'total'
    | 'hourly_package_used_hour'
    | 'pay_now'
    | 'pay_now_remaining' // to pay at the club
    | 'quillocoins_used',
    Numeric
  >
>;

export const bookingDetailsCalculation = operation({
  call: 'GET main',
  request: (bookingId: string) => path`bookings/booking-calculation-v2/${bookingId}`,
  accepts: noError,
  answer: data<BookingCalculation>,
});

// What moving a booking costs, in rupees.
export interface RescheduleQuote {
  penalty: Numeric;
  gst: Numeric;
  total: Numeric;
  quillocoins_used: Numeric;
}

export const rescheduleCalculation = operation({
  call: 'POST main',
  writes: false,
  request: (bookingId: string, body: { slotData: CourtSlot[]; quillocoins_used: number }) => ({
    path: path`bookings/reschedule-calculations-v2/${bookingId}`,
    body,
  }),
  // A part that is missing is 0. Without its sum it is no price.
  answer: ({ data: quote }: { data?: Partial<RescheduleQuote> }): RescheduleQuote | undefined =>
    quote?.total === undefined
      ? undefined
      : { penalty: 0, gst: 0, quillocoins_used: 0, ...quote, total: quote.total },
});

export const getBookingPlayerList = operation({
  call: 'GET main',
  request: (bookingId: string) => path`bookings/booking-players-list/${bookingId}`,
  accepts: unlessError,
  answer: dataList<BookingPlayer>,
});

export const getPlayersListForbooking = operation({
  call: 'GET main',
  request: (bookingId: string) => path`bookings/booking-user-list/${bookingId}`,
  answer: dataList<Player>,
});

export type NewBookingPlayer = { name: string; country: 'IND' } & (
  (Player & { user_id: string }) | { mobileno: number }
);

export const addBookingPlayerBulk = operation({
  call: 'POST main',
  request: (body: { booking_id: string; players: NewBookingPlayer[] }) => ({
    path: 'bookings/add-bulk-booking-player',
    body,
  }),
  accepts: created,
});

export const removeBookingPlayer = operation({
  call: 'DELETE main',
  request: (playerId: string) => path`bookings/booking-player/${playerId}`,
  accepts: ok200,
});
