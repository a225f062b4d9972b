import { useEffect, useState } from 'react';

import { LoadedList } from '../../shell/LoadedList';
import { goBack } from '../../shell/navigate';
import { store } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { useScreenFocus } from '../../ui/layers/navigation';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { NotificationCard } from './NotificationCard';
import { useNotifications } from './useNotifications';

export default function Notifications() {
  const notices = useNotifications();
  const [locks, setLocks] = useState<Record<string, boolean>>({}); // here, because a card out of sight is gone
  const isInUse = useScreenFocus();

  useEffect(() => {
    if (isInUse) store.dispatch({ type: 'NEW_NOTIFICATION', payload: { date: new Date().toISOString() } });
  }, [isInUse]);

  return (
    <Screen title="Notifications" onBack={goBack} scroll={false}>
      <LoadedList
        of={notices}
        name="Your notifications"
        idOf={({ _id }) => _id}
        draw={notice => (
          <NotificationCard
            notice={notice}
            refresh={notices.refresh}
            isLocked={locks[notice._id] ?? false}
            onLock={isLocked => setLocks(all => ({ ...all, [notice._id]: isLocked }))}
          />
        )}
        outline={<Outlines count={6} />}
        empty={<EmptyList message="No Notifications" />}
      />
    </Screen>
  );
}
