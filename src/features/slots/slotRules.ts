// What a press on a time does to the picked ones, for each of the things that times are picked for.
import { minutesDifference } from '../../rules/clubTime';
import { isConsecutive } from '../../rules/slots';
import type { SlotRow } from '../../services/clubs';
import type { TournamentSlot } from '../../services/tournamentMatches';

// The times that are picked now, or a text that says why the press changes nothing. Picked times stand in order.
export type SlotRule<Row = SlotRow> = (
  grid: readonly Row[],
  times: string[],
  pressed: Row,
) => string[] | string;

// A time at a club, or of a tournament.
export type AnyRow = SlotRow | TournamentSlot;

export function rowState(row: AnyRow) {
  if ('courts' in row) return row.courts.every(cell => cell.is_booked) ? 'booked' : 'free';
  const { slots } = row;
  if (slots.every(cell => cell.break)) return 'break';
  if (slots.every(cell => cell.closed)) return 'closed';
  if (slots.every(cell => cell.booked)) return 'booked';
  return slots.some(cell => cell.active) ? 'free' : 'over';
}

const inactive = 'Slot Inactive, The selected slot is not active. Please choose an active time slot.';

const refusals = {
  booked: 'Slots Unavailable, Both the selected slots are already booked. Try choosing different time slots.',
  break: 'Break Time, The next slots are on break. Try selecting another time slot.',
  closed: inactive,
  over: inactive,
  free: undefined,
};

export const rowRefusal = (row: AnyRow): string | undefined => refusals[rowState(row)];

const rowAt = (grid: readonly SlotRow[], time?: string) => grid.find(row => row.display_time === time);

// Rows that follow each other without a gap. None when the day is over before them.
function runFrom(grid: readonly SlotRow[], first: SlotRow, length: number) {
  const start = grid.indexOf(first);
  const run = grid.slice(start, start + length);
  const isWhole = run.every((row, at) => at === 0 || isConsecutive(run[at - 1]!, row));
  return run.length === length && isWhole ? run : undefined;
}

const timesOf = (rows: readonly SlotRow[]) => rows.map(row => row.display_time);

function sideOf(grid: readonly SlotRow[], times: string[], pressed: SlotRow) {
  const [first, last] = [rowAt(grid, times[0]), rowAt(grid, times.at(-1))];
  if (last && isConsecutive(last, pressed)) return 'after';
  return first && isConsecutive(pressed, first) ? 'before' : undefined;
}

// The first press picks the shortest booking that the club takes. Then it grows and shrinks at either end.
export const newBooking =
  (shortest: number) => (grid: readonly SlotRow[], times: string[], pressed: SlotRow) => {
    const time = pressed.display_time;
    if (times.length === 0) return timesOf(runFrom(grid, pressed, shortest) ?? []);
    if (times.includes(time)) {
      if (times.length <= shortest) return [];
      return time === times[0] || time === times.at(-1) ? times.filter(other => other !== time) : times;
    }
    const side = sideOf(grid, times, pressed);
    if (!side) return times;
    return side === 'after' ? [...times, time] : [time, ...times];
  };

const tooLong = 'You have reached the maximum limit of 3 hours for booking slots.';

const isTooLong = (grid: readonly SlotRow[], times: string[]) =>
  minutesDifference(times[0], rowAt(grid, times.at(-1))?.display_end_time) > 180;

// As a booking, but it grows no further than that. The club's shortest is picked however long it is.
export const newMatch =
  (shortest: number): SlotRule =>
  (grid, times, pressed) => {
    const picked = newBooking(shortest)(grid, times, pressed);
    const hasGrown = times.length > 0 && picked.length > times.length;
    return hasGrown && isTooLong(grid, picked) ? tooLong : picked;
  };

// The booking's own times stay, and what is added follows them.
export const extension =
  (own: string[]): SlotRule =>
  (grid, times, pressed) => {
    const time = pressed.display_time;
    if (times.includes(time)) {
      const canGo = times.length > 2 && time === times.at(-1) && !own.includes(time);
      return canGo ? times.slice(0, -1) : times;
    }
    const side = sideOf(grid, times, pressed);
    if (side === 'before') return 'Cannot select previous slots for extension. Please select future slots.';
    if (!side) return times;
    const longer = [...times, time];
    return isTooLong(grid, longer) ? tooLong : longer;
  };

// The whole booking moves to where it was pressed.
export const reschedule =
  (length: number): SlotRule =>
  (grid, _times, pressed) => {
    const run = runFrom(grid, pressed, length);
    if (!run) {
      return 'Slots unavailable. The next slots are not available for booking. Please try choosing different time slots.';
    }
    return run.map(rowRefusal).find(Boolean) ?? timesOf(run);
  };
