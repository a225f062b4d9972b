import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

import type { Push, PushData, PushListener } from './records';

export type { Push, PushData } from './records';

const channel = 'default';

Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

// Answers whether pushes can come. On iOS they do in any case, only without being shown.
export async function askToNotify() {
  if (Platform.OS === 'android') {
    await Notifications.setNotificationChannelAsync(channel, {
      name: 'Vantor',
      importance: Notifications.AndroidImportance.HIGH,
      vibrationPattern: [0, 250],
      sound: 'default',
    });
  }
  const { granted } = await Notifications.requestPermissionsAsync();
  return granted || Platform.OS === 'ios';
}

export const pushToken = async () => String((await Notifications.getDevicePushTokenAsync()).data);

export const forgetPushToken = () =>
  Notifications.unregisterForNotificationsAsync().catch(error => console.warn('The push token stays', error));

export function listenForPushes({ arrived, opened }: PushListener) {
  const seen = new Set<string>();
  const openOnce = (response: Notifications.NotificationResponse | null) => {
    const id = response?.notification.request.identifier;
    if (!id || seen.has(id)) return;
    seen.add(id);
    Notifications.clearLastNotificationResponse();
    opened(pushOf(response.notification));
  };
  const subscriptions = [
    Notifications.addNotificationReceivedListener(notification => {
      seen.add(notification.request.identifier); // shown over the app: a press on it leads nowhere
      arrived(pushOf(notification));
    }),
    Notifications.addNotificationResponseReceivedListener(openOnce),
  ];
  openOnce(Notifications.getLastNotificationResponse());
  return () => subscriptions.forEach(subscription => subscription.remove());
}

const pushOf = ({ request }: Notifications.Notification): Push => ({
  title: request.content.title ?? undefined,
  body: request.content.body ?? undefined,
  data: (request.content.data ?? {}) as PushData,
});
