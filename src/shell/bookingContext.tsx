import { createContext, useState, type ReactNode } from 'react';

import { clubToday } from '../rules/clubTime';
import type { BookedSlot } from '../services/bookings';
import type { Facility } from '../services/clubs';
import { useUser } from '../store/store';

// What was picked on the way to a court: club pages and slot pickers write it, the checkout reads it.
interface Selection {
  selectedFacility?: Facility;
  selectedSlotsForBooking: BookedSlot[]; // cells of one court, one for each picked row
  selectedBookingDate: string; // 'YYYY-MM-DD'
  bookingType: 'NEW_BOOKING' | 'Extent' | 'Match Extent';
  extendOrRescheduleBookingId?: string; // a booking's `booking_id`, a match's `_id`
  extendedBookingSlot: string[]; // when the rows start that an extension adds
}

const nothingPicked = (): Selection => ({
  selectedSlotsForBooking: [],
  selectedBookingDate: clubToday(),
  bookingType: 'NEW_BOOKING',
  extendedBookingSlot: [],
});

const withSetters = (selection: Selection, change: (part: Partial<Selection>) => void) => ({
  ...selection,
  selectFacility: (selectedFacility: Facility) => change({ selectedFacility }),
  selectSlotsForBooking: (selectedSlotsForBooking: BookedSlot[]) => change({ selectedSlotsForBooking }),
  selectDateForBooking: (selectedBookingDate: string) => change({ selectedBookingDate }),
  bookingTypeProcess: (bookingType: Selection['bookingType']) => change({ bookingType }),
  addextentOrRescheduleBookingId: (id: string) => change({ extendOrRescheduleBookingId: id }),
  addExtendedBookingSlots: (extendedBookingSlot: string[]) => change({ extendedBookingSlot }),
});

export const BookingContext = createContext(withSetters(nothingPicked(), () => {}));

// The selection is personal: it ends with the session.
export function BookingContextProvider({ children }: { children: ReactNode }) {
  const userId = useUser()?._id;
  const [owner, setOwner] = useState(userId);
  const [selection, setSelection] = useState(nothingPicked);
  if (owner !== userId) {
    setOwner(userId);
    setSelection(nothingPicked());
  }
  const change = (part: Partial<Selection>) => setSelection(before => ({ ...before, ...part }));
  return <BookingContext value={withSetters(selection, change)}>{children}</BookingContext>;
}
