// One place that all windows of a browser save to. When it is full, it takes nothing longer.
const mockDevice = { texts: new Map<string, string>(), isFull: false };
/**
 * One entry for each open window, in the order of opening. The last is the window whose modules
 * are being loaded, which is how the mocks below know whose they are.
 */
const mockWindows: { ears: (() => void)[] }[] = [];

// The factory runs again for each isolated set of modules, so `own` is the window that was pushed
// just before. Jest lifts these calls above the imports and lets a factory use outer variables
// only when their names start with `mock`.
jest.mock('../platform/storage/device', () => {
  // Each window holds on to this very map, so a test may clear it but must not replace it.
  const { texts } = mockDevice;
  const own = mockWindows.at(-1);
  return {
    device: {
      getString: (name: string) => texts.get(name),
      remove: (name: string) => texts.delete(name),
      getAllKeys: () => [...texts.keys()],
      set(name: string, text: string) {
        // Only growth fails: a text no longer than the one it replaces still goes in, and a new
        // name counts as length 0.
        if (mockDevice.isFull && text.length > (texts.get(name) ?? '').length) throw new Error('Full');
        texts.set(name, text);
        // The window that writes is not told itself, just as with a browser's storage events.
        for (const { ears } of mockWindows.filter(other => other !== own)) ears.forEach(hear => hear());
      },
    },
  };
});
jest.mock('../platform/host', () => ({
  hearOtherWindows: (changed: () => void) => mockWindows.at(-1)?.ears.push(changed),
  startOver() {},
  keptInWindow: () => null,
  keepInWindow() {},
}));
jest.mock('../platform/push', () => ({ forgetPushToken() {} }));
jest.mock('../services/live', () => ({ closeLive() {} }));

const user = { _id: 'u1', firstname: 'Asha', lastname: 'Rao', mobileno: 9000000001 };
/**
 * One coordinate is a text and the other a number, so both forms have to survive being saved and
 * read.
 */
const mumbai = { name: 'Mumbai', latitude: '19.07', longitude: 72.87, countryCode: 'IN', stateCode: 'MH' };
const session = { AuthReducer: { accessToken: 'Bearer 1' }, UserInfo: { user, showCoverFlow: false } };

// `deaf`: what the others save is not told in time.
function openWindow({ isDeaf = false } = {}) {
  // Must come before the modules load, because they register their listeners with the last window
  // while loading.
  mockWindows.push({ ears: [] });
  let opened!: ReturnType<typeof modules>;
  // All four come from one isolated set of modules, so within a window they share one store and
  // one `saved`, and between windows they share nothing but the mocked device.
  const modules = () => ({
    ...jest.requireActual<typeof import('./store')>('./store'),
    ...jest.requireActual<typeof import('./drafts')>('./drafts'),
    ...jest.requireActual<typeof import('../services/session')>('../services/session'),
    refunds: jest
      .requireActual<typeof import('./notes')>('./notes')
      .notes<Refund>('refunds', ({ seat }) => seat, likeRefund),
  });
  jest.isolateModules(() => (opened = modules()));
  // Drops the listeners that were registered during loading. The window still finds the others'
  // changes whenever it reads the device itself.
  if (isDeaf) mockWindows.at(-1)!.ears = [];
  return opened;
}

interface Refund {
  userId: string;
  seat: string;
}
/**
 * Anything without a seat, such as `{ place: 4 }`, is unreadable for this release.
 */
const likeRefund = (kept: unknown) => ((kept as Refund | null)?.seat ? (kept as Refund) : undefined);
const owed = (seat: string) => ({ userId: 'u1', seat });
const seats = ({ refunds }: ReturnType<typeof openWindow>) => refunds.of('u1').map(({ seat }) => seat);

/**
 * Goes past the mocked `set`, so no window hears of it and a full device doesn't matter.
 */
const save = (name: string, kept: unknown) => mockDevice.texts.set(name, JSON.stringify(kept));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  mockDevice.texts.clear();
  mockDevice.isFull = false;
  mockWindows.length = 0;
  // Windows open with u1 already signed in; without a user, `draft` would keep its entries off the
  // device.
  save('root', session);
});

// Both windows are open before anything changes, so each one writes while its own state lacks what
// the other has done. Writing whole states instead of single changes would lose the new name or
// the city.
test.each([false, true])('no window undoes what another has saved (unheard: %p)', isDeaf => {
  const [one, other] = [openWindow({ isDeaf }), openWindow({ isDeaf })];
  one.store.dispatch({ type: 'SET_USER_INFO', payload: { ...user, firstname: 'Usha' } });
  other.store.dispatch({ type: 'CHANGE_LOCATION', payload: mumbai });
  one.draft('cup', { name: '' }).put({ name: 'Monsoon Cup' });
  other.draft('application', { bio: '' }).put({ bio: 'Coach' });
  one.refunds.put(owed('seat 1'));
  other.refunds.put(owed('seat 2'));
  one.refunds.forget(owed('seat 1'));

  // The store of a deaf window stays behind until it is told, so in that case only a freshly
  // opened one is checked.
  for (const window of isDeaf ? [openWindow()] : [one, other, openWindow()]) {
    const { UserInfo } = window.store.getState();
    expect(UserInfo).toMatchObject({ user: { firstname: 'Usha' }, userCurrentLocation: mumbai });
    expect(window.draft('cup', { name: '' }).now()).toEqual({ name: 'Monsoon Cup' });
    expect(window.draft('application', { bio: '' }).now()).toEqual({ bio: 'Coach' });
    expect(seats(window)).toEqual(['seat 2']);
  }
});

test('what a full device does not take stays until it is answered, and is saved once there is room', () => {
  const window = openWindow();
  mockDevice.isFull = true;
  window.refunds.put(owed('seat 1'));
  window.refunds.put(owed('seat 2'));
  window.refunds.forget(owed('seat 1'));
  expect(seats(window)).toEqual(['seat 2']);
  // A new window knows just the device, and that has taken nothing so far.
  expect(seats(openWindow())).toEqual([]);

  mockDevice.isFull = false;
  // This put writes the whole list as the window holds it, so seat 2 reaches the device along with
  // seat 3, while seat 1 is already forgotten.
  window.refunds.put(owed('seat 3'));
  expect(seats(openWindow())).toEqual(['seat 2', 'seat 3']);
});

// Each row has a label, the odd fields laid over a sound `UserInfo`, and what must come out.
test.each<[string, object, object]>([
  ['a place', { userCurrentLocation: null }, { userCurrentLocation: { name: 'Bengaluru' } }],
  ['half a place', { userCurrentLocation: { name: 'Goa' } }, { userCurrentLocation: { name: 'Bengaluru' } }],
  ['a list', { privateChats: 'none' }, { privateChats: [] }],
  ['a row', { privateChats: [null, { _id: 'c1', users: [] }] }, { privateChats: [{ _id: 'c1' }] }],
  ['the configuration', { socialConfig: { homeFlags: [null] } }, { socialConfig: { homeFlags: [] } }],
  ['a passing state', { isServerDown: true }, { isServerDown: false }],
  [
    'a name beside a phone number that came as a text',
    { user: { ...user, firstname: 7, mobileno: '9000000001' } },
    { user: { mobileno: '9000000001' } },
  ],
  ['a field of the user', { user: { ...user, firstname: 7 } }, { user: { lastname: 'Rao' } }],
])('%s that does not fit falls back alone', (_, odd, expected) => {
  save('root', { ...session, UserInfo: { ...session.UserInfo, ...odd } });
  const { AuthReducer, UserInfo } = openWindow().store.getState();
  expect(AuthReducer.accessToken).toBe('Bearer 1');
  expect(UserInfo).toMatchObject(expected);
  // `toMatchObject` ignores additional fields, so a 7 that slipped through would otherwise go
  // unnoticed.
  expect(UserInfo.user?.firstname).not.toBe(7);
});

test('a note that this release cannot read stays beside the others', () => {
  save('refunds u1', [{ place: 4 }, owed('seat 1')]);
  const window = openWindow();
  expect(window.refunds.hasUnreadable('u1')).toBe(true);
  window.refunds.forget(owed('seat 1'));
  // `forget` filters out only notes it can read and that are about the same seat.
  expect(mockDevice.texts.get('refunds u1')).toBe(JSON.stringify([{ place: 4 }]));
});

test('what was typed waits for its player, and goes when they log out or somebody else signs in', () => {
  const typed = () => [...mockDevice.texts.keys()].filter(name => /drafts|unsent/.test(name));
  const signIn = (_id: string) => window.startSession({ access_token: _id, user: { ...user, _id } });
  const window = openWindow();
  save('unsent u1', {});
  window.draft('cup', { name: '' }).put({ name: 'Monsoon Cup' });
  window.refunds.put(owed('seat 1'));

  window.endSession('Your session has expired.');
  signIn('u1');
  expect(window.draft('cup', { name: '' }).now()).toEqual({ name: 'Monsoon Cup' });
  // These are the names `drafts u1` and `unsent u1`; the refunds don't match the pattern.
  expect(typed()).toHaveLength(2);

  window.endSession('Your session has expired.');
  signIn('u2');
  // An expired session alone left the entries in place; it is the other user's sign-in that
  // removes them.
  expect(typed()).toEqual([]);
  window.draft('cup', { name: '' }).put({ name: 'Winter Cup' });
  window.endSession();
  expect(typed()).toEqual([]);
  // Refunds outlast both the other user and the logout, since they still wait for an answer.
  expect(seats(window)).toEqual(['seat 1']);
});
