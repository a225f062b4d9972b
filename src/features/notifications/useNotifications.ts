import { getNotificationByUserId } from '../../services/notifications';
import { usePagedQuery } from '../../shell/pages';
import { useStore, useUser } from '../../store/store';

export function useNotifications() {
  const userId = useUser()?._id ?? '';
  return usePagedQuery(getNotificationByUserId, page => [userId, page], {
    idOf: ({ _id }) => _id,
    when: userId !== '',
  });
}

// Has anything changed since the player last looked at the list?
export function useHasNews() {
  const { data = [] } = useNotifications();
  const { date } = useStore(state => state.Notifications.newNotification);
  return data.some(({ updatedAt }) => Date.parse(updatedAt) > Date.parse(date));
}
