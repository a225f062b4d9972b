import { Payments } from '../features/payments/Payments';
import { useStore, useUser } from '../store/store';
import { FlyerOverlay } from './flyer/FlyerOverlay';
import { MaintenanceNotice } from './MaintenanceNotice';
import { Pushes } from './Pushes';

// What accompanies a signed-in user over all screens. Another user gets all of it anew.
export function Player() {
  const user = useUser();
  const isTourDue = useStore(state => state.UserInfo.showCoverFlow);
  if (!user || isTourDue) return <Pushes />;
  return (
    <>
      <Pushes key={user._id} userId={user._id} />
      <FlyerOverlay key={`flyer ${user._id}`} userId={user._id} />
      <Payments key={`payments ${user._id}`} userId={user._id} />
      <MaintenanceNotice />
    </>
  );
}
