/*
 * Keeps the matches that are played on booked courts and turns them into the form that the app
 * reads. A match stores only its own settings and seats; times, club, status and the owner's
 * payment are looked up through the booking of the same id whenever it is shown. Other players'
 * payments are kept as shares, tied to a seat. The lists are built from matches already shown, so
 * their filters work on the app's form and not on the stored one.
 */
import type { Match, MatchPayment, MatchSeat } from '../src/services/matches.ts';
import { now } from './clock.ts';
import { courts } from './clubs.ts';
import { bookings, bookingWith, clubOf, endOf, purchases, startOf } from './courtBookings.ts';
import { gstOn, type CourtPrice } from './courtPrices.ts';
import { refuse } from './operation.ts';
import { personOf } from './people.ts';
import { kilometres } from './services/geocoding.ts';
import { collection } from './store.ts';

/**
 * Holds the player's id alone. The name and picture are looked up when the match is shown, so they
 * follow changes to the profile.
 */
export interface KeptSeat extends Pick<MatchSeat, '_id' | 'index' | 'joined_type' | 'invite'> {
  user_id: string;
}

export type MatchSettings = Pick<
  Match,
  'match_mode' | 'match_type' | 'match_type2' | 'min_rating' | 'max_rating' | 'allow_outsiders'
>;

// A court booking that players join: both records have the same id.
export interface KeptMatch
  extends MatchSettings, Pick<Match, 'match_score' | 'match_score_approved' | 'winnerTeam'> {
  _id: string;
  courtPrice: CourtPrice; // of the whole court, however much of it the owner paid
  /**
   * In hundredths; 0 when the owner has paid for the whole court and the other seats are free.
   */
  split_amount: number;
  seats: KeptSeat[];
  scoreBy?: string;
  seed?: string; // its name in the demo world
}

export const matches = collection<KeptMatch>('matches');

export const matchWith = (id: string) => matches.get(id) ?? refuse(404, 'There is no such match.');

// What a player pays for a seat. The owner's part is the purchase of the booking.
export interface Share {
  _id: string;
  match: string;
  seat: string;
  userId: string;
  cash: number;
  coins: number;
  isMember: boolean;
  /**
   * Only a share that is 'done' counts as a payment for its seat.
   */
  state: 'held' | 'dropped' | 'done' | 'owed' | 'refunded'; // owed: its player was taken out of the match
  order?: string;
  settledBy?: string; // the payment, or how it was settled without one
  back?: number; // the percentage that is owed
}

export const shares = collection<Share>('shares', 'match', 'seat');

const boughtFor = ({ _id }: KeptMatch) => purchases.find({ booking: _id, kind: 'booking' });

/**
 * Cell prices are in whole units and the sum in hundredths, before tax: two cells of 500 give
 * 1000_00. Without a purchase it is 0.
 */
const listPriceOf = (match: KeptMatch) =>
  (boughtFor(match)?.cells ?? []).reduce((sum, { price }) => sum + price * 100, 0);

// A seat that a pass, a membership or a coupon has paid counts with what it would have cost.
export function paymentFor(match: KeptMatch, { _id, user_id }: KeptSeat): MatchPayment | undefined {
  // The owner has no share, so the owner's payment is found in the purchase of the booking.
  const isOwner = user_id === bookingWith(match._id).userId;
  const paid = isOwner ? boughtFor(match) : shares.find({ seat: _id, state: 'done' });
  if (!paid?.settledBy) return undefined;
  // A payable of 0 falls through to the list price with tax added, because || passes over 0.
  const court = match.courtPrice.payable || listPriceOf(match) + gstOn(listPriceOf(match));
  // With a split of 0 the amount is that of the whole court. Coins do not lower it: 200_00 in
  // coins and 95_00 in cash still show as 295_00, with the parts beside it.
  const amount = match.split_amount || court;
  const parts = 'cash' in paid && { quillocoin_used: paid.coins, amount_paid_after_quillocoin: paid.cash };
  return { user_id, amount, razor_id: paid.settledBy, razorpay_order_id: paid.order ?? 'NA', ...parts };
}

export const seatOf = ({ seats }: KeptMatch, userId: string) =>
  seats.find(({ user_id }) => user_id === userId);

/**
 * Singles uses 0 and 2, not 0 and 1, so seat numbers must not be derived from the number of
 * players.
 */
export const courtSeatsOf = ({ match_type }: MatchSettings) =>
  match_type === 'singles' ? [0, 2] : [0, 1, 2, 3];

/**
 * Starts at 4 for singles too, so an extra seat never shares its number with a court seat.
 */
export const extraSeatsOf = ({ match_type }: MatchSettings) =>
  match_type === 'singles' ? [4, 5] : [4, 5, 6, 7];

export const hasBegun = ({ _id }: KeptMatch) => startOf(bookingWith(_id)) <= now().getTime();
export const isOver = ({ _id }: KeptMatch) => endOf(bookingWith(_id)) <= now().getTime();

type Place = { lat: number; lon: number };

// As players near a place see it.
export function matchShown(match: KeptMatch, place?: Place): Match {
  // What is taken out here stays out of the answer, since the rest is spread into it. A new
  // internal field of KeptMatch has to be added to this list.
  const { seats, courtPrice, scoreBy, seed, ...told } = match;
  const booking = bookingWith(match._id);
  const facility = clubOf(booking);
  const { date = '', startTime = '', court_id = '' } = booking.cells[0] ?? {};
  const { lat, lon } = facility.location ?? { lat: NaN, lon: NaN };
  const bought = boughtFor(match);
  const { now: due = 0, coins = 0 } = bought?.price ?? {};
  // In the order of the seats, with undefined for unpaid ones, because booking_players below finds
  // each payment by its position.
  const payments = seats.map(seat => paymentFor(match, seat));
  // When coins cover everything, due - coins is 0 and total_amount shows the full due instead:
  // 295_00 paid in coins reads as 295_00 and 'full'.
  return {
    ...told,
    user_id: booking.userId,
    status: booking.status,
    payment_status: booking.status,
    ...(booking.isRefunded && { payment_type: 'Refunded' }),
    razor_id: bought?.settledBy ?? 'NA',
    source: 'app',
    total_amount: due - coins || due,
    final_amount: listPriceOf(match),
    splited_amount: match.split_amount,
    quillocoin_used: coins,
    quillocoin_paid_type: coins === 0 ? 'none' : coins < due ? 'partial' : 'full',
    coupon: courtPrice.coupon !== undefined,
    booking_date: date,
    start_time: startTime,
    end_time: booking.cells.at(-1)?.endTime ?? '',
    startTimestamp: startOf(booking),
    endTimestamp: endOf(booking),
    slot_ids: booking.cells,
    reschedule: booking.moves,
    court: courts.get(court_id),
    facility,
    ...(place && {
      distance:
        Math.round(kilometres({ lat: Number(lat), lon: Number(lon) }, place.lat, place.lon) * 10) / 10,
    }),
    booking_players: seats.map((seat, at) => ({
      ...seat,
      booking_id: match._id,
      user_id: personOf(seat.user_id),
      razor_id: payments[at]?.razor_id ?? 'NA',
      price: payments[at]?.amount ?? 0,
    })),
    match_payment: payments.filter(payment => payment !== undefined),
  };
}

/**
 * Gives undefined for an unknown id, where matchWith refuses with 404.
 */
export const shownById = (id: string) => {
  const match = matches.get(id);
  return match && matchShown(match);
};

const reach = 60; // kilometres

/**
 * A match shown without a place has no distance and counts as near.
 */
export const isNear = ({ distance = 0 }: Match) => distance <= reach;

// Those that are not over, the next one first, and those that were played, the last one first.
export function paidMatches(place?: Place) {
  const all = matches
    .list()
    .filter(({ _id }) => bookings.get(_id)?.status === 'Paid')
    .map(match => matchShown(match, place))
    .sort((one, other) => one.startTimestamp - other.startTimestamp);
  // Goes by the end, so a match that is being played is still among the coming ones.
  const isPlayed = ({ endTimestamp }: Match) => endTimestamp <= now().getTime();
  return { coming: all.filter(match => !isPlayed(match)), played: all.filter(isPlayed).reverse() };
}

/**
 * Takes the user first and returns a test for one match, ready to be handed to a filter.
 */
export const isOf =
  (userId: string) =>
  ({ booking_players = [] }: Match) =>
    booking_players.some(({ user_id }) => user_id._id === userId);

export const isPublic = ({ match_mode }: Match) => match_mode === 'public';

export const publicMatchesAt = (clubId: string) =>
  paidMatches().coming.filter(match => isPublic(match) && match.facility?._id === clubId);
