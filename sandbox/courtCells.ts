import type { BookedSlot } from '../src/services/bookings.ts';
import type { Facility, SlotRow } from '../src/services/clubs.ts';
import { indiaInstant, minutes } from './clock.ts';
import { courts, type Court } from './clubs.ts';
import { collection } from './store.ts';

// A court in one row of a day: taken by a booking or a match, or held until somebody has paid.
interface TakenCell {
  _id: string; // the court and its time, so that nobody else gets it
  day: string; // of one club
  booking: string;
  userId: string;
  isPaid: boolean;
}

const takenCells = collection<TakenCell>('takenCells', 'day', '_id');

const cellId = ({ court_id, date, startTime }: BookedSlot) => `${court_id} ${date} ${startTime}`;

const wholeDay = 24 * 60;
const minuteOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));
const timeAt = (minute: number) =>
  [Math.floor(minute / 60) % 24, minute % 60].map(part => String(part).padStart(2, '0')).join(':');

// A club that closes at 00:00 is open until the day ends.
function rowStarts({ start = '06:00', end = '23:00', slot_size = 30 }: Facility) {
  const opens = minuteOf(start);
  const rows = Math.floor(((minuteOf(end) || wholeDay) - opens) / Number(slot_size));
  return Array.from({ length: rows }, (_, row) => opens + row * Number(slot_size));
}

const priceAt = ({ prices }: Court, time: string) =>
  (prices.findLast(([from]) => from <= time) ?? prices[0])?.[1] ?? 0;

const isOpenOn = ({ days = [] }: Facility, day: string) =>
  days.some(({ value }) => value === (new Date(`${day}T12:00:00Z`).getUTCDay() || 7));

// The club's day as one player sees it: what they hold without having paid reads free to them.
export function gridOf(club: Facility, day: string, userId: string, now: Date, sport = 'all'): SlotRow[] {
  const booked = new Set(
    takenCells
      .list({ day: `${club._id} ${day}` })
      .filter(cell => cell.isPaid || cell.userId !== userId)
      .map(({ _id }) => _id),
  );
  const inPlay = courts
    .list({ facility_id: club._id })
    .filter(({ game }) => sport.toLowerCase() === 'all' || game === sport.toLowerCase());
  const closed = !isOpenOn(club, day);

  return rowStarts(club).map(start => {
    const end = start + Number(club.slot_size ?? 30);
    const [startTime, endTime] = [timeAt(start), timeAt(end)];
    const hasEnded = now.getTime() > indiaInstant(day, '00:00').getTime() + end * minutes;
    return {
      display_time: startTime,
      display_end_time: endTime,
      slots: inPlay.map(court => ({
        court_id: court._id,
        name: court.name,
        type: court.type,
        court_type: court.game,
        price: priceAt(court, startTime),
        booked: booked.has(cellId({ court_id: court._id, date: day, startTime } as BookedSlot)),
        active: !hasEnded,
        break: court.breaks.some(([from, to]) => from <= startTime && startTime < to),
        closed,
        date: day,
      })),
    };
  });
}

export interface Wanted {
  court: string;
  day: string;
  times: string[]; // when the rows start
}

// What the courts cost is read from the club, not from the request.
export function cellsOf(
  club: Facility,
  { court, day, times }: Wanted,
  userId: string,
  now: Date,
): BookedSlot[] {
  return gridOf(club, day, userId, now)
    .filter(({ display_time }) => times.includes(display_time))
    .flatMap(({ display_time, display_end_time, slots }) =>
      slots
        .filter(({ court_id }) => court_id === court)
        .map(cell => ({ ...cell, startTime: display_time, endTime: display_end_time })),
    );
}

// One after the other, and all to be had.
export const areFree = (cells: BookedSlot[], { times }: Wanted) =>
  cells.length > 0 &&
  cells.length === new Set(times).size &&
  cells.every(
    (cell, at) =>
      (!at || cells[at - 1]?.endTime === cell.startTime) &&
      !cell.booked &&
      cell.active &&
      !cell.break &&
      !cell.closed,
  );

export function takeCells(
  club: string,
  cells: BookedSlot[],
  by: Pick<TakenCell, 'booking' | 'userId' | 'isPaid'>,
) {
  for (const cell of cells) takenCells.put({ _id: cellId(cell), day: `${club} ${cell.date}`, ...by });
}

export const isTakenBy = (booking: string, cells: BookedSlot[]) =>
  cells.every(cell => takenCells.get(cellId(cell))?.booking === booking);

export const isAnyBookedBy = (userId: string, cells: BookedSlot[]) =>
  cells.some(cell => cell.booked && takenCells.get(cellId(cell))?.userId === userId);

export function freeCells(cells: BookedSlot[]) {
  for (const cell of cells) takenCells.remove({ _id: cellId(cell) });
}
