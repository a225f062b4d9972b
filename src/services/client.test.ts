/*
 * Checks how the shared request path turns answers and failures into results, and what these do to
 * the session and to the mark that the services are down. The tests call ordinary service
 * functions and fake what lies beneath: `fetch`, the form upload, the network check and the clock.
 * The store is the real one and is shared, so `beforeEach` ends the session, clears the mark and
 * gives `fetch` a plain success again. A test then swaps in the failure it needs.
 */
import { sendForm } from '../platform/forms';
import { isOnline } from '../platform/network';
import { store } from '../store/store';
import { saveProfile, uploadPicture, type User } from './accounts';
import { getBookings } from './bookings';
import { getFacilityById } from './clubs';
import { getCOnfigData } from './configuration';
import { getAllPackageByFilter } from './plans';
import { followUser, getFeedPost } from './profiles';
import { startSession } from './session';

// Jest lifts these calls above the imports, so the services load with the fakes already in place.
jest.mock('../platform/crashReports');
jest.mock('../platform/forms');
jest.mock('../platform/network', () => ({ isOnline: jest.fn() }));
jest.mock('../platform/push', () => ({ forgetPushToken: jest.fn() }));
jest.mock('../platform/storage', () => ({
  storage: { read: jest.fn(), write: jest.fn(), remove: jest.fn(), names: () => [] },
}));

// Both the time limit of a request and `Date.now()` follow this clock, which moves when a test
// moves it.
jest.useFakeTimers();

const fetching = jest.spyOn(globalThis, 'fetch');
/**
 * Builds a new Response at every call: a body can be read once, and some tests ask several times.
 */
const answers = (status: number, body: object) => async () => new Response(JSON.stringify(body), { status });
const expired = answers(401, { code: 'AUTH_TOKEN_EXPIRED', message: 'Please sign in again.' });

const signIn = (access_token: string) => startSession({ access_token, user: { _id: 'u1' } as User });
const token = () => store.getState().AuthReducer.accessToken;
const isDown = () => store.getState().UserInfo.isServerDown;
/**
 * `Headers` finds a name whatever its case, and gives null when no token was sent.
 */
const sentToken = () => new Headers(fetching.mock.lastCall?.[1]?.headers).get('authorization');

beforeEach(() => {
  jest.mocked(isOnline).mockResolvedValue(true);
  store.dispatch({ type: 'SESSION_ENDED' });
  store.dispatch({ type: 'SERVER_UP' });
  fetching.mockImplementation(answers(200, {}));
});

test('a request carries the token of the moment, or the one that its service asks for', async () => {
  await getBookings();
  expect(sentToken()).toBeNull();
  signIn('first');
  await getBookings();
  expect(sentToken()).toBe('Bearer first');
  await getCOnfigData();
  expect(sentToken()).toBe('Bearer sandbox-profile-token');
});

test('only a refusal of the present token ends the session', async () => {
  signIn('first');
  // The code alone ends nothing: with status 200 the answer is not a refusal.
  fetching.mockImplementation(answers(200, { code: 'AUTH_TOKEN_EXPIRED' }));
  await getBookings();
  fetching.mockImplementation(expired);
  // This 401 refuses the service's own token, not the user's, so the session stays.
  await getCOnfigData();
  // Not awaited yet: it leaves with the first token, and its 401 is handled when the second is
  // already in the store.
  const late = getBookings();
  signIn('second');
  await late;
  expect(token()).toBe('Bearer second');

  expect(await getBookings()).toMatchObject({ ok: false, message: 'Please sign in again.' });
  expect(token()).toBe('');
});

test('services that do not answer are marked down until one of them does', async () => {
  // The listener runs at each dispatch, so `[true, false]` at the end proves that three failures
  // together marked the services down once, and that one answer cleared it.
  const told: boolean[] = [];
  const stop = store.subscribe(() => told.push(isDown()));
  fetching.mockRejectedValue(new TypeError('Failed to fetch'));
  // The configuration service has no say in the mark: its failure doesn't set it, and its success
  // further down doesn't clear it.
  await getCOnfigData();
  expect(isDown()).toBe(false);
  const failures = await Promise.all([getBookings(), getBookings(), saveProfile('u1', {} as User)]);
  expect(failures.map(failure => !failure.ok && failure.code)).toEqual([
    'NETWORK_UNAVAILABLE',
    'NETWORK_UNAVAILABLE',
    'OUTCOME_UNKNOWN',
  ]);
  fetching.mockImplementation(answers(200, { data: {} }));
  await getCOnfigData();
  expect(isDown()).toBe(true);
  await getBookings();
  stop();
  expect(told).toEqual([true, false]);
});

// For a form the kind of error decides: a TypeError is a line that broke, so the upload may have
// arrived; another error means that a file could not be read and nothing left.
test.each([
  ['a broken line', new TypeError('The line broke'), 'OUTCOME_UNKNOWN', true],
  ['a file that is gone', new Error('The file could not be read'), 'NOT_SENT', false],
])('only silence marks the services down: %s', async (_, error, code, marksDown) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.mocked(sendForm).mockRejectedValue(error);
  expect(await uploadPicture(new File([], 'image.jpg'))).toMatchObject({ ok: false, code });
  expect(isDown()).toBe(marksDown);
});

const read = getBookings;
const readByPost = () => getAllPackageByFilter('f1');
const write = () => followUser('u2');
const lost = { ok: false, code: 'NETWORK_UNAVAILABLE' };

// A success that starts like JSON but doesn't parse counts as a broken line, hence the mark. Text
// that is no record fails a read without the mark, while a write is content with its status. A
// refusal keeps its status even when its text is cut off.
test.each([
  ['a read that breaks off', read, 200, '{"data":{"upcoming_boo', lost, true],
  ['a write that breaks off', write, 200, '{"data":{"_id":"u', { ok: false, code: 'OUTCOME_UNKNOWN' }, true],
  ['a refusal that breaks off', write, 409, '{"message":"Some', { ok: false, status: 409 }, false],
  ['another page', read, 200, '<html>Sign in to this Wi-Fi</html>', lost, false],
  ['nothing to a read by POST', readByPost, 200, '', lost, false],
  ['a word to a read by POST', readByPost, 200, '"OK"', lost, false],
  ['a word to a write', write, 200, 'OK', { ok: true }, false],
  ['nothing to a write', write, 200, '', { ok: true }, false],
])('an answer that is no whole record: %s', async (_, ask, status, text, answer, marksDown) => {
  fetching.mockImplementation(async () => new Response(text, { status }));
  expect(await ask()).toMatchObject(answer);
  expect(isDown()).toBe(marksDown);
});

test('a request that the app cannot put together does not mark the services down', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // `JSON.stringify` throws on a BigInt before `fetch` is called. That is a TypeError too, but
  // with no request under way it counts as not sent.
  const user = { firstname: 1n } as never; // no JSON holds that
  expect(await saveProfile('u1', user)).toMatchObject({ ok: false, code: 'NOT_SENT' });
  expect(isDown()).toBe(false);
});

test('a read that the phone has slept through is asked once more', async () => {
  const told: boolean[] = [];
  const stop = store.subscribe(() => told.push(isDown()));
  fetching.mockImplementationOnce(async () => {
    // Moves the clock without firing the 30 second timer. 120 seconds is past the 35 that count as
    // sleep, so the read is sent again and gets the answer from `beforeEach`.
    jest.setSystemTime(Date.now() + 120_000);
    throw new TypeError('The network connection was lost.');
  });
  expect(await getBookings()).toMatchObject({ ok: true });
  stop();
  expect(told).toEqual([]);
});

test('without a network it is not the services that are down', async () => {
  jest.mocked(isOnline).mockResolvedValue(false);
  fetching.mockRejectedValue(new TypeError('Failed to fetch'));
  expect(await getBookings()).toMatchObject({ message: 'Internet connection is unavailable.' });
  expect(isDown()).toBe(false);
});

// The network is checked twice, before sending and after the failure. A write is known not to have
// left when both checks say offline; any other pair leaves the outcome open.
test.each([
  ['that never left', false, false, 'NETWORK_UNAVAILABLE'],
  ['whose connection went while it waited', true, false, 'OUTCOME_UNKNOWN'],
  ['whose connection came while it waited', false, true, 'OUTCOME_UNKNOWN'],
])('a write %s', async (_, before, after, code) => {
  jest.mocked(isOnline).mockResolvedValue(before);
  fetching.mockImplementation(async () => {
    jest.mocked(isOnline).mockResolvedValue(after);
    throw new TypeError('Failed to fetch');
  });
  expect(await saveProfile('u1', {} as User)).toMatchObject({ code });
});

test('a silent service is given up after 30 seconds', async () => {
  fetching.mockImplementation(
    (_, { signal } = {}) => new Promise((_, fail) => signal?.addEventListener('abort', () => fail())),
  );
  const saving = saveProfile('u1', {} as User);
  await jest.advanceTimersByTimeAsync(29_900);
  expect(isDown()).toBe(false);
  await jest.advanceTimersByTimeAsync(100);
  expect(await saving).toMatchObject({ ok: false, code: 'OUTCOME_UNKNOWN' });
});

test('a request that its user has left may have been carried out, and says nothing about the services', async () => {
  fetching.mockImplementation(
    (_, { signal } = {}) => new Promise((_, fail) => signal?.addEventListener('abort', () => fail())),
  );
  const patience = new AbortController();
  // The caller's own signal ends this one, long before the time limit, so it isn't taken for
  // silence.
  const asking = getFeedPost('u1', 0, patience.signal);
  patience.abort();
  expect(await asking).toMatchObject({ ok: false, code: 'OUTCOME_UNKNOWN' });
  expect(isDown()).toBe(false);
});

test('a field that is null is missing, but a place in a list stays', async () => {
  const booking = { id: 'b1', court: null, facility: { name: null }, players: [null, { name: null }] };
  fetching.mockImplementation(answers(200, { code: 'SUCCESS', data: { upcoming_booings: [booking] } }));
  // `toStrictEqual` also fails on a key that is there but undefined, so `court` has to be gone
  // altogether.
  expect(await getBookings()).toStrictEqual({
    ok: true,
    status: 200,
    data: [{ id: 'b1', facility: {}, players: [null, {}] }],
  });
});

// In a URL these segments mean the level above and the present one, so the request would reach
// another route.
test.each(['..', '.'])('the id "%s" is not asked for', async id => {
  expect(await getFacilityById(id)).toMatchObject({ ok: false, message: 'Something went wrong' });
  expect(fetching).not.toHaveBeenCalled();
  expect(isDown()).toBe(false);
});
