// A tournament's courts are its own: what is planned on them takes nothing from a club's bookings.
import type { TournamentSlot } from '../../src/services/tournamentMatches.ts';
import type { TournamentCourt } from '../../src/services/tournaments.ts';
import { indiaDay, indiaTime } from '../clock.ts';
import { courts } from '../clubs.ts';
import { collection, seededId } from '../store.ts';
import type { KeptTournament } from '../tournaments.ts';
import { closing, overlap, slotsIn, slotsOn, spanOf, widest, type Span } from './hours.ts';
import { draws, fixtures, type Hours } from './records.ts';

// Those that were renamed or drawn on.
export const keptCourts = collection<{ _id: string; tournament_id: string; name: string }>(
  'tournamentCourts',
  'tournament_id',
);

function namesAtVenue({ venue_type, venue_id, popup_venue_details, sport_name = '' }: KeptTournament) {
  const length = Number(popup_venue_details?.venue_court_count ?? 0);
  if (venue_type === 'popup') return Array.from({ length }, (_, at) => `Court ${at + 1}`);
  const ofClub = courts.list({ facility_id: venue_id });
  return ofClub.filter(({ game }) => game === sport_name.toLowerCase()).map(({ name }) => name);
}

// The venue's, and any that it has lost since matches were planned on them.
export function courtsOf(tournament: KeptTournament) {
  const tournament_id = tournament._id;
  const atVenue = namesAtVenue(tournament).map((name, at) => ({
    _id: seededId(`court ${at + 1} of ${tournament_id}`),
    tournament_id,
    name,
  }));
  const kept = keptCourts
    .list({ tournament_id })
    .filter(
      ({ _id }) => atVenue.some(one => one._id === _id) || fixtures.find({ tournament_id, court_id: _id }),
    );
  return [...new Map([...atVenue, ...kept].map(court => [court._id, court])).values()];
}

function ownHours({ start_date, end_date, popup_venue_details, slot_time_in_min }: KeptTournament): Hours {
  return {
    from: new Date(start_date).toISOString(),
    until: new Date(end_date).toISOString(),
    opens: popup_venue_details?.court_start_time || '00:00',
    closes: closing(popup_venue_details?.court_end_time || '00:00'),
    slot: Number(slot_time_in_min) || 60,
  };
}

function bookingsIn(tournament_id: string) {
  const onCourt = Map.groupBy(fixtures.list({ tournament_id }), ({ court_id }) => court_id);
  return (court: string, slot: Span) => onCourt.get(court)?.some(one => overlap(spanOf(one), slot)) ?? false;
}

// A court is assigned when the categories that are drawn leave no slot of the tournament free on it.
export function courtsShown(tournament: KeptTournament): TournamentCourt[] {
  const drawn = draws.list({ tournament_id: tournament._id }).map(({ hours }) => hours);
  const slot = Math.min(...drawn.map(({ slot }) => slot));
  const hours = { ...widest([ownHours(tournament), ...drawn]), slot };
  const isBooked = bookingsIn(tournament._id);
  return courtsOf(tournament).map(({ _id, name }) => ({
    _id,
    name,
    is_assigned: drawn.length > 0 && slotsIn(hours).every(slot => isBooked(_id, slot)),
  }));
}

// A match can also move to days by which the tournament has grown since the draw.
export const untilItsEnd = (tournament: KeptTournament, hours: Hours): Hours => ({
  ...hours,
  until: widest([ownHours(tournament), hours]).until,
});

// Where a match can move to: the hours of one category or of all.
export function slotsShown(tournament: KeptTournament, date: string, categoryId?: string): TournamentSlot[] {
  const own = ownHours(tournament);
  const drawn = draws.list({ tournament_id: tournament._id });
  const all = drawn.length ? widest(drawn.map(({ hours }) => hours)) : own;
  const hours = drawn.find(({ _id }) => _id === categoryId)?.hours ?? all;
  const isBooked = bookingsIn(tournament._id);
  const offered = courtsOf(tournament);
  return slotsOn(date, untilItsEnd(tournament, hours)).map(slot => {
    const [start, end] = [new Date(slot.start), new Date(slot.end)];
    return {
      display_time: indiaTime(start),
      courts: offered.map(({ _id, name }) => ({
        court_id: _id,
        court_name: name,
        date: indiaDay(start),
        startTime: indiaTime(start),
        endTime: indiaTime(end),
        is_booked: isBooked(_id, slot),
      })),
    };
  });
}
