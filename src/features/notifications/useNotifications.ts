import { getNotificationByUserId } from '../../services/notifications';
import { usePagedQuery } from '../../shell/load';
import { useStore, useUser } from '../../store/store';

export function useNotifications() {
  const userId = useUser()?._id ?? '';
  return usePagedQuery(
    ['notifications', userId],
    { load: page => getNotificationByUserId(userId, page), size: 20, idOf: ({ _id }) => _id },
    { when: userId !== '' },
  );
}

// Has anything changed since the player last looked at the list?
export function useHasNews() {
  const { data = [] } = useNotifications();
  const { date } = useStore(state => state.Notifications.newNotification);
  return data.some(({ updatedAt }) => Date.parse(updatedAt) > Date.parse(date));
}
