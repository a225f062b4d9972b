import { useEffect } from 'react';

import { askToNotify, listenForPushes, pushToken, type Push } from '../platform/push';
import { addClickCountOfPushNotification, addPushNotificationToken } from '../services/notifications';
import { tell } from '../shell/ask';
import { destinationOf } from '../shell/destinations';
import { askAgain } from '../shell/keys';
import { goTo } from '../shell/navigate';
import { navigation } from '../ui/layers/navigation';
import { chats, notices } from './news';

// Registers this device for the user's pushes, and acts on each that arrives or is opened.
export function Pushes({ userId }: { userId?: string }) {
  useEffect(() => {
    if (userId) register(userId).catch(error => console.warn('error in creating token', error));
    const count = ({ data }: Push) => {
      if (!userId) return;
      if (data.pushnotificationId) {
        addClickCountOfPushNotification({ notificationId: data.pushnotificationId, user_id: userId });
      }
      chats.forEach(askAgain);
      // While they are read, the notices keep their places: new ones come with the next look.
      if (navigation.getCurrentRoute()?.name !== 'Notifications') askAgain(notices);
    };
    return listenForPushes({
      arrived: count,
      opened(push) {
        count(push);
        if (userId) goTo(destinationOf({ push: push.data }));
      },
    });
  }, [userId]);
  return null;
}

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
