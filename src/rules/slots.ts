import type { BookedSlot, Booking } from '../services/bookings';
import type { CourtSlot, SlotRow } from '../services/clubs';
import { endsAt } from './clubTime';

// Nobody can book a row that has ended. `date` is the grid's own.
export function validateSlotsTiming(rows: readonly SlotRow[], date: string, now = new Date()): SlotRow[] {
  return rows.map(row => {
    const isOpen = now <= endsAt(date, row.display_time, row.display_end_time);
    return isOpen ? row : { ...row, slots: row.slots.map(cell => ({ ...cell, active: false })) };
  });
}

type ClubCell = Pick<CourtSlot, 'court_id' | 'booked' | 'active' | 'break' | 'closed'>;
type TournamentCell = { court_id: string; is_booked: boolean };

const isFree = (cell: ClubCell | TournamentCell) =>
  'is_booked' in cell ? !cell.is_booked : !cell.booked && cell.active && !cell.break && !cell.closed;

// The courts that are free in every picked row of a club's or a tournament's grid, as their cells in the first one.
export function freeCourts<Cell extends ClubCell | TournamentCell>(
  rows: readonly ({ slots: Cell[] } | { courts: Cell[] })[],
  onlyCourt?: string,
): Cell[] {
  const [first = [], ...later] = rows.map(row => ('courts' in row ? row.courts : row.slots).filter(isFree));
  return first.filter(
    ({ court_id }) =>
      (onlyCourt === undefined || court_id === onlyCourt) &&
      later.every(cells => cells.some(cell => cell.court_id === court_id)),
  );
}

// Does the second row follow the first? 00:00 is a day's first row, so it doesn't follow 23:30.
export const isConsecutive = (
  row: Pick<SlotRow, 'display_time' | 'display_end_time'>,
  next: Pick<SlotRow, 'display_time'>,
) => row.display_end_time === next.display_time && row.display_time < next.display_time;

// A booking carries its cells under one of two names.
export const cellsOf = ({ booked_slot, booking_slots }: Booking): BookedSlot[] =>
  booked_slot?.length ? booked_slot : (booking_slots ?? []);

// The same text for the same court at the same times. That of a longer run begins with it.
export const placeOf = (cells: readonly Pick<BookedSlot, 'court_id' | 'date' | 'startTime'>[]) =>
  cells.map(({ court_id, date, startTime }) => `${court_id} ${date} ${startTime}`).join();
