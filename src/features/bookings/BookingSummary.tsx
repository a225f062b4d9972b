import { use } from 'react';

import { BookingContext } from '../../shell/bookingContext';
import { Elsewhere } from '../../shell/Elsewhere';
import { navigateToScreen } from '../../shell/navigate';
import { useUser } from '../../store/store';
import { CourtCheckout } from './checkout/CourtCheckout';
import { selectionOf } from './checkout/selection';

// The last step before a court is booked.
export default function BookingSummary() {
  const selection = selectionOf(use(BookingContext));
  const user = useUser();
  if (!selection || !user) return <Elsewhere go={goHome} />;
  return <CourtCheckout selection={selection} user={user} />;
}

const goHome = () => navigateToScreen('home');
