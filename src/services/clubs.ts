// Clubs, their free courts, favourites, coupons and what a court costs.
import { appVersion } from '../platform/device';
import { clubToday } from '../rules/clubTime';
import { toPaise, toRupees } from '../rules/money';
import { near, path, type Near } from './address';
import type { ApiResult } from './apiResult';
import { inMinutes } from './inMinutes';
import type { CoinPaidType, Match } from './matches';
import {
  codeSuccess,
  dataList,
  dataLists,
  noError,
  ok200,
  operation,
  result,
  resultList,
  rowsOf,
  unlessError,
} from './operation';

// The club's office types some numbers as texts: read them with Number().
export type Numeric = number | string;

export interface GeoPoint {
  lat: Numeric;
  lon: Numeric;
}

export interface Weekday {
  value: number; // 1 is Monday
  label?: string;
}

export interface Facility {
  _id: string;
  name: string;
  image?: string; // the text 'undefined' when there is none
  facility_images?: string[];
  logo?: string;
  description?: string; // HTML
  sport_type?: string; // 'padel', 'pickleball'; anything else means both
  ratings?: Numeric;
  amenities?: { label: string }[];
  court_type?: string;

  address?: string;
  city?: string;
  state?: string;
  location?: GeoPoint;
  mobileno?: (string | number | null)[]; // read by `numbersOf`
  manager_name?: string;
  days?: Weekday[];
  start?: string; // 'HH:mm'
  end?: string;

  distance?: number; // metres, in lists of clubs near a place
  isFav?: boolean;

  activation_date?: string; // listed after it
  acceptance_date?: string; // takes bookings from the day before it

  slot_size?: Numeric; // minutes
  min_slot_selection_for_booking?: Numeric;
  booking_days?: Numeric;
  pay_cash?: Numeric; // the percentage paid in the app when the rest is paid at the club
  cancellation_fee_percentage?: Numeric;
  reschedule_fee_percentage?: Numeric;
  match_exit_fee_percentage?: Numeric;
  no_of_reschedules?: Numeric;
  // minutes before the start
  cancellation_cutoff_time?: Numeric;
  cancel_cutoff_button_disable_time?: Numeric;
  reschedule_cutoff_time?: Numeric;
  reschedule_cutoff_button_disable_time?: Numeric;
  match_exit_cut_off_time?: Numeric;

  pan_no?: string;
  gst_no?: string;
}

export interface FacilityCourt {
  _id?: string;
  name: string;
  type?: string;
  game?: string; // 'padel' or 'pickleball'
  // on a club's profile: one slot
  slot_price?: number; // rupees
  start_time?: string; // 'HH:mm'
  end_time?: string;
}

// One time of a club's day with a cell for each court.
export interface SlotRow {
  display_time: string; // 'HH:mm'
  display_end_time: string;
  slots: CourtSlot[];
}

export interface CourtSlot {
  court_id: string;
  name: string;
  type?: string;
  court_type?: string; // the sport
  price: number; // rupees for this slot
  booked: boolean;
  active: boolean;
  break: boolean;
  closed?: boolean;
  date: string; // 'YYYY-MM-DD'
  startTime?: string; // 'HH:mm', once the cell is part of a booking
  endTime?: string;
}

export interface Coupon {
  _id: string;
  coupon_name: string;
  coupon_type: CouponType;
  percentage: number; // rupees when `is_fixed`
  is_fixed?: boolean;
}

export type CouponType = 'Booking' | 'Events';

// What the chosen slots and options cost, in rupees.
export interface PriceCalculation {
  slot_amount: number;
  gst: number;
  sub_total_amount: number;
  discounted_amount: number;
  payable_amount: number;
  pay_now: number;
  total_amount_pay: number; // due now when the rest is paid at the club
  remaining_amount: number; // to pay at the club
  hourlyPass: number; // hours
  quillocoins_using: number;
  split_amount_singles: number;
  split_amount_doubles: number;
}

interface ClubSearch {
  userId?: string;
  city?: string;
  place?: Near;
  sport?: string;
}

export const getFacilityList = operation({
  call: 'GET facility',
  request: ({ userId = '', city = '', place, sport = '' }: ClubSearch = {}) => ({
    path: 'facilities/v2/facilityfav',
    query: { userid: userId, city, ...near(place), sport },
  }),
  answer: resultList<Facility>,
});

export const getFavFacilityList = operation({
  call: 'GET facility',
  request: ({ userId = '', city = '', place }: Omit<ClubSearch, 'sport'> = {}) => ({
    path: 'facilities/get-facilityfav',
    query: { userid: userId, city, ...near(place), version: appVersion },
  }),
  answer: resultList<Facility>,
});

// The clubs where a tournament can take place.
export const getVenue = operation({
  call: 'GET facility',
  request: (userId: string) => ({ path: 'facilities/facilityfav', query: { userid: userId } }),
  accepts: ok200,
  answer: resultList<Facility>,
});

export const getFacilityById = operation({
  call: 'GET facility',
  request: (clubId: string) => path`facilities/get-by-id/${clubId}`,
  answer: result<Facility>,
});

export const getFacilityInfo = operation({
  call: 'GET facility',
  request: (clubId: string, date: string, sport: string = 'all') => ({
    path: path`facilities/${clubId}/booking-new/status/${date}`,
    query: { sport_type: sport },
  }),
  // A time without cells has no court to offer.
  answer: (body: { result?: SlotRow[] }) =>
    resultList(body).map(row => ({ ...row, slots: rowsOf(row.slots) })),
});

export interface ClubRules {
  extend: boolean;
  is_reschedule: boolean;
}

// A club without rules allows both.
export const checkRescheduleRule = operation({
  call: 'GET facility',
  request: (clubId: string) => path`facilities/check-rules/${clubId}`,
  answer: (body: { result?: ClubRules | 0 }) =>
    body.result === 0 ? { extend: true, is_reschedule: true } : body.result,
});

export const facilityMatches = operation({
  call: 'GET main',
  request: (clubId: string) => ({
    path: path`bookings/app-matches-filter/${clubId}`,
    query: { bookingafter: clubToday() },
  }),
  accepts: noError,
  answer: inMinutes(dataLists<{ public: Match[]; openplay: Match[] }>),
});

// A club that is gone is nobody's favourite.
const favouriteClubs = (body: { data?: { facility_id?: Facility }[] }) =>
  dataList(body).flatMap(({ facility_id }) => facility_id ?? []);

export const getFavouriteClubs = operation({
  call: 'GET main',
  request: (userId: string) => path`favclubs/get-by-user/${userId}`,
  accepts: unlessError,
  answer: favouriteClubs,
});

// Answers all favourites as they stand afterwards.
export const addRemoveFavouriteClubs = operation({
  call: 'POST main',
  request: (body: { user_id: string; facility_id: string }) => ({ path: 'favclubs/create', body }),
  accepts: (_, { data }) => (data as { msg?: string } | undefined)?.msg === 'DATA_UPDATED',
  answer: ({ data }: { data?: { wholeData?: { facility_id?: Facility }[] } }) =>
    data?.wholeData && favouriteClubs({ data: data.wholeData }),
});

export interface CouponCheck {
  coupon_name: string;
  coupon_type: CouponType;
  today: string; // 'YYYY-MM-DD'
  user_id: string;
  gender?: string;
  facility_id: string; // '' for none
  tournament_id: string;
  total_amount?: Numeric;
  split_amount?: boolean;
}

export const applyCoupon = operation({
  call: 'POST facility',
  writes: false,
  request: (body: CouponCheck) => ({ path: 'coupons/full-filter', body }),
  accepts: unlessError,
  answer: result<Coupon>,
});

export interface PriceRequest {
  slotData: CourtSlot[]; // of an extension only what is added
  slots: true;
  split: boolean;
  quillocoins: boolean;
  available_quillocoins: number;
  pass: boolean;
  imembership: boolean;
  coupon: boolean;
  couponData:
    (CouponCheck & { quillocoin_used?: number; quillocoin_paid_type?: CoinPaidType }) | Record<string, never>; // no coupon
  pay_at_facility: boolean;
  facility_id: string;
  user_id: string;
}

const noParts = { gst: 0, discounted_amount: 0, remaining_amount: 0, hourlyPass: 0, quillocoins_using: 0 };

type Derived = 'pay_now' | 'sub_total_amount';
type PriceTold = Omit<PriceCalculation, Derived> & Partial<Pick<PriceCalculation, Derived>>;

const calculate = operation({
  call: 'POST main',
  writes: false,
  request: (body: PriceRequest) => ({ path: 'bookings/matchmaking-calculationsv2', body }),
  accepts: codeSuccess,
  // A part that is missing is 0. Without its sums it is no price.
  answer: ({ data: price }: { data?: Partial<PriceCalculation> }) =>
    price?.slot_amount === undefined || price.payable_amount === undefined
      ? undefined
      : { ...noParts, ...(price as PriceTold) },
});

// Without `pay_now` it is what is due now, less the coins.
export async function matchMakingCalculationv2(request: PriceRequest): Promise<ApiResult<PriceCalculation>> {
  const answer = await calculate(request);
  if (!answer.ok) return answer;
  const { payable_amount, total_amount_pay, quillocoins_using } = answer.data;
  const due = request.pay_at_facility ? total_amount_pay : payable_amount;
  const pay_now = toRupees(toPaise(due) - toPaise(quillocoins_using));
  return { ...answer, data: { pay_now, sub_total_amount: payable_amount, ...answer.data } };
}
