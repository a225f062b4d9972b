import { useEffect } from 'react';

import { Loaded } from '../../shell/Loaded';
import { goBack } from '../../shell/navigate';
import { store } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { useScreenFocus } from '../../ui/layers/navigation';
import { List } from '../../ui/List';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { Spinner } from '../../ui/Spinner';
import { NotificationCard } from './NotificationCard';
import { useNotifications } from './useNotifications';

const empty = <EmptyList message="No Notifications" />;

export default function Notifications() {
  const notices = useNotifications();
  const isInUse = useScreenFocus();

  useEffect(() => {
    if (isInUse) store.dispatch({ type: 'NEW_NOTIFICATION', payload: { date: new Date().toISOString() } });
  }, [isInUse]);

  return (
    <Screen title="Notifications" onBack={goBack} scroll={false}>
      <List
        rows={notices.data ?? []}
        idOf={({ _id }) => _id}
        draw={notice => <NotificationCard notice={notice} refresh={notices.refresh} />}
        onEndReached={notices.more}
        onEndReachedThreshold={0.5}
        onRefresh={notices.refresh}
        ListEmptyComponent={
          <Loaded of={notices} name="Your notifications" outline={<Outlines count={6} />} empty={empty}>
            {() => empty}
          </Loaded>
        }
        ListFooterComponent={notices.isLoadingMore ? <Spinner size={36} /> : null}
      />
    </Screen>
  );
}
