// What the card of a club event tells.
import { clubTime } from '../../rules/clubTime';
import type { ClubEvent } from '../../services/events';

export type Days = Pick<ClubEvent, 'start_date' | 'end_date'>;

export const eventDay = (date: string) => clubTime(date, 'ddd, DD MMM YYYY');

// A tournament's dates carry its hours.
export const isOneDay = ({ start_date, end_date }: Days) => eventDay(start_date) === eventDay(end_date);

export const eventDates = (days: Days) =>
  `${isOneDay(days) ? '' : `${clubTime(days.start_date, 'ddd, DD MMM')} - `}${eventDay(days.end_date)}`;

export const eventTimes = ({ start_time, end_time }: Pick<ClubEvent, 'start_time' | 'end_time'>) =>
  [start_time, end_time]
    .map(time => clubTime(time, 'hh:mma'))
    .filter(Boolean)
    .join(' - ');

// Sports and levels stand in the record as JSON texts.
export function listed(json: string | undefined, field: 'value' | 'label'): string[] {
  try {
    return (JSON.parse(json ?? '') as Record<string, string>[]).flatMap(entry => entry[field]?.trim() || []);
  } catch {
    return [];
  }
}

export const eventSports = ({ tournament_type }: Pick<ClubEvent, 'tournament_type'>) =>
  listed(tournament_type, 'value').map(sport => sport.toLowerCase());

export const eventsOf = (events: ClubEvent[], sport: string) =>
  events.filter(event => !sport || eventSports(event).includes(sport.toLowerCase()));
