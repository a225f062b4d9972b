import type { GatewayPayment } from '../../platform/checkout';
import { bookFacility, type BookedSlot, type BookingRequest } from '../../services/bookings';
import { startSession } from '../../services/session';
import { store } from '../../store/store';
import type { Outcome } from './payForOrder';

// Presses "Confirm Booking" in thousands of bad evenings and compares the ledger with what the player was told. The
// services' stand-in runs in this process: Node loads it by itself, past Jest.
const SEED = 20260;
const RUNS = 2000;

const { createRequire } = process.getBuiltinModule('node:module');
const load = createRequire(`${process.cwd()}/sandbox/store.ts`);
const { openStore, closeStore, sql } = load('./store.ts');
const { serversFor } = load('./server.ts');
const { operations } = load('./services/index.ts');
const { buildWorld } = load('./world/world.ts');
const { now, setClock } = load('./clock.ts');
const { takeCells } = load('./courtCells.ts');
const { lapseOrders } = load('./ledger.ts');
const { addFault } = load('./faults.ts');
const { coinBalance, moveCoins } = load('./coins.ts');
const { startSession: sessionOf } = load('./sessions.ts');
const { userWith } = load('./people.ts');
const { clubs, courts } = load('./clubs.ts');
const servers = serversFor(operations);

const rows = <Row>(table: string): Row[] =>
  sql(`SELECT record FROM ${table}`).map(({ record }: { record: string }) => JSON.parse(record));

interface Charge {
  _id: string;
  amount: number;
}

const refunds = () => rows<Charge & { payment: string }>('refunds');
const kept = () =>
  rows<Charge>('payments').filter(({ _id }) => !refunds().some(({ payment }) => payment === _id));
const paidBookings = () => rows<{ status: string }>('bookings').filter(({ status }) => status === 'Paid');

// A number between 0 and 1, the same ones for the same seed.
function dice(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
let roll = dice(SEED);
const happens = (chance: number) => isBadEvening && roll() < chance;
let isBadEvening = true;

// One life of the app, from its start until somebody ends it. What waited then never goes on.
let life = { isOver: false, end: () => {} };
const never = () => new Promise<never>(() => {});
const timers = new Set<NodeJS.Immediate>();

async function ask(method: string, port: 3001 | 3002, url: string, headers = {}, payload?: string) {
  const mine = life;
  if (happens(0.04)) mine.end();
  if (mine.isOver) return never();
  if (happens(0.08)) throw new Error('It never arrived');
  const answer = happens(0.06)
    ? { statusCode: 503, body: '{}' }
    : await servers[port].inject({ method, url, headers, payload });
  if (happens(0.04)) mine.end();
  if (mine.isOver) return never();
  if (happens(0.08)) throw new Error('The answer was lost');
  return answer;
}

jest.mock('../../platform/storage/device', () => {
  const texts = new Map<string, string>();
  const set = (key: string, text: string) => texts.set(key, text);
  return {
    device: { getString: (key: string) => texts.get(key), set, remove: (key: string) => texts.delete(key) },
  };
});
jest.mock('../../platform/push', () => ({ forgetPushToken: () => {} }));
jest.mock('../../platform/network', () => ({ isOnline: async () => true }));
jest.mock('../../platform/checkout', () => ({
  openGatewayCheckout: ({ order_id }: { order_id: string }) => mockSheet(order_id),
}));

// The hold ends, and somebody else is faster.
function loseCourt() {
  waitAWhile();
  takeCells(club._id, cells, { booking: 'theirs', userId: 'somebody', isPaid: true });
}

// The player closes the sheet, or pays, and may see no answer.
async function mockSheet(order: string): Promise<GatewayPayment | 'unpaid' | 'unsure'> {
  if (happens(0.3)) return 'unpaid';
  if (happens(0.1)) loseCourt();
  for (let isAsked = false; ; isAsked = true) {
    if (isAsked && happens(0.5)) return 'unsure';
    const answer = await ask('POST', 3002, `/gateway/orders/${order}/pay`).catch(() => undefined);
    if (answer?.statusCode === 200) return JSON.parse(answer.body);
  }
}

// What a restart leaves is the device's storage; the modules of this folder begin anew.
function startApp() {
  let app!: typeof import('./payForOrder') & typeof import('./paid');
  const outside = [
    '../../platform/storage',
    '../../services/bookings',
    '../../services/payments',
    '../../store/store',
  ];
  const shared = outside.map(path => jest.requireActual(path));
  jest.isolateModules(() => {
    outside.forEach((path, at) => jest.doMock(path, () => shared[at]));
    app = { ...jest.requireActual('./payForOrder'), ...jest.requireActual('./paid') };
  });
  const over = new Promise<undefined>(resolve => {
    const mine = { isOver: false, end: () => {} };
    mine.end = () => {
      mine.isOver = true;
      timers.forEach(clearImmediate);
      timers.clear();
      resolve(undefined);
    };
    life = mine;
  });
  return { ...app, over };
}

const signIn = () => {
  const user = userWith('9000000001');
  startSession({ access_token: sessionOf(user._id), user });
  return user;
};

// Longer than a hold stands.
function waitAWhile() {
  setClock(new Date(now().getTime() + 16 * 60_000));
  lapseOrders();
}

openStore(':memory:');
buildWorld();
const club = clubs.list().find(({ name }: { name: string }) => name === 'Baseline Padel Club');
const court = courts.find({ facility_id: club._id });
const cells = ['18:00', '18:30'].map(startTime => ({ court_id: court._id, date: '2030-05-01', startTime }));

beforeAll(() => {
  global.fetch = (async (address: string, { method, headers, body }: RequestInit) => {
    const { port, pathname, search } = new URL(address);
    const answer = await ask(
      method!,
      Number(port) as 3001,
      pathname + search,
      headers as object,
      body as string,
    );
    const { statusCode: status, body: text } = answer;
    return { ok: status < 300, status, text: async () => text };
  }) as typeof fetch;
  // Waiting takes no time, and ends with the app.
  global.setTimeout = ((work: () => void) => {
    const timer = setImmediate(() => timers.delete(timer) && work());
    timers.add(timer);
    return timer;
  }) as unknown as typeof setTimeout;
  jest.spyOn(console, 'warn').mockImplementation();
});
afterAll(() => {
  life.end();
  closeStore();
});

let app: ReturnType<typeof startApp>;

function purchase(userId: string, withCoins: boolean) {
  const request = {
    facility_id: club._id,
    slot_ids: cells as BookedSlot[],
    payment_type: 'Confirmed',
    quillocoin_paid_type: withCoins ? 'partial' : 'none',
    pay_at_facility: false,
    coupon: false,
    total_amount: withCoins ? 980_00 : 1180_00,
    user_id: userId,
  } as BookingRequest;
  return {
    withCoins,
    kind: 'booking' as const,
    create: () => bookFacility(request),
    details: ({ _id }: { _id: string }) => ({ bookingId: _id, payment: request as never }),
  };
}

// What the player hears has to be true at that moment.
function listen({ is }: Outcome) {
  if (is === 'unpaid') expect(kept()).toEqual([]);
  if (is === 'bought') expect(paidBookings()).toHaveLength(1);
  if (is === 'refunded') expect(refunds().length).toBeGreaterThan(0);
  return is;
}

const soon = () => new Promise(resolve => setImmediate(resolve));

function newEvening() {
  ['orders', 'payments', 'refunds', 'bookings', 'purchases', 'takenCells', 'coins'].forEach(table =>
    sql(`DELETE FROM ${table}`),
  );
  setClock(new Date('2030-04-20T06:00:00Z'));
  const user = signIn();
  moveCoins(user._id, 200_00, 'gift', '');
  return user;
}

async function evening() {
  const user = newEvening();
  const wanted = purchase(user._id, roll() < 0.5);
  const told: Outcome['is'][] = [];

  const finishAll = () => Promise.all(app.paidBy(user._id).map(payment => app.finish(payment)));
  for (let press = 0; press < 4 && !told.includes('bought'); press++) {
    if (happens(0.1)) store.dispatch({ type: 'SESSION_ENDED' });
    if (!store.getState().UserInfo.user) signIn();
    if (happens(0.1)) waitAWhile();

    if (happens(0.1)) addFault({ method: 'POST', path: 'gateway/notice', times: 1 });

    const once = () => app.payForOrder(wanted).then(listen);
    const outcomes = await Promise.race([Promise.all(happens(0.2) ? [once(), once()] : [once()]), app.over]);
    told.push(...(outcomes ?? []));
    if (outcomes) continue;
    app = startApp();
    void finishAll();
  }

  // The network comes back, the player opens the app once more, and every hold has ended.
  isBadEvening = false;
  life.end();
  app = startApp();
  signIn();
  await finishAll();
  for (let tick = 0; tick < 50 && app.paidBy(user._id).length; tick++) await soon();
  waitAWhile();
  isBadEvening = true;

  const isBooked = paidBookings().length === 1;
  expect(kept()).toHaveLength(isBooked ? 1 : 0);
  expect(coinBalance(user._id)).toBe(isBooked && wanted.withCoins ? 0 : 200_00);
  if (told.includes('bought')) expect(kept()).toEqual([expect.objectContaining({ captured: true })]);
  expect(app.paidBy(user._id)).toEqual([]);
  return isBooked;
}

test('whatever goes wrong, a player has the court or the money, and is told so', async () => {
  let booked = 0;
  app = startApp();
  for (let run = 0; run < RUNS; run++) {
    roll = dice(SEED + run);
    try {
      if (await evening()) booked++;
    } catch (error) {
      throw new Error(`Seed ${SEED + run}: ${error instanceof Error ? error.message : error}`);
    }
  }
  expect(booked).toBeGreaterThan(RUNS / 2);
}, 60_000);

test('a record that is refused again and again ends with a word, and the next press confirms it', async () => {
  app = startApp();
  const wanted = purchase(newEvening()._id, false);
  isBadEvening = false;
  addFault({ method: 'POST', path: 'gateway/notice', times: 1 });
  addFault({ method: 'PATCH', path: 'bookings/', status: 400, times: 6 });
  expect(await app.payForOrder(wanted)).toEqual({ is: 'unconfirmed' });
  expect(await app.payForOrder(wanted)).toMatchObject({ is: 'bought' });
  expect(kept()).toHaveLength(1);
});
