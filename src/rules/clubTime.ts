// Clubs keep India time, whatever the phone's zone: their dates and times are read and written here.
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import utc from 'dayjs/plugin/utc';

import type { Weekday } from '../services/clubs';

dayjs.extend(utc);
dayjs.extend(advancedFormat); // 'Do'

const MINUTE = 60_000;
const DAY_MINUTES = 24 * 60;
const INDIA_AHEAD = 330 * MINUTE;

export const DATE_FORMAT = 'YYYY-MM-DD';

// An instant, or a text. A text without a zone is India time: '2025-03-14', '2025-03-14 18:30', '18:30'.
type Moment = string | number | Date;

const HAS_ZONE = /(Z|[+-]\d\d:?\d\d)$/i;
const ONLY_TIME = /^\d\d?:\d\d/;

function instantOf(moment: Moment): number {
  if (typeof moment !== 'string') return Number(moment);
  if (HAS_ZONE.test(moment)) return Date.parse(moment);
  return dayjs.utc(ONLY_TIME.test(moment) ? `2000-01-01 ${moment}` : moment).valueOf() - INDIA_AHEAD;
}

// The moment as a club's clock and calendar show it: clubTime('18:30', 'hh:mma') is '06:30pm'.
export function clubTime(moment: Moment | null | undefined, pattern: string): string {
  const instant = instantOf(moment ?? NaN);
  return Number.isNaN(instant) ? '' : dayjs.utc(instant + INDIA_AHEAD).format(pattern);
}

export const clubToday = (now = new Date()) => clubTime(now, DATE_FORMAT);

const minutesOf = (time = '') => {
  const [hours = NaN, minutes = NaN] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

// From one 'HH:mm' to another. An end at or before its start belongs to the next day.
export function minutesDifference(start?: string, end?: string): number {
  const minutes = minutesOf(end) - minutesOf(start);
  return minutes > 0 ? minutes : minutes + DAY_MINUTES;
}

// The 'HH:mm' so many minutes later, or earlier when they are negative.
export function getNextMin(time: string, minutes: number): string {
  return clubTime(instantOf(time) + minutes * MINUTE, 'HH:mm');
}

// The instant of a booking's date and 'HH:mm'. Either may come as a full timestamp. Where a record lacks one of the two, the
// instant is neither before nor after any other.
export const startsAt = (date?: string, start?: string) =>
  new Date(
    date && start
      ? instantOf(ONLY_TIME.test(start) ? `${clubTime(date, DATE_FORMAT)} ${start}` : start)
      : NaN,
  );

export const endsAt = (date?: string, start?: string, end?: string) =>
  new Date(startsAt(date, start).getTime() + minutesDifference(start, end) * MINUTE);

// Later on the calendar, at the same time of day. What a short month lacks runs into the next one:
// a month after 31 January is 2 or 3 March.
export function calendarLater(
  from: Date,
  { months = 0, days = 0 }: { months?: number; days?: number },
): Date {
  const clock = new Date(from.getTime() + INDIA_AHEAD);
  clock.setUTCMonth(clock.getUTCMonth() + months, clock.getUTCDate() + days);
  return new Date(clock.getTime() - INDIA_AHEAD);
}

// The entries of a date strip, as 'YYYY-MM-DD'.
export const generateDateArray = (days = 28, from: Moment = new Date()) =>
  Array.from({ length: days }, (_, day) => ({
    date: clubTime(instantOf(from) + day * DAY_MINUTES * MINUTE, DATE_FORMAT),
  }));

export function isTodaysDate(moment: Moment, now = new Date()): 'Today' | 'Tomorrow' | '' {
  const day = generateDateArray(2, now).findIndex(({ date }) => date === clubTime(moment, DATE_FORMAT));
  return (['Today', 'Tomorrow'] as const)[day] ?? '';
}

// 'Mon to Fri, Sun'
export function formatWeekdays(days: readonly Weekday[]): string {
  const runs: Weekday[][] = [];
  for (const day of [...days].sort((a, b) => a.value - b.value)) {
    const run = runs.at(-1);
    if (run?.at(-1)?.value === day.value - 1) run.push(day);
    else runs.push([day]);
  }
  const short = (day?: Weekday) => day?.label?.slice(0, 3);
  return runs
    .map(run => (run.length > 2 ? `${short(run[0])} to ${short(run.at(-1))}` : run.map(short).join(', ')))
    .join(', ');
}
