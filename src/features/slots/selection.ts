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
