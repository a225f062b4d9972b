/*
 * Plays purchases against sandbox servers, a ledger and a clock, while seeded dice lose requests
 * and answers and end the app midway. playEvenings runs evening 1000 times for each flow. An
 * evening sets up its world in newEvening, presses up to four times, then restarts the app in good
 * conditions and checks the ledger. The app's fetch and the payment sheet both go through ask,
 * where most of the trouble is made. The current evening lives in module variables such as flow,
 * offer, life, app and roll, so evenings have to run one after another.
 */
import type { GatewayPayment } from '../../../platform/checkout';
import { store } from '../../../store/store';
import { gift, type Begin, type Flow, type Offer } from './flows.testing';
import type { Outcome } from '../payForOrder';
import { records } from '../records';
import { openWorld, resetWorld, rows, sandbox, signIn } from '../sandbox.testing';

// For tests: pays for a purchase in many bad evenings, and compares the ledger with what the player was told. Each family
// of purchases has its own test file, so that they run side by side.
const SEED = 20260;
const RUNS = 1000;

const { readdirSync } = process.getBuiltinModule('node:fs');
const { closeStore } = sandbox('./store.ts');
const { serversFor } = sandbox('./server.ts');
const { operations } = sandbox('./services/index.ts');
const { now, setClock } = sandbox('./clock.ts');
const { lapseOrders } = sandbox('./ledger.ts');
const { addFault, endFaults } = sandbox('./faults.ts');
const { coinBalance } = sandbox('./coins.ts');
const { speakSecond } = sandbox('./secondVoice.ts');
const servers = serversFor(operations);

let flow: Flow;
export let offer: Offer; // what the page shows
/**
 * Set by ask once a server has answered a capture with 200, even if that answer is then lost on
 * its way.
 */
let isCaptureAsked = false;
let earlier = { payments: 0, refunds: 0 }; // in the ledger before the evening began

/**
 * Skipping by count relies on new rows being added at the end of the table.
 */
const refunds = () => rows<{ payment: string }>('refunds').slice(earlier.refunds);
/**
 * The money of this evening that was taken and not given back: payments that no refund names.
 */
export const kept = () =>
  rows<{ _id: string; amount: number; captured: boolean }>('payments')
    .slice(earlier.payments)
    .filter(({ _id }) => !refunds().some(({ payment }) => payment === _id));

// A number between 0 and 1, the same ones for the same seed.
function dice(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    // The unsigned shift and the division give at least 0 and less than 1, so oneOf can't reach
    // past the end of its list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
let roll = dice(SEED);
/**
 * In good conditions this rolls no dice, so setting up an evening neither fails nor uses up
 * numbers of its seed.
 */
const happens = (chance: number) => isBadEvening && roll() < chance;
let isBadEvening = true;
/**
 * An empty list gives undefined, which is why the caller uses ?.() on the result.
 */
const oneOf = <Thing>(things: Thing[]) => things[Math.floor(roll() * things.length)];

const gifts = (userId: string) =>
  rows<{ userId: string; reference: string; amount: number }>('coins')
    .filter(entry => entry.userId === userId && entry.reference === gift)
    .reduce((sum, { amount }) => sum + amount, 0);

// One life of the app, from its start until somebody ends it. What waited then never goes on.
let life = { timers: new Set<NodeJS.Immediate>(), isOver: false, end: () => {} };
/**
 * Code of an ended app that awaits this stays where it is, as if its process had been killed.
 */
const never = () => new Promise<never>(() => {});

async function ask(method: string, port: 3001 | 3002, url: string, headers = {}, payload?: string) {
  // A request belongs to the life it began in. After a restart the variable life is another one,
  // and a request of the dead app would pass for one of the new app.
  const mine = life;
  if (happens(0.04)) mine.end();
  if (mine.isOver) return never();
  if (happens(0.08)) throw new Error('It never arrived');
  // A 503 made here never reaches a server. What goes wrong after inject is harder on the app: the
  // ledger may have changed, and the app doesn't hear of it.
  const answer = happens(0.06)
    ? { statusCode: 503, body: '{}' }
    : await servers[port].inject({ method, url, headers, payload });
  if (url.includes('/capture/') && answer.statusCode === 200) isCaptureAsked = true;
  if (happens(0.04)) mine.end();
  if (mine.isOver) return never();
  if (happens(0.08)) throw new Error('The answer was lost');
  return answer;
}

jest.mock('../../../platform/storage/device', () => {
  const texts = new Map<string, string>();
  const set = (key: string, text: string) => texts.set(key, text);
  return {
    device: {
      getString: (key: string) => texts.get(key),
      set,
      remove: (key: string) => texts.delete(key),
      getAllKeys: () => [...texts.keys()],
    },
  };
});
jest.mock('../../../platform/push', () => ({ forgetPushToken: () => {} }));
jest.mock('../../../platform/network', () => ({ isOnline: async () => true }));
jest.mock('../../../platform/checkout', () => ({
  // Jest lifts this call above the imports, and its factory may name an outer variable only if
  // that begins with mock. mockSheet is read when a sheet opens, not when the factory runs.
  openGatewayCheckout: ({ order_id }: { order_id: string }) => mockSheet(order_id),
}));

export const mockSheet = jest.fn(answerSheet);

// The player closes the sheet, or pays, and may see no answer.
async function answerSheet(order: string): Promise<GatewayPayment | 'unpaid' | 'unsure'> {
  if (happens(0.3)) return 'unpaid';
  if (happens(0.1)) {
    // The hold ends while the sheet is still open, so the payment that follows comes for an order
    // that has lapsed.
    waitAWhile();
    if (flow.timesHad() === 0) flow.lose?.();
  }
  for (let isAsked = false; ; isAsked = true) {
    // The player gives up only after an attempt without a 200, so 'unsure' can also mean a payment
    // that went through and whose answer was lost.
    if (isAsked && happens(0.5)) return 'unsure';
    const answer = await ask('POST', 3002, `/gateway/orders/${order}/pay`).catch(() => undefined);
    if (answer?.statusCode === 200) return JSON.parse(answer.body);
  }
}

/**
 * The path counts from the working directory, so the tests have to be started in the project's
 * root.
 */
const services = readdirSync('src/services').filter(file => !file.includes('.test.'));
const outside = [
  '../../../platform/storage',
  '../../../store/store',
  ...services.map(file => `../../../services/${file}`),
];

// What a restart leaves is the device's storage; the modules of this folder begin anew.
export function startApp() {
  let app!: typeof import('../payForOrder') &
    typeof import('../paid') &
    typeof import('../finish') &
    typeof import('../isPaidHere') &
    typeof import('../resumePayments');
  // One fresh registry loads all five, so they share state with each other, such as the records
  // under way in finish, and none with the app before.
  jest.isolateModules(() => {
    app = {
      ...jest.requireActual('../payForOrder'),
      ...jest.requireActual('../paid'),
      ...jest.requireActual('../finish'),
      ...jest.requireActual('../isPaidHere'),
      ...jest.requireActual('../resumePayments'),
    };
  });
  // The executor runs at once, so life is already the new one when startApp returns.
  const over = new Promise<undefined>(resolve => {
    const timers = new Set<NodeJS.Immediate>();
    const mine = { timers, isOver: false, end: () => {} };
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

const pass = (milliseconds: number) => setClock(new Date(now().getTime() + milliseconds));

// Longer than a hold stands.
function waitAWhile() {
  pass(16 * 60_000);
  lapseOrders();
}

beforeAll(() => {
  openWorld();
  for (const path of outside) {
    const shared = jest.requireActual(path);
    // Every fresh registry gets this same instance, so storage, store and services outlast a
    // restart.
    jest.doMock(path, () => shared);
  }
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
  // Waiting only moves the clock, and ends with the app.
  Date.now = () => now().getTime();
  global.setTimeout = ((work: () => void, wait = 0) => {
    const { timers } = life;
    const timer = setImmediate(() => {
      // clearTimeout only takes the timer out of the set. Its immediate still fires, and stops
      // here.
      if (!timers.delete(timer)) return;
      // A wait of 5000 ms takes one turn of the event loop and puts the clock five seconds ahead.
      pass(wait);
      work();
    });
    timers.add(timer);
    return timer;
  }) as unknown as typeof setTimeout;
  global.clearTimeout = timer => void life.timers.delete(timer as unknown as NodeJS.Immediate);
  jest.spyOn(console, 'warn').mockImplementation();
});
afterAll(() => {
  life.end();
  speakSecond(false);
  closeStore();
});

// What the player hears has to be true at that moment.
function listen({ is }: Outcome) {
  if (is === 'unpaid') expect(kept()).toEqual([]);
  if (is === 'bought') expect(flow.timesHad()).toBe(1);
  if (is === 'refunded') expect(refunds().length).toBeGreaterThan(0);
  return is;
}

const soon = () => new Promise(resolve => setImmediate(resolve));

export async function newEvening(begin: Begin, withCoins: boolean) {
  isBadEvening = false;
  isCaptureAsked = false;
  endFaults();
  speakSecond(false);
  resetWorld();
  const user = signIn();
  flow = await begin(user, withCoins);
  offer = flow.look();
  // Counted after begin, so that payments made while setting up are not taken for this evening's.
  earlier = { payments: rows('payments').length, refunds: rows('refunds').length };
  return user;
}

let app: ReturnType<typeof startApp>;

async function evening(begin: Begin, isSecondVoice: boolean) {
  const user = await newEvening(begin, roll() < 0.5);
  speakSecond(isSecondVoice);
  const coins = coinBalance(user._id);
  const agreed: Offer[] = [];
  isBadEvening = true;
  const told: Outcome['is'][] = [];

  const finishAll = () => Promise.all(app.payments.of(user._id).map(payment => app.finish(payment)));
  for (let press = 0; press < 4 && !told.includes('bought'); press++) {
    if (happens(0.1)) store.dispatch({ type: 'SESSION_ENDED' });
    if (!store.getState().UserInfo.user) signIn();
    if (happens(0.1)) waitAWhile();

    if (happens(0.1)) addFault({ method: 'POST', path: 'gateway/notice', times: 1 });

    offer = flow.look();
    agreed.push(offer);
    // The offer is noted before it changes, so this press has agreed to what the page showed, and
    // the next one looks again.
    if (happens(0.2) && !kept().length && !flow.timesHad()) oneOf(flow.changes ?? [])?.();

    const once = () => app.payForOrder(offer.purchase).then(listen);
    // Presses of an app that has ended may never settle. over then ends the race with undefined,
    // which tells a restart from a list of outcomes.
    const outcomes = await Promise.race([Promise.all(happens(0.2) ? [once(), once()] : [once()]), app.over]);
    told.push(...(outcomes ?? []));
    if (outcomes) continue;
    app = startApp();
    // Not awaited, so the next press can come while the restarted app is still finishing the
    // earlier payment.
    void finishAll();
  }

  // The network comes back, the player opens the app once more, and every hold has ended.
  isBadEvening = false;
  life.end();
  app = startApp();
  signIn();
  await finishAll();
  // finish doesn't wait for the capture, so the payment gets up to 50 turns to leave the device.
  for (let tick = 0; tick < 50 && app.payments.of(user._id).length; tick++) await soon();
  waitAWhile();

  // What was taken is what one of the presses had agreed to, or nothing.
  const times = flow.timesHad();
  expect(times).toBeLessThanOrEqual(1);
  expect(kept().filter(({ captured }) => !captured)).toEqual([]);
  const [paid, ...more] = kept().map(({ amount }) => amount);
  expect(more).toEqual([]);
  // With 500 coins at the start, 200 given back and 400 left at the end, 300 were spent.
  const taken = { cash: paid ?? 0, coins: coins + gifts(user._id) - coinBalance(user._id) };
  // An offer that names no cash accepts whatever was paid; one that names no coins stands for
  // none.
  const sums = agreed.map(({ cash = paid, coins = 0 }) => ({ cash, coins }));
  expect(times ? sums : [{ cash: 0, coins: 0 }]).toContainEqual(taken);
  if (told.includes('bought') && paid) expect(isCaptureAsked).toBe(records[offer.purchase.kind].isCaptured);
  expect(app.payments.of(user._id)).toEqual([]);
  return times;
}

export const playEvenings = (flows: Record<string, Begin>) =>
  test.each(Object.entries(flows))(
    'whatever goes wrong, a player has %s or the money, and is told so',
    async (_, begin) => {
      let bought = 0;
      app = startApp();
      for (let run = 0; run < RUNS; run++) {
        roll = dice(SEED + run);
        try {
          // Odd runs have the second voice, so replaying a failure takes the same run as well as
          // its seed: seed 20277 is run 17.
          bought += await evening(begin, run % 2 === 1);
        } catch (error) {
          throw new Error(`Seed ${SEED + run}: ${error instanceof Error ? error.message : error}`);
        }
      }
      // Evenings that all end without a purchase would pass the checks too, so more than 500 of
      // the 1000 have to end with one.
      expect(bought).toBeGreaterThan(RUNS / 2);
    },
    600_000,
  );
