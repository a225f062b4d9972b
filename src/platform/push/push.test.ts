import { Platform } from 'react-native';

// Only the native side is played here, with records as its Swift and Java write them: the package's own code reads them.
const mockListeners = new Map<string, (event: object) => unknown>();
const mockPhone = {
  addListener(name: string, listener: (event: object) => unknown) {
    mockListeners.set(name, listener);
    return { remove() {} };
  },
  emit() {},
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  handleNotificationAsync: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
};

jest.mock('expo-modules-core', () => ({
  ...jest.requireActual('expo-modules-core'),
  Platform: { OS: 'android', select: ({ android }: { android?: unknown }) => android },
}));
jest.mock('expo-notifications/build/DevicePushTokenAutoRegistration.fx', () => ({}));
jest.mock('expo-notifications/build/NotificationsEmitterModule', () => mockPhone);
jest.mock('expo-notifications/build/NotificationsHandlerModule', () => mockPhone);
jest.mock('expo-notifications/build/NotificationScheduler', () => mockPhone);
jest.mock('../storage/device', () => {
  const texts = new Map<string, string>();
  return { device: { getString: texts.get.bind(texts), set: texts.set.bind(texts) } };
});

const { listenForPushes } = jest.requireActual<typeof import('.')>('.'); // once the phone above stands

const data = { notificationFor: 'MATCH_DETAILS', matchId: 'm1' };
const words = { title: 'Padel at seven', body: 'Asha has joined' };
const notified = (content: object, trigger: object, identifier = 'p1') => ({
  request: { identifier, content: { ...words, ...content }, trigger },
});
const onIos = notified({ data: null }, { type: 'push', payload: { aps: { alert: words }, ...data } }, 'i1');
const sentTo = (channelId: string | null) => ({
  type: 'push',
  remoteMessage: { notification: { channelId } },
});
const onAndroid = notified({ data }, sentTo(null));

const listener = { arrived: jest.fn(), opened: jest.fn() };
const tell = (name: string, event: object) => mockListeners.get(name)?.(event);

beforeEach(() => {
  jest.restoreAllMocks();
  jest.resetAllMocks();
});

test.each([
  ['an iPhone', onIos],
  ['Android', onAndroid],
])('a push that starts the app on %s is opened once, with its fields', (_, notification) => {
  mockPhone.getLastNotificationResponse.mockReturnValue({ notification });
  listenForPushes(listener);
  tell('onDidReceiveNotificationResponse', { notification });
  listenForPushes(listener); // the next start
  expect(listener.opened.mock.calls).toMatchObject([[{ ...words, data }]]);
});

test("in front, Android shows a push once, on the app's channel, and it counts once", async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  listenForPushes(listener);
  const copy = notified({}, { type: 'channel', channelId: 'default' }, 'copy');
  for (const notification of [onAndroid, copy]) {
    tell('onDidReceiveNotification', notification);
    await tell('onHandleNotification', { id: notification.request.identifier, notification });
    tell('onDidReceiveNotificationResponse', { notification });
  }
  expect(mockPhone.scheduleNotificationAsync.mock.calls).toMatchObject([
    [expect.anything(), words, { channelId: 'default' }],
  ]);
  expect(mockPhone.handleNotificationAsync.mock.calls).toMatchObject([
    ['p1', { shouldShowBanner: false }],
    ['copy', { shouldShowBanner: true }],
  ]);
  expect(listener.arrived).toHaveBeenCalledTimes(1);
  expect(listener.opened).not.toHaveBeenCalled();
});

test.each([
  ['is shown itself, with its picture', {}, true],
  ['but has no words is copied', { body: '' }, false],
])("in front, a push that names the app's channel %s", async (_, content, isItself) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  listenForPushes(listener);
  const notification = notified({ data, ...content }, sentTo('default'));
  tell('onDidReceiveNotification', notification);
  await tell('onHandleNotification', { id: 'p1', notification });
  tell('onDidReceiveNotificationResponse', { notification });
  expect(mockPhone.scheduleNotificationAsync).toHaveBeenCalledTimes(isItself ? 0 : 1);
  expect(mockPhone.handleNotificationAsync.mock.calls).toMatchObject([
    ['p1', { shouldShowBanner: isItself, shouldPlaySound: isItself }],
  ]);
  expect(listener.opened).not.toHaveBeenCalled();
});
