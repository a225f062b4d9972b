import { useEffect } from 'react';
import { AppState } from 'react-native';

import { askToNotify, listenForPushes, pushToken, type Push } from '../platform/push';
import { getChatList, getUserUnreadedChatCount } from '../services/chat';
import {
  addClickCountOfPushNotification,
  addPushNotificationToken,
  getNotificationByUserId,
} from '../services/notifications';
import { tell } from '../shell/ask';
import { destinationOf } from '../shell/destinations';
import { askAgain, keyOf } from '../shell/keys';
import { goTo } from '../shell/navigate';

// Registers this device for the user's pushes, and acts on each that arrives or is opened.
export function Pushes({ userId }: { userId?: string }) {
  useEffect(() => {
    if (userId) register(userId).catch(error => console.warn('error in creating token', error));
    const count = ({ data }: Push) => {
      if (!userId) return;
      if (data.pushnotificationId) {
        addClickCountOfPushNotification({ notificationId: data.pushnotificationId, user_id: userId });
      }
      askAgain(keyOf(getNotificationByUserId));
      refreshChats();
    };
    return listenForPushes({
      arrived: count,
      opened(push) {
        count(push);
        if (userId) goTo(destinationOf({ push: push.data }));
      },
    });
  }, [userId]);

  // Nobody tells the app of a push that came while it was away.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => state === 'active' && refreshChats());
    return () => subscription?.remove();
  }, []);
  return null;
}

const refreshChats = () => [keyOf(getChatList), keyOf(getUserUnreadedChatCount)].forEach(askAgain);

async function register(userId: string) {
  if (!(await askToNotify())) {
    return tell(
      "Quillo can't tell you about bookings and matches. Your phone's settings can allow it.",
      'Permission Denied',
    );
  }
  const token = await pushToken();
  if (token) addPushNotificationToken({ token, userId });
}
