import { indiaDay, indiaInstant, indiaTime, minutes } from '../clock.ts';
import type { Hours } from './records.ts';

// In milliseconds.
export interface Span {
  start: number;
  end: number;
}

export const spanOf = ({ start_time, end_time }: { start_time: string; end_time: string }): Span => ({
  start: Date.parse(start_time),
  end: Date.parse(end_time),
});

export const overlap = (one: Span, other: Span) => one.start < other.end && other.start < one.end;

export const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

const aDay = 24 * 60 * minutes;

const midnightBefore = (time: number) => indiaInstant(indiaDay(new Date(time)), '00:00').getTime();

const intoDay = (time: string) => (Number(time.slice(0, 2)) * 60 + Number(time.slice(3))) * minutes;

// What closes at 00:00 is open until the day's end.
export const closing = (time: string) => (time === '00:00' ? '24:00' : time);

// Every other week means: the first seven days, not the next seven, and so on.
function isPlayedOn(midnight: number, { from, days }: Hours) {
  if (!days) return true;
  const date = new Date(indiaDay(new Date(midnight)));
  if (days.frequency === 'Monthly') return days.frequency_date.map(Number).includes(date.getUTCDate());
  const week = Math.floor((midnight - midnightBefore(Date.parse(from))) / (7 * aDay));
  const isItsWeek = days.frequency === 'Weekly' || week % 2 === 0;
  return isItsWeek && days.frequency_date.includes(weekdays[date.getUTCDay()]!);
}

// One slot after the other from each day's opening on, none before `earliest`.
export function* slotsIn(hours: Hours, earliest = -Infinity): Generator<Span> {
  const [from, until] = [Date.parse(hours.from), Date.parse(hours.until)];
  const [opens, closes, length] = [intoDay(hours.opens), intoDay(hours.closes), hours.slot * minutes];
  if (opens + length > closes) return;
  for (let midnight = midnightBefore(Math.max(from, earliest)); midnight < until; midnight += aDay) {
    if (!isPlayedOn(midnight, hours)) continue;
    const last = Math.min(midnight + closes, until) - length;
    for (let start = Math.max(midnight + opens, from); start <= last; start += length) {
      if (start >= earliest) yield { start, end: start + length };
    }
  }
}

const [dawn, morning, evening, night] = ['06:00', '08:00', '22:00', '23:00'];
const earlierAndEarlier = [dawn, '05:00', '04:00', '03:00', '02:00', '01:00'];

// The hours to plan in, the most welcome first and all of them last. Courts that never close don't say when people like
// to play: the times at which the tournament starts and ends do.
export function byPreference(hours: Hours): Hours[] {
  if (hours.opens >= dawn) return [hours];
  const within = (opens: string, closes: string) => ({
    ...hours,
    opens: opens > hours.opens ? opens : hours.opens,
    closes: closes < hours.closes ? closes : hours.closes,
  });
  const [starts, ends] = [indiaTime(new Date(hours.from)), indiaTime(new Date(hours.until))];
  const isByDay = starts >= dawn && ends <= night && hours.closes > night;
  return [
    ...(isByDay ? [within(starts, ends)] : []),
    within(morning, evening),
    within(dawn, night),
    ...earlierAndEarlier.map(opens => within(opens, '24:00')),
    hours,
  ];
}

// All of the hours, with slots that start when those of a part of them do.
export function inStepWith(part: Hours, hours: Hours): Hours {
  const spare = (intoDay(part.opens) - intoDay(hours.opens)) % (hours.slot * minutes);
  return { ...hours, opens: new Date(intoDay(hours.opens) + spare).toISOString().slice(11, 16) };
}

export function slotsOn(day: string, hours: Hours) {
  const midnight = indiaInstant(day, '00:00').getTime();
  const until = new Date(Math.min(midnight + aDay, Date.parse(hours.until))).toISOString();
  return [...slotsIn({ ...hours, until }, midnight)];
}

// From the earliest of them all to the latest, on every day, in slots that hold the longest match.
export function widest(all: Hours[]): Hours {
  const sorted = (key: 'from' | 'until' | 'opens' | 'closes') => all.map(hours => hours[key]).sort();
  return {
    from: sorted('from')[0]!,
    until: sorted('until').at(-1)!,
    opens: sorted('opens')[0]!,
    closes: sorted('closes').at(-1)!,
    slot: Math.max(...all.map(({ slot }) => slot)),
  };
}
