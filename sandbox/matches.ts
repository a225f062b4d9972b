import type { Match, MatchSeat } from '../src/services/matches.ts';
import { indiaInstant, now } from './clock.ts';
import { courts } from './clubs.ts';
import { bookings, clubOf, type CourtBooking } from './courtBookings.ts';
import { personOf } from './people.ts';
import { kilometres } from './services/geocoding.ts';
import { collection } from './store.ts';

type KeptSeat = Omit<MatchSeat, 'user_id' | 'booking_id'> & { user_id: string };

// A court booking that players join: both records have the same id.
export interface KeptMatch extends Pick<
  Match,
  | 'match_mode'
  | 'match_type'
  | 'match_type2'
  | 'min_rating'
  | 'max_rating'
  | 'split_amount'
  | 'match_score'
  | 'match_score_approved'
  | 'winnerTeam'
> {
  _id: string;
  seats: KeptSeat[];
}

export const matches = collection<KeptMatch>('matches');

// As players near a place see it.
export function matchShown(
  { seats, ...match }: KeptMatch,
  booking: CourtBooking,
  place?: { lat: number; lon: number },
): Match {
  const facility = clubOf(booking);
  const [first] = booking.cells;
  const last = booking.cells.at(-1);
  const { date = '', startTime = '', court_id = '' } = first ?? {};
  const { endTime = '' } = last ?? {};
  const starts = indiaInstant(date, startTime).getTime();
  const { lat, lon } = facility.location ?? { lat: NaN, lon: NaN };
  return {
    ...match,
    user_id: booking.userId,
    status: booking.status,
    payment_status: booking.status,
    source: 'app',
    splited_amount: match.split_amount,
    booking_date: date,
    start_time: startTime,
    end_time: endTime,
    startTimestamp: starts,
    endTimestamp: starts + booking.cells.length * Number(facility.slot_size ?? 30) * 60_000,
    slot_ids: booking.cells,
    court: courts.get(court_id),
    facility,
    ...(place && {
      distance:
        Math.round(kilometres({ lat: Number(lat), lon: Number(lon) }, place.lat, place.lon) * 10) / 10,
    }),
    booking_players: seats.map(seat => ({ ...seat, booking_id: match._id, user_id: personOf(seat.user_id) })),
  };
}

export const shownById = (id: string) => {
  const match = matches.get(id);
  const booking = bookings.get(id);
  return match && booking && matchShown(match, booking);
};

const reach = 60; // kilometres

type Place = { lat: number; lon: number };

// Those that are still to be played, the next one first.
const comingMatches = (place?: Place) =>
  matches
    .list()
    .flatMap(match => {
      const booking = bookings.get(match._id);
      return booking?.status === 'Paid' ? matchShown(match, booking, place) : [];
    })
    .filter(({ startTimestamp }) => startTimestamp > now().getTime())
    .sort((one, other) => one.startTimestamp - other.startTimestamp);

export const isOf =
  (userId: string) =>
  ({ booking_players = [] }: Match) =>
    booking_players.some(({ index, user_id }) => index >= 0 && user_id._id === userId);

export const publicMatchesAt = (clubId: string) =>
  comingMatches().filter(({ match_mode, facility }) => match_mode === 'public' && facility?._id === clubId);

export const comingMatchesOf = (userId: string, place: Place) => comingMatches(place).filter(isOf(userId));

export function matchesNear(userId: string, place: Place) {
  const coming = comingMatches(place);
  const isMine = isOf(userId);
  return {
    private_matches: coming.filter(match => match.match_mode === 'private' && isMine(match)),
    public_matches: coming.filter(
      ({ match_mode, distance = 0 }) => match_mode === 'public' && distance <= reach,
    ),
  };
}
