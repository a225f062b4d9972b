import { clubTime, DATE_FORMAT } from '../../../rules/clubTime';
import type { Tournament } from '../../../services/events';
import type { LeagueSchedule } from '../../../services/tournamentMatches';

// When the category is played: 'YYYY-MM-DD' and 'HH:mm' in India, each of them '' until it is chosen.
export type Window = Record<'start_date' | 'start_time' | 'end_date' | 'end_time', string>;

// What the organiser enters, whatever the format. Numbers that are typed are the digits in their fields.
export interface ScheduleValues extends Window {
  minutes: number; // of a slot; 0 until chosen
  court_ids: string[]; // in the order in which they were chosen
  court_start_time: string;
  court_end_time: string;
  points: string; // for a match

  league_formate?: LeagueSchedule['league_formate'];
  meetings: string; // of every two teams
  frequency: LeagueSchedule['frequency'];
  frequency_date: string[];
  league_start_time: string;
  league_end_time: string;

  groups?: string; // until these two are typed they follow the number of teams
  qualifying?: string;
}

const windowOf = ({ start_date, end_date }: Tournament): Window => ({
  start_date: clubTime(start_date, DATE_FORMAT),
  start_time: clubTime(start_date, 'HH:mm'),
  end_date: clubTime(end_date, DATE_FORMAT),
  end_time: clubTime(end_date, 'HH:mm'),
});

const halfHour = 30 * 60_000;
const day = 48 * halfHour;

// Nobody plays in the past. Once its own start is over, a draw starts with the next half hour, unless the organiser has chosen
// another time. A league has many days to come, and keeps its hour from tomorrow on.
export function startFrom(
  now: number,
  { start_date, start_time }: Window,
  { isChosen = false, isLeague = false },
) {
  const next = Math.ceil(now / halfHour) * halfHour;
  const [today, soon] = [clubTime(next, DATE_FORMAT), clubTime(next, 'HH:mm')];
  if (!start_date || start_date > today) return { start_date, start_time };
  if (isLeague && start_date < today) return { start_date: clubTime(now + day, DATE_FORMAT), start_time };
  return { start_date: today, start_time: isChosen || soon < start_time ? start_time : soon };
}

// A window that doesn't end after its start loses the part that is wrong.
export function faultOf({ start_date, start_time, end_date, end_time }: Window) {
  if (!start_date || !start_time || !end_date || !end_time) return undefined;
  const [start, end] = [`${start_date} ${start_time}`, `${end_date} ${end_time}`];
  if (end < start) return { words: 'End date should not less than start date', emptied: { end_date: '' } };
  if (end === start) return { words: "Start time and end time can't be same", emptied: { end_time: '' } };
}

export const firstPossibleEnd = ({ start_date }: Window, today: string) =>
  start_date > today ? start_date : today;

export const valuesOf = (tournament: Tournament): ScheduleValues => ({
  ...windowOf(tournament),
  minutes: Number(tournament.slot_time_in_min) || 0,
  court_ids: [],
  court_start_time: '00:01',
  court_end_time: '23:59',
  points: '2',
  meetings: '1',
  frequency: 'Weekly',
  frequency_date: [],
  league_start_time: '00:01',
  league_end_time: '23:59',
});
