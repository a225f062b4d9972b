// What players do with a match: creating, joining and paying it, its seats and scores, and telling the others.
import { path } from './address';
import type { BookingRequest, PaymentOrder } from './bookings';
import type { CoinPaidType, Match, MatchPayment, MatchSeat, SetScore } from './matches';
import { messageSuccess, noError, notRefused, operation, record } from './operation';

export interface MatchRequest extends BookingRequest {
  match_mode: Match['match_mode'];
  match_type: Match['match_type'];
  match_type2?: string;
  match_type3?: string;
  min_rating: number;
  max_rating: number;
  split: boolean;
  split_amount: number;
  splited_amount: number;
  allow_outsiders: boolean;
  bookedPlayers: { userId?: string; index: number }[];
}

// Refused with the code '404' when the times are gone, and with 'SLOTS_ALREADY_BOOKED'.
export const createMatch = operation({
  call: 'POST main',
  request: (body: MatchRequest) => ({ path: 'bookings/v2/create-match', body }),
  accepts: notRefused,
  answer: record<PaymentOrder>,
});

export interface MatchChange {
  match_mode: Match['match_mode'];
  match_type: Match['match_type'];
  match_type2?: string;
  min_rating: number;
  max_rating: number;
  players_data: Partial<MatchSeat>[];
  players_change: boolean;
}

export const updateMatchDetails = operation({
  call: 'PATCH main',
  request: (matchId: string, change: MatchChange) => ({
    path: path`bookings/${matchId}`,
    // the service takes these three under two names
    body: {
      ...change,
      matchMode: change.match_mode,
      matchType: change.match_type,
      matchType2: change.match_type2,
    },
  }),
  accepts: messageSuccess,
});

// What the whole court of a match costs, in rupees.
export interface JoinPrice {
  slot_amount: number;
  gst: number;
  sub_total_amount: number;
  payable_amount: number;
  discounted_amount: number;
}

export const joinMatchCalculation = operation({
  call: 'GET main',
  request: (matchId: string) => path`bookings/v2/join-match-calculations/${matchId}`,
  accepts: noError,
  // A part that is missing is 0. Without its sums it is no price.
  answer: ({ data: price }: { data?: Partial<JoinPrice> }) =>
    price?.slot_amount === undefined || price.sub_total_amount === undefined
      ? undefined
      : ({ gst: 0, discounted_amount: 0, ...price } as JoinPrice),
});

// Amounts are paise.
export interface MatchJoinRequest {
  user_id: string;
  index: number;
  joined_type: 'Outsider';
  amount: number;
  payment_type: 'quillocoins' | 'payment';
  quillocoin_used: number;
  quillocoin_paid_type: CoinPaidType;
  amount_paid_after_quillocoin: number;
  imembership: boolean;
  userMembershipsId: string | null;
}

export interface Joined {
  order_id?: string; // a share is to be paid
  new_player?: MatchSeat; // the seat of an invitation
}

// A seat that costs nothing may be taken without a word.
const joined = ({ data = {} }: { data?: Joined }) => data;

export const joinMatch = operation({
  call: 'POST main',
  request: (
    matchId: string,
    body: MatchJoinRequest | { user_id: string; index: number; joined_type: 'Invited' },
  ) => ({ path: path`bookings/v2/add-player/${matchId}`, body }),
  accepts: notRefused,
  answer: joined,
});

// Pays for a seat that the player already has.
export const joinMatchSplitPayment = operation({
  call: 'POST main',
  request: (seatId: string, body: MatchJoinRequest) => ({
    path: path`bookings/v2/split-payment/${seatId}`,
    body,
  }),
  accepts: notRefused,
  answer: joined,
});

export interface SharePayment extends MatchPayment {
  payment_status: 'Paid';
  razorpay_signature: string;
}

export const updateMatchPayment = operation({
  call: 'PATCH main',
  request: (matchId: string, body: SharePayment) => ({ path: path`bookings/match-update/${matchId}`, body }),
});

// A player who has paid stays: the code is 'PAID_PLAYER'.
export const removePlayerFromMatch = operation({
  call: 'POST main',
  request: (body: { userId: string; bookingId: string; isCancel?: true }) => ({
    path: 'bookings/remove-player/',
    body,
  }),
  accepts: notRefused,
});

export interface MatchRefund {
  user_id: string;
  booking_id: string;
  razor_id: string;
  razorpay_order_id: string;
  price: number; // paise
  quillocoin_used: number; // rupees, as the next one
  amount_paid_after_quillocoin: number;
}

export const cancelMatchMakingRefund = operation({
  call: 'POST main',
  request: (refund: MatchRefund) => ({ path: 'bookings/v2/cancel-matchmaking', body: [refund] }),
  accepts: (_, { data }) =>
    Boolean((data as { collectiondata?: { _id?: string } }[] | undefined)?.[0]?.collectiondata?._id),
});

export const updateMatchScore = operation({
  call: 'PATCH main',
  request: (matchId: string, body: SetScore[]) => ({
    path: path`bookings/update-match-score/${matchId}`,
    body,
  }),
  accepts: noError,
});

export const acceptOrRejectScore = operation({
  call: 'POST main',
  request: (body: { bookingId: string; userId: string; approved: boolean }) => ({
    path: 'bookings/accept-or-reject-score',
    body,
  }),
  accepts: (_, { data }) => (data as { success?: boolean } | undefined)?.success !== false,
});

export const acceptOrRejectMatchInvite = operation({
  call: 'POST main',
  request: (body: { bookingId: string; userId: string; acceptOrReject: 'Accepted' | 'Rejected' }) => ({
    path: 'pushnotifications/accept-reject-match-invite',
    body,
  }),
});

export const rejectMatchInvite = operation({
  call: 'POST main',
  request: (body: { rejectedByUserId: string; bookingId: string; notificationId?: string }) => ({
    path: 'pushnotifications/reject-match-invite',
    body,
  }),
});

// The service tells the others what the app has just done. Nobody waits for these.
const notice = <Told>(route: string) =>
  operation({ call: 'POST main', request: (body: Told) => ({ path: route, body }) });

export const sendPlayerJoinedMatchNotification = notice<{
  matchId: string;
  joinedUserId: string;
  matchAdminId: string; // 'NOT_FOUND' from an invitation
  notificationId: string; // 'NO_ID' without an invitation
}>('pushnotifications/send-joined-match-notification');

export const sendPaymentFailedPushNotification = notice<{ UserId: string; matchId: string }>(
  'pushnotifications/send-payment-failed-notification',
);

export const sendMatchJoinInviteToSpecificPlayer = notice<{
  userId: string;
  bookingId: string;
  invitedBy: string;
}>('pushnotifications/send-notification-to-match-invite-to-specific-player');

export const sendMatchJoinInviteNotificationToAllPlayer = notice<{ bookingId: string }>(
  'pushnotifications/send-notification-to-match-player',
);

export const sendUpdateMatchScoreNotification = notice<{ bookingId: string; userId: string }>(
  'bookings/send-score-updated-notification',
);

export const updateMatchRatingEmailNotifications = notice<{
  notificationFor: 'MATCH_RATING_UPDATED';
  data: { updatedBy: string; matchId: string };
}>('whatsapp-notifications/send-email-notification-for-booking');
