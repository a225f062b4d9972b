import type { BookedSlot } from '../../services/bookings';
import type { Facility } from '../../services/clubs';

// A run of times on one court: all that a checkout needs to know of what was picked.
export interface Selection {
  club: Facility;
  date: string; // 'YYYY-MM-DD'
  cells: BookedSlot[]; // of an extension the booked ones too
  added: BookedSlot[]; // what is to be paid
  extended?: string; // the booking or match that gets longer
  isMatch: boolean;
}

// The same for the same court at the same times. A screen that gets another one starts afresh.
export const placeOf = (cells: readonly BookedSlot[]) =>
  cells.map(({ court_id, date, startTime }) => `${court_id} ${date} ${startTime}`).join();
