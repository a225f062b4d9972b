import { use } from 'react';

import type { Facility } from '../../services/clubs';
import { BookingContext } from '../../shell/bookingContext';
import { navigateToScreen } from '../../shell/navigate';

// A club's pages show at once what is known of the club here.
export function useOpenClub(page: 'FacilityDetails' | 'CourtSlotBooking' = 'FacilityDetails') {
  const { selectFacility } = use(BookingContext);
  return (club: Facility) => {
    selectFacility(club);
    navigateToScreen(page, { id: club._id, facility: club });
  };
}
