// What the card of a club event tells.
import { clubTime } from '../../rules/clubTime';
import type { Tournament } from '../../services/events';

export function eventDates({ start_date, end_date }: Pick<Tournament, 'start_date' | 'end_date'>) {
  const last = clubTime(end_date, 'ddd, DD MMM YYYY');
  return start_date === end_date ? last : `${clubTime(start_date, 'ddd, DD MMM')} - ${last}`;
}

export const eventTimes = ({ start_time, end_time }: Pick<Tournament, 'start_time' | 'end_time'>) =>
  `${clubTime(start_time, 'hh:mma')} - ${clubTime(end_time, 'hh:mma')}`;

// The sports stand in the record as a JSON text.
export function eventSports({ tournament_type }: Pick<Tournament, 'tournament_type'>): string[] {
  try {
    const sports = JSON.parse(tournament_type || '[]') as { value: string }[];
    return sports.map(({ value }) => value.toLowerCase());
  } catch {
    return [];
  }
}

export const eventsOf = (events: Tournament[], sport: string) =>
  events.filter(event => !sport || eventSports(event).includes(sport.toLowerCase()));
