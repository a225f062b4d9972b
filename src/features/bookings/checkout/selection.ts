import type { ContextType } from 'react';

import type { BookedSlot } from '../../../services/bookings';
import type { Facility } from '../../../services/clubs';
import type { BookingContext } from '../../../shell/bookingContext';

// A run of times on one court, as the slot pickers hand it over.
export interface Selection {
  club: Facility;
  date: string; // 'YYYY-MM-DD'
  cells: BookedSlot[]; // of an extension the booked ones too
  added: BookedSlot[]; // what is to be paid
  extended?: string; // the booking or match that gets longer
  isMatch: boolean;
}

export function selectionOf(picked: ContextType<typeof BookingContext>): Selection | undefined {
  const { selectedFacility: club, selectedSlotsForBooking: cells, bookingType } = picked;
  const isNew = bookingType === 'NEW_BOOKING';
  const added = isNew
    ? cells
    : cells.filter(({ startTime }) => picked.extendedBookingSlot.includes(startTime));
  if (!club || added.length === 0) return undefined;
  return {
    club,
    date: picked.selectedBookingDate,
    cells,
    added,
    extended: isNew ? undefined : picked.extendOrRescheduleBookingId,
    isMatch: bookingType === 'Match Extent',
  };
}
