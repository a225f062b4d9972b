/*
 * Gives a booking its two handlers, `extend` and `move`. A booking without a facility, date or
 * times gets an empty object, so callers must reckon with both being absent.
 */
import { use } from 'react';

import { cellsOf } from '../../../rules/slots';
import type { Booking } from '../../../services/bookings';
import { BookingContext } from '../../../shell/bookingContext';
import { opens } from '../../../shell/opens';
import { errorToast } from '../../../shell/toast';
import { bookingView } from '../bookingView';

// The ways from a booking to the slot pickers that make it longer or move it.
export function useChangeTimes(booking: Booking) {
  const { selectFacility } = use(BookingContext);
  const { facility, booking_date, start_time, end_time } = booking;
  if (!facility || !booking_date || !start_time || !end_time) return {};
  const times = { booking_date, start_time, end_time };
  // `booking_id` stands before the spread, so one that the booking brings along wins. `times`
  // stands after it, because its values are known to be there.
  const boookingDetails = { booking_id: booking.id, ...booking, ...times, booked_slot: cellsOf(booking) };

  const to = (open: () => void) => () => {
    // The time is taken at the press, so a page left open past the start still refuses.
    if (!bookingView(booking, new Date()).isUpcoming) {
      return errorToast('Not able to extend or reschedule because this is a passed booking');
    }
    selectFacility(facility);
    open();
  };
  return {
    extend: to(opens('ExtendSlots', { facility, bookingType: 'Extent', boookingDetails })),
    move: to(opens('Rescheduleslots', { facility, bookingType: 'Reschedule', boookingDetails })),
  };
}
