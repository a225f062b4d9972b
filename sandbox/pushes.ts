/*
 * Records every push and brings it to the devices of its user. `push` writes the record and hands
 * one delivery per device to `deliver`, which calls the open pages or lets it wait; `openPage`
 * picks up what waits for its device. Records are in the store, but `pages` and `waiting` live in
 * memory, both keyed by the device's push token.
 */
import { now } from './clock.ts';
import { keepLog } from './logs.ts';
import { users } from './people.ts';
import { devices } from './sessions.ts';
import { collection, onceDone } from './store.ts';

interface Message {
  title?: string;
  body?: string;
  picture?: string;
  data?: Record<string, unknown>; // `notificationFor` names the kind
}

interface SentPush extends Message {
  _id: string;
  mobile: string;
  clicks: number;
  at: string;
}

const sent = collection<SentPush>('pushes');

keepLog('pushes', () =>
  sent.list().map(({ mobile, title = '', body = '', data = {}, at }) => ({ mobile, title, body, data, at })),
);

interface Delivery {
  userId: string;
  message: string;
  isForStart: boolean;
  /**
   * In real time, unlike `at` of the record, so moving the sandbox's clock does not make a waiting
   * push run out.
   */
  until: number;
}

type Page = (message: string) => void;

const pages = new Map<string, Set<Page>>(); // open pages by their push token
const waiting = new Map<string, Delivery[]>();

const moment = 10_000; // a page that is just starting or reconnecting still gets what came meanwhile

// Goes to every device on which the user is signed in now. `opened` says that they pressed it while the app was away.
export function push(userId: string, message: Message, opened?: 'behind' | 'closed') {
  const mobile = String(users.get(userId)?.mobileno ?? '');
  const { _id } = sent.add({ ...message, mobile, clicks: 0, at: now().toISOString() });
  // Values of `data` travel as text: `matches: 2` becomes "2", while a string stays as it is,
  // without extra quotes.
  const texts = Object.entries({ pushnotificationId: _id, ...message.data }).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  const delivery: Delivery = {
    userId,
    message: JSON.stringify({ ...message, data: Object.fromEntries(texts), opened }),
    isForStart: opened === 'closed',
    until: Date.now() + moment,
  };
  // The devices are looked up inside the callback, so the list is the one that holds when it runs.
  onceDone(() => devices.list({ userId }).forEach(device => deliver(device._id, delivery)));
}

function deliver(token: string, delivery: Delivery) {
  const open = pages.get(token);
  // A push that is to start the app waits even if a page is open, as it stands for a press while
  // the app was closed.
  if (open?.size && !delivery.isForStart) open.forEach(page => page(delivery.message));
  else waiting.set(token, [...stillWaiting(token), delivery]);
}

/**
 * Pushes for a start have no end; the others are dropped once their moment is over.
 */
const stillWaiting = (token: string) =>
  (waiting.get(token) ?? []).filter(({ isForStart, until }) => isForStart || Date.now() < until);

export function openPage(token: string, page: Page, isStart: boolean) {
  const open = pages.get(token) ?? new Set();
  pages.set(token, open.add(page));

  const userId = devices.get(token)?.userId;
  // A device may have changed hands. What waited for the previous user is dropped here, because
  // the list is written anew from `mine`.
  const mine = stillWaiting(token).filter(delivery => delivery.userId === userId);
  // A page that starts takes everything; one that reconnects leaves the pushes for a start where
  // they are.
  const isDue = ({ isForStart }: Delivery) => isStart || !isForStart;
  waiting.set(
    token,
    mine.filter(delivery => !isDue(delivery)),
  );
  // Sent after the list has been rewritten, so that a push given here is no longer waiting for the
  // next page.
  mine.filter(isDue).forEach(({ message }) => page(message));
  // The caller has to run this when the page closes, or `deliver` goes on calling it and nothing
  // is kept waiting. Other pages of the same device stay.
  return () => void open.delete(page);
}

export function countClick(id: string) {
  const push = sent.get(id);
  // An unknown id is passed over without an error.
  if (push) sent.change(id, { clicks: push.clicks + 1 });
}

export const forgetWaitingPushes = () => waiting.clear();
