import { cellsOf } from '../../../rules/slots';
import type { BookedSlot, Booking } from '../../../services/bookings';
import type { CourtSlot, Facility } from '../../../services/clubs';
import type { Match } from '../../../services/matches';

type TimedBooking = Booking & Pick<Match, 'booking_date' | 'start_time' | 'end_time'>;

// What changes its times: a court booking, or a match together with its booking.
export type ChangeOf<BookingType, MatchType> = { facility: Facility } & (
  | { bookingType: BookingType; boookingDetails: TimedBooking }
  | { bookingType: MatchType; boookingDetails: Match }
);

const isBooked = (cell: CourtSlot): cell is BookedSlot => cell.startTime !== undefined;

// The cells that it holds now, in their order.
export const heldCells = (record: Booking | Match): BookedSlot[] =>
  ('match_type' in record ? record.slot_ids : cellsOf(record))?.filter(isBooked) ?? [];

export const timesOf = (cells: readonly BookedSlot[]) =>
  [...new Set(cells.map(({ startTime }) => startTime))].sort();
