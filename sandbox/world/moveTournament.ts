import { daysLater } from '../clock.ts';
import { draws, fixtures } from '../draws/records.ts';
import { tournaments, tournamentWith } from '../tournaments.ts';

// A demo tournament stays as far ahead as it was, with all that was edited, drawn and played in it.
export function moveTournament(tournament_id: string, days: number) {
  const moved = (time: string) => time && daysLater(new Date(time), days).toISOString();
  const { start_date, end_date, last_day_for_registration = start_date } = tournamentWith(tournament_id);
  tournaments.change(tournament_id, {
    start_date: moved(start_date),
    end_date: moved(end_date),
    last_day_for_registration: moved(last_day_for_registration),
  });
  for (const { _id, hours } of draws.list({ tournament_id })) {
    draws.change(_id, { hours: { ...hours, from: moved(hours.from), until: moved(hours.until) } });
  }
  for (const match of fixtures.list({ tournament_id })) {
    fixtures.put({ ...match, start_time: moved(match.start_time), end_time: moved(match.end_time) });
  }
}
