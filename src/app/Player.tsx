import { useEffect } from 'react';

import { Payments } from '../features/payments/Payments';
import { useStore, useUser } from '../store/store';
import { Guard } from '../ui/Guard';
import { FlyerOverlay } from './flyer/FlyerOverlay';
import { MaintenanceNotice } from './MaintenanceNotice';
import { Pushes } from './Pushes';
import { goOn } from './waiting';

// What accompanies a signed-in user over all screens. Another user gets all of it anew.
export function Player() {
  const user = useUser();
  const isTourDue = useStore(state => state.UserInfo.showCoverFlow);
  const userId = user?._id;
  useEffect(() => {
    if (userId) goOn(userId);
  }, [userId]);
  if (!user || isTourDue) return <Pushes />;
  return (
    <>
      <Pushes key={user._id} userId={user._id} />
      <Guard key={`flyer ${user._id}`}>
        <FlyerOverlay userId={user._id} />
      </Guard>
      <Payments key={`payments ${user._id}`} />
      <MaintenanceNotice />
    </>
  );
}
