import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

import { KeyValueStorage } from '../storage';
import { isOnScreen } from './onScreen';
import type { Push, PushData, PushListener } from './records';

export type { Push, PushData } from './records';

const channel = 'default'; // app.json names it for what arrives while the app is behind

Notifications.setNotificationHandler({
  async handleNotification(notification) {
    const isNews = !isOnScreen(pushOf(notification));
    const isCopied = isNews && Platform.OS === 'android' && isPush(notification) && !isWhole(notification);
    if (isCopied) showOnChannel(pushOf(notification));
    const isShown = isNews && !isCopied;
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    };
  },
});

// While the app is in front, Android would file a push that names no channel under "Miscellaneous", and one without words
// would be blank. A copy has both, but never the picture.
const isWhole = (notification: Notifications.Notification) => {
  const { title, body } = notification.request.content;
  return title && body && triggerOf(notification)?.remoteMessage?.notification?.channelId === channel;
};

function showOnChannel({ title, body }: Push) {
  if (title === undefined && body === undefined) return;
  Notifications.scheduleNotificationAsync({
    content: { title: title || 'Notification', body: body || 'Notification' },
    trigger: { channelId: channel },
  }).catch(error => console.warn('A push could not be shown', error));
}

// Answers whether pushes can come. On iOS they do in any case, only without being shown.
export async function askToNotify() {
  if (Platform.OS === 'android') {
    // Without `sound` it has the phone's own: any text there is taken for a file's name.
    await Notifications.setNotificationChannelAsync(channel, {
      name: 'Vantor',
      importance: Notifications.AndroidImportance.HIGH,
      enableVibrate: true,
      vibrationPattern: [0, 250],
    });
  }
  const { granted } = await Notifications.requestPermissionsAsync();
  return granted || Platform.OS === 'ios';
}

// Firebase's on Android, Apple's own on iOS.
export const pushToken = async () => String((await Notifications.getDevicePushTokenAsync()).data);

export const forgetPushToken = () =>
  Notifications.unregisterForNotificationsAsync().catch(error => console.warn('The push token stays', error));

const openedBefore = 'openedPushes';

// Android hands the push that once started the app to every later start, until the app is swiped away.
function isFirstOpening(id: string) {
  const ids = (KeyValueStorage.getItem(openedBefore) ?? []) as string[];
  if (ids.includes(id)) return false;
  KeyValueStorage.setItem(openedBefore, [...ids.slice(-99), id]);
  return true;
}

export function listenForPushes({ arrived, opened }: PushListener) {
  const seen = new Set<string>();
  const openOnce = (response: Notifications.NotificationResponse | null) => {
    if (!response || !isPush(response.notification)) return;
    const id = idOf(response.notification);
    if (seen.has(id) || !isFirstOpening(id)) return;
    Notifications.clearLastNotificationResponse();
    opened(pushOf(response.notification));
  };
  const subscriptions = [
    Notifications.addNotificationReceivedListener(notification => {
      if (!isPush(notification)) return;
      seen.add(idOf(notification)); // shown over the app: a press on it leads nowhere
      arrived(pushOf(notification));
    }),
    Notifications.addNotificationResponseReceivedListener(openOnce),
  ];
  openOnce(Notifications.getLastNotificationResponse());
  return () => subscriptions.forEach(subscription => subscription.remove());
}

// On an iPhone, a push that takes the place of another has its identifier.
const idOf = ({ request, date }: Notifications.Notification) => `${request.identifier} ${date}`;

const triggerOf = ({ request }: Notifications.Notification) =>
  request.trigger as Partial<Notifications.PushNotificationTrigger> | null;

// From the services, and not the app's own copy of one.
const isPush = (notification: Notifications.Notification) => triggerOf(notification)?.type === 'push';

// iOS leaves the services' fields in the trigger, Android hands them over as the content's data.
function pushOf(notification: Notifications.Notification): Push {
  const { title, body, data } = notification.request.content;
  return {
    title: title ?? undefined,
    body: body ?? undefined,
    data: { ...triggerOf(notification)?.payload, ...data } as PushData,
  };
}
