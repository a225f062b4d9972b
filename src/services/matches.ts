// Matches: their record, and finding them.
import type { Person } from './accounts';
import type { MatchFilter } from '../store/records';
import { given, near, path, type Near } from './address';
import type { ApiResult } from './apiResult';
import type { CourtSlot, Facility, FacilityCourt } from './clubs';
import { inMinutes } from './inMinutes';
import { codeSuccess, data, dataList, dataLists, ok200, operation } from './operation';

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
  quillocoin_used?: number;
  amount_paid_after_quillocoin?: number;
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
  answer: inMinutes(dataLists<{ private_matches?: Match[]; public_matches?: Match[] }>),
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
  answer: inMinutes(dataLists<{ public_matches: Match[]; past_matches: Match[] }>),
});

// A user's matches near a place: those to come and those played,
export const getHistoryMatches = operation({
  call: 'GET main',
  request: (userId: string, place: Near, page: number = 1, limit: number = 100) => ({
    path: path`bookings/past-matches/${userId}/${limit}/${page}`,
    query: near(place),
  }),
  accepts: codeSuccess,
  answer: inMinutes(dataLists<{ upcomingBookings: Match[]; pastBookings: Match[] }>),
});

// the coming ones page by page,
export const getMyMatches = operation({
  call: 'GET main',
  request: (userId: string, page: number, limit: number, place: Near, sport: string = '') => ({
    path: path`bookings/user-my-matches/${userId}/${page}/${limit}`,
    query: { ...near(place), sport },
  }),
  answer: inMinutes(dataList<Match>),
});

// and all of them.
export const getMyAllMatches = operation({
  call: 'GET main',
  request: (userId: string, page: number = 1, limit: number = 100) =>
    path`bookings/user-matches/${userId}/${page}/${limit}`,
  answer: inMinutes(dataList<Match>),
});

// One of these; null when it is not among them.
export async function findUserMatch(
  userId: string,
  isIt: (match: Match) => boolean,
): Promise<ApiResult<Match | null>> {
  const answer = await getMyAllMatches(userId);
  return answer.ok ? { ...answer, data: answer.data.find(isIt) ?? null } : answer;
}

export const getMatchesByDetailsById = operation({
  call: 'GET main',
  request: (matchId: string) => path`bookings/match-details/${matchId}`,
  accepts: ok200,
  answer: inMinutes(data<Match>),
});
