// Matches: finding, creating, joining and paying them, their seats and scores.
import type { Person } from './accounts';
import type { MatchFilter } from '../store/records';
import { given, near, path, type Near } from './address';
import type { BookingRequest, PaymentOrder } from './bookings';
import type { CourtSlot, Facility, FacilityCourt } from './clubs';
import {
  codeSuccess,
  data,
  dataList,
  messageSuccess,
  noError,
  notRefused,
  ok200,
  operation,
  record,
} from './operation';

// A court booking that players join. Amounts are paise.
export interface Match {
  _id: string;
  user_id: string; // the owner
  status: string; // 'Paid', 'Confirmed' (not paid yet), 'Released' or 'Cancelled'
  payment_status?: string;
  payment_type?: string;
  razor_id?: string;
  source?: string; // 'app' when created here

  total_amount?: number;
  final_amount?: number; // the court without GST
  split_amount?: number; // each player's share; 0 when the owner paid the court
  splited_amount?: number; // the share as recorded at creation
  quillocoin_used?: number;
  amount_paid_after_quillocoin?: number;
  quillocoin_paid_type?: CoinPaidType;
  coupon?: boolean;

  booking_date: string; // 'YYYY-MM-DD'
  start_time: string; // 'HH:mm'
  end_time: string;
  startTimestamp: number;
  endTimestamp: number;
  slot_ids?: CourtSlot[];
  reschedule?: number;

  court?: FacilityCourt;
  facility?: Facility;
  distance?: number; // kilometres, in lists

  match_mode: 'public' | 'private';
  match_type: 'singles' | 'doubles';
  match_type2?: string; // 'open', 'mens', 'womens' or 'mixed'
  match_type3?: string;
  min_rating?: number;
  max_rating?: number;
  allow_outsiders?: boolean;

  booking_players?: MatchSeat[];
  match_payment?: MatchPayment[];
  match_score?: SetScore[];
  match_score_approved?: boolean;
  winnerTeam?: 'Team 1' | 'Team 2';
}

export interface MatchSeat {
  _id: string;
  index: number; // 0 and 1 are team 1, 2 and 3 team 2, 4 to 7 extra players; below 0 holds no seat
  user_id: Person;
  joined_type: 'Outsider' | 'Invited';
  invite?: string; // 'Invited' until answered
  razor_id?: string; // 'NA' until paid
  price?: number;
  booking_id?: string;
}

export interface MatchPayment {
  user_id: string;
  amount: number;
  razor_id: string;
  razorpay_order_id: string;
}

// '-' for a side that isn't entered
export interface SetScore {
  score1: string;
  score2: string;
}

export type CoinPaidType = 'full' | 'partial' | 'overpaid' | 'none';

export const getMatchesByLocation = operation({
  call: 'GET main',
  request: ({ latitude, longitude }: Near) => path`bookings/get-public-matches/${latitude}/${longitude}`,
  accepts: codeSuccess,
  answer: data<{ private_matches?: Match[]; public_matches?: Match[] }>,
});

export const getMatchesFilter = operation({
  call: 'GET main',
  request: (place: Near, filter: Partial<MatchFilter>) => ({
    path: 'bookings/get-all-public-matches',
    query: given({
      page: filter.page,
      limit: filter.limit,
      ...near(place),
      club_id: filter.facility,
      date: filter.date,
      city: filter.city,
      state: filter.state,
      min: filter.min_rating,
      max: filter.max_rating,
      sport_type: filter.sport ?? 'all',
    }),
  }),
  answer: data<{ public_matches: Match[]; past_matches: Match[] }>,
});

// A user's matches near a place: what others see of them,
export const getMatchesWihtUserId = operation({
  call: 'GET main',
  request: (userId: string, place: Near) => ({
    path: path`bookings/user-public-matches/${userId}/1/100`,
    query: near(place),
  }),
  accepts: codeSuccess,
  answer: (body: { data?: { bookings?: Match[] } }) => body.data?.bookings ?? [],
});

// those to come and those played,
export const getHistoryMatches = operation({
  call: 'GET main',
  request: (userId: string, place: Near, page: number = 1, limit: number = 100) => ({
    path: path`bookings/past-matches/${userId}/${limit}/${page}`,
    query: near(place),
  }),
  accepts: codeSuccess,
  answer: data<{ upcomingBookings: Match[]; pastBookings: Match[] }>,
});
export const getViewMatchesWihtUserId = getHistoryMatches;

// the coming ones page by page,
export const getMyMatches = operation({
  call: 'GET main',
  request: (userId: string, page: number, limit: number, place: Near, sport: string = '') => ({
    path: path`bookings/user-my-matches/${userId}/${page}/${limit}`,
    query: { ...near(place), sport },
  }),
  answer: dataList<Match>,
});

// and all of them.
export const getMyAllMatches = operation({
  call: 'GET main',
  request: (userId: string, page: number = 1, limit: number = 100) =>
    path`bookings/user-matches/${userId}/${page}/${limit}`,
  answer: dataList<Match>,
});

export const getMatchesByDetailsById = operation({
  call: 'GET main',
  request: (matchId: string) => path`bookings/match-details/${matchId}`,
  accepts: ok200,
  answer: data<Match>,
});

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

// A player's share of a match, in rupees.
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
  answer: data<JoinPrice>,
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

export const joinMatch = operation({
  call: 'POST main',
  request: (
    matchId: string,
    body: MatchJoinRequest | { user_id: string; index: number; joined_type: 'Invited' },
  ) => ({ path: path`bookings/v2/add-player/${matchId}`, body }),
  accepts: notRefused,
  answer: data<Joined>,
});

// Pays for a seat that the player already has.
export const joinMatchSplitPayment = operation({
  call: 'POST main',
  request: (seatId: string, body: MatchJoinRequest) => ({
    path: path`bookings/v2/split-payment/${seatId}`,
    body,
  }),
  accepts: notRefused,
  answer: data<Joined>,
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
}

// The service knows the coins that this player spent.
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
