import { placeOf } from '../../rules/slots';
import { Elsewhere } from '../../shell/Elsewhere';
import { navigateToScreen } from '../../shell/navigate';
import { useUser } from '../../store/store';
import type { Selection } from '../slots';
import { CourtCheckout } from './checkout/CourtCheckout';

// The last step before a court is booked.
export default function BookingSummary({ selection }: { selection?: Selection }) {
  const user = useUser();
  if (!selection || !user) return <Elsewhere go={goHome} />;
  return <CourtCheckout key={placeOf(selection.cells)} selection={selection} user={user} />;
}

const goHome = () => navigateToScreen('home');
