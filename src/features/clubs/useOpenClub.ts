import { use } from 'react';

import type { Facility } from '../../services/clubs';
import { BookingContext } from '../../shell/bookingContext';
import { navigateToScreen } from '../../shell/navigate';

// A club's page shows at once what is known of the club here.
export function useOpenClub() {
  const { selectFacility } = use(BookingContext);
  return (club: Facility) => {
    selectFacility(club);
    navigateToScreen('FacilityDetails', { id: club._id, facility: club });
  };
}
