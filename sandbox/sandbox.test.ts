/*
 * Starts the whole sandbox and talks to it over real HTTP: the app's service on port 3001,
 * payments on 3002, profiles on 8000 and the sandbox's controls on 3100. It runs in the same
 * process, so some tests also call its modules directly to read or prepare what no answer shows.
 * All tests share this one sandbox, and the reset before each keeps them apart. `steer` changes
 * how it behaves, and `logOf` reads what it has noted.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { User } from '../src/services/accounts.ts';
import { onPurchase, openOrder, recordPayment, type Proof } from './ledger.ts';
import { startSandbox } from './main.ts';
import { ownAddress } from '../scripts/ownAddress.mjs';
import { userWith } from './people.ts';
import { secondVoice, spoken } from './secondVoice.ts';
import { operations } from './services/index.ts';

const host = ownAddress('127.0.0.23');
const main = (path: string) => `http://${host}:3001/vantor/api/${path}`;
const payment = (path: string) => `http://${host}:3002/${path}`;
const control = (path: string) => `http://${host}:3100/${path}`;

interface Answer<Data> {
  status: number;
  code: string;
  data: Data;
}

/**
 * Without a method, a body decides between GET and POST. The HTTP status is put in last, so it
 * wins over a `status` in the body.
 */
async function ask<Data>(address: string, { method = '', token = '', body = undefined as unknown } = {}) {
  const response = await fetch(address, {
    method: method || (body === undefined ? 'GET' : 'POST'),
    headers: {
      authorization: token && `Bearer ${token}`,
      ...(body !== undefined && { 'content-type': 'application/json' }),
    },
    body: JSON.stringify(body),
  });
  return { ...(JSON.parse(await response.text()) as Answer<Data>), status: response.status };
}

/**
 * Fails at once if a control call is refused, or a test would go on with a fault or clock that was
 * not set.
 */
async function steer(call: string, body: object) {
  assert.equal((await ask(control(call), { body })).status, 200);
}

const logOf = async (name: string) =>
  (await (await fetch(control(`log/${name}`))).json()) as Record<string, unknown>[];

interface Session {
  access_token: string;
  user: User;
}

const askForCode = (login_id: string) => ask(main('auth/getotp'), { body: { login_id } });

/**
 * The answer has two forms: a session for a known number, or the text "New User" for one that has
 * no account yet.
 */
const logIn = (login_id: string, otp = '123456', country_code = '+91') =>
  ask<Session | 'New User'>(main('auth/new-login'), { body: { login_id, otp, country_code } });

/**
 * The code has to be asked for before it is accepted. Only for numbers with an account, since the
 * result is read as a session.
 */
async function signIn(mobile: string) {
  await askForCode(mobile);
  const { access_token, user } = (await logIn(mobile)).data as Session;
  return { token: access_token, id: user._id };
}

let stop: () => Promise<void>;
before(async () => {
  stop = await startSandbox({ host, data: ':memory:' });
});
after(() => stop());
// Also empties the logs, which is why the tests can compare whole lists from them.
beforeEach(() => steer('reset', {}));

test('a purchase is charged once, whatever is repeated, and what can not be handed over is refunded', async () => {
  // Notes each call from the ledger in order, so a callback that runs twice would show.
  const ended: string[] = [];
  // A kind of purchase made for this test, to watch the ledger without any real goods behind it.
  onPurchase('racket', {
    // `push` returns the new length, which is above 0, so the first half only takes the note. The
    // answer is the second half: false, for "sold out" alone, says it can not be handed over.
    paid: ({ purchase }) => ended.push(`${purchase} paid`) > 0 && purchase !== 'sold out',
    lapsed: ({ purchase }) => ended.push(`${purchase} lapsed`),
  });
  const { token } = await signIn('9000000001');
  const other = await signIn('9000000002');
  const rohan = userWith('9000000001')!;
  const order = (purchase: string) => openOrder(rohan, 'racket', purchase, 59_000)._id;
  const pay = async (id: string) =>
    (await ask(payment(`gateway/orders/${id}/pay`), { body: {} })) as unknown as Proof;

  const id = order('blue');
  // The same purchase at the same price gets its open order back, not a second one.
  assert.equal(order('blue'), id);
  // Three payments at the same time must end as one: each gets the same proof, and `paid` runs
  // once.
  const [first, ...again] = await Promise.all([pay(id), pay(id), pay(id)]);
  again.forEach(proof => assert.deepEqual(proof, first));
  assert.deepEqual(ended, ['blue paid']);

  const capture = (amount: number, by = token) =>
    ask(payment(`vantor/api/payment/capture/${first.razorpay_payment_id}`), { token: by, body: { amount } });
  // Twice the price is refused, and somebody else's payment looks as if it did not exist. The
  // right capture can be repeated.
  assert.equal((await capture(118_000)).status, 400);
  assert.equal((await capture(59_000, other.token)).status, 404);
  assert.equal((await capture(59_000)).status, 200);
  assert.equal((await capture(59_000)).status, 200);

  // With the notice lost, the payment is made but the shop has not heard of it, so `ended` does
  // not grow until the proof is handed in.
  await steer('faults', { path: 'gateway/notice' });
  const unheard = await pay(order('red'));
  assert.deepEqual(ended, ['blue paid']);
  // A signature belongs to one payment, so that of "blue" does not fit "red".
  assert.throws(() => recordPayment(rohan, { ...unheard, razorpay_signature: first.razorpay_signature }));
  // The first call hands over the purchase; the second finds it paid and changes nothing. The list
  // below holds "red paid" once.
  assert.equal(recordPayment(rohan, unheard).state, 'paid');
  assert.equal(recordPayment(rohan, unheard).state, 'paid');

  // The same purchase is ordered at 10,000 and then at 59,000. The new price replaces the first
  // order, so paying the cheaper one buys nothing and is refunded.
  const cheaper = openOrder(rohan, 'racket', 'green', 10_000)._id;
  order('green');
  // The entries are awaited one after the other, which fixes their order in the payment and refund
  // logs below.
  const [soldOut, replaced] = [await pay(order('sold out')), await pay(cheaper)];
  order('forgotten');
  // Fifteen minutes on, the orders left unpaid have run out: the dearer "green" and "forgotten".
  // The answer to the request that follows does not matter, only what has lapsed by then.
  await steer('clock', { now: new Date(Date.now() + 15 * 60_000) });
  await ask(main('open/ratings'));
  // "sold out" was offered once and refused, and does not lapse on top of that.
  assert.deepEqual(ended, ['blue paid', 'red paid', 'sold out paid', 'green lapsed', 'forgotten lapsed']);

  const payments = (await logOf('payments')).map(({ payment_id, amount, captured }) => ({
    payment_id,
    amount,
    captured,
  }));
  // Those handed over are captured, "red" too, although nobody called capture for it. The two that
  // were refunded are not.
  assert.deepEqual(payments, [
    { payment_id: first.razorpay_payment_id, amount: 59_000, captured: true },
    { payment_id: unheard.razorpay_payment_id, amount: 59_000, captured: true },
    { payment_id: soldOut.razorpay_payment_id, amount: 59_000, captured: false },
    { payment_id: replaced.razorpay_payment_id, amount: 10_000, captured: false },
  ]);
  assert.deepEqual(
    (await logOf('refunds')).map(({ payment_id, amount }) => [payment_id, amount]),
    [
      [soldOut.razorpay_payment_id, 59_000],
      [replaced.razorpay_payment_id, 10_000],
    ],
  );
});

test('one account comes out of a number, however often it is registered and however it is written', async () => {
  const friend = await signIn('9000000002');
  const profile = { body: { userId: friend.id }, token: friend.token };
  const { message } = (await ask(`http://${host}:8000/profile`, profile)) as unknown as {
    message: { referralCode: string };
  };
  // Claims more than it may: the role "Admin" and a verified number, neither of which the sandbox
  // may believe. The number is sent without quotes here, while the login calls send text.
  const registration = {
    mobileno: 9811122233,
    country_code: '+91',
    firstname: 'Tara',
    lastname: 'Bose',
    email: 'tara@sports.club.example',
    gender: 'Female',
    pincode: 700001,
    roles: ['Admin'],
    is_otp_verified: true,
    referral_code: message.referralCode,
  };
  const register = () => ask<Session>(main('auth/new-register'), { body: registration });

  // No code has been asked for yet, so `is_otp_verified` in the request is worth nothing.
  assert.equal((await register()).status, 400);
  await askForCode('9811122233');
  assert.equal((await logIn('9811122233', '654321')).code, 'INVALID_OTP');
  // Asking for a code and getting it wrong does not verify the number either. The right one in the
  // next line does, and opens the way to register.
  assert.equal((await register()).status, 400);
  assert.equal((await logIn('9811122233')).data, 'New User');

  // Three at once make one account: each answer is a 201 with the same id.
  const answers = await Promise.all([register(), register(), register()]);
  const [{ data }] = answers;
  assert.deepEqual(
    answers.map(({ status, data }) => [status, data.user._id]),
    Array(3).fill([201, data.user._id]),
  );
  assert.deepEqual(data.user.roles, ['Padelist']);
  assert.equal(data.user.skill_level_new?.length, 3);

  // The same number with another email is not a repeat, so it gets 409 where the identical request
  // got the account.
  const thief = { ...registration, email: 'thief@example.com' };
  assert.equal((await ask(main('auth/new-register'), { body: thief })).status, 409);

  // With the country code in front it is still the same number and leads to the same account.
  await askForCode('+919811122233');
  const back = (await logIn('+919811122233')).data as Session;
  assert.equal(back.user._id, data.user._id);

  const coins = await ask(`http://${host}:8000/profile/profiles-internal`, {
    token: 'sandbox-profile-token',
    body: { userIds: [friend.id] },
  });
  // The friend is rewarded once, with 50 coins, though the referral code was sent three times with
  // success.
  assert.partialDeepStrictEqual(coins, { message: { data: { profiles: [{ quillocoins: 50 }] } } });
});

test('rights come from the token, never from what is sent', async () => {
  const [rohan, ananya, stranger] = [
    await signIn('9000000001'),
    await signIn('9000000002'),
    await signIn('9000000005'),
  ];
  // Rohan's token with Ananya's id in the path: the path must not decide whose profile is saved.
  const change = { firstname: 'Somebody', lastname: 'Else' };
  assert.equal(
    (await ask(main(`auth/save-profile/${ananya.id}`), { token: rohan.token, body: change })).status,
    403,
  );

  const chats = await ask<{ _id: string }[]>(main(`chat/chat-list/${rohan.id}`), { token: rohan.token });
  const chat = chats.data[0]?._id;
  // Names Ananya as the sender, whoever's token goes with it.
  const message = { chat, sender: ananya.id, content: 'Hello' };
  const send = (token: string) =>
    ask<{ sender: string }>(main('chat/send-message'), { token, body: message });
  // The stranger is not in this chat and is refused. Rohan is, and his message is kept under his
  // own id, not the one sent.
  assert.equal((await send(stranger.token)).status, 403);
  assert.equal((await send(rohan.token)).data.sender, rohan.id);

  await steer('expire', { mobile: '9000000001' });
  // The very request that has just worked now fails, so only the expired token can be the reason.
  assert.partialDeepStrictEqual(await send(rohan.token), { status: 401, code: 'AUTH_TOKEN_EXPIRED' });
});

test('faults refuse, delay or lose an answer, as often as asked', async () => {
  const { token, id } = await signIn('9000000001');
  const rename = (firstname: string) =>
    ask(main(`auth/save-profile/${id}`), { token, body: { firstname, lastname: 'Mehta' } });
  // Read from the store directly, since a lost answer can not tell whether the change was made.
  const nameNow = () => userWith('9000000001')?.firstname;
  const path = 'auth/save-profile';

  // Both refusals are used up by the next two calls. The name stays, so a refused request does
  // none of its work.
  await steer('faults', { method: 'POST', path, status: 503, body: { message: 'Closed' }, times: 2 });
  assert.partialDeepStrictEqual(await rename('Refused'), { status: 503, message: 'Closed' });
  assert.equal((await rename('Refused')).status, 503);
  assert.equal(nameNow(), 'Rohan');

  // The work is done and then the connection fails, so the client sees an error although the new
  // name is stored. Without `times` it strikes once: the next call is answered.
  await steer('faults', { path, loseAnswer: true });
  await assert.rejects(rename('Unheard'));
  assert.equal(nameNow(), 'Unheard');

  await steer('faults', { path, delayMs: 150 });
  const start = performance.now();
  assert.equal((await rename('Late')).status, 200);
  // Only the least delay is checked, as a slow machine may take longer.
  assert.ok(performance.now() - start >= 150);

  await steer('faults', { path, times: 9 });
  // Nine faults are still waiting; clearing them lets the next call through.
  await ask(control('faults'), { method: 'DELETE' });
  assert.equal((await rename('Fine')).status, 200);
  // Signing in is logged as well, so the rows are narrowed to this path.
  const statuses = (await logOf('requests'))
    .filter(row => String(row.path).startsWith(path))
    .map(({ status }) => status);
  // Two refusals, then the unheard, the late and the last call. The lost answer stands there as
  // 200, for the work behind it succeeded.
  assert.deepEqual(statuses, [503, 503, 200, 200, 200]);
});

test('a push reaches whoever is signed in on the device now, also when the page was closed', async () => {
  const device = 'a browser';
  // Both players register the same device, and the one who did so last is the one it belongs to.
  const register = async (mobile: string) =>
    ask(main('pushnotifications/add-pushnotification-token'), {
      token: (await signIn(mobile)).token,
      body: { token: device },
    });
  const openPage = async () => {
    const leaving = new AbortController();
    // The answer stays open as a stream of events, and `leave` ends it from the client's side.
    const { body } = await fetch(control(`pushes?token=${device}`), { signal: leaving.signal });
    const reader = body!.pipeThrough(new TextDecoderStream()).getReader();
    let text = '';
    // Reads on until one whole event, closed by an empty line, has arrived. A chunk may bring just
    // part of one, so the text is gathered and looked at again.
    const next = async (): Promise<unknown> => {
      const [, message] = text.match(/data: (.*)\n\n/) ?? [];
      if (!message) return (text += (await reader.read()).value) && next();
      text = '';
      return JSON.parse(message);
    };
    return { next, leave: () => leaving.abort() };
  };

  await register('9000000001');
  await register('9000000002');
  const page = await openPage();
  // The device has passed to Ananya, so this must not arrive. The first message read from the page
  // is hers, which shows it.
  await steer('push', { mobile: '9000000001', title: 'For Rohan' });
  await steer('push', {
    mobile: '9000000002',
    title: 'For Ananya',
    data: { notificationFor: 'home', matches: 2 },
  });
  assert.partialDeepStrictEqual(await page.next(), {
    title: 'For Ananya',
    data: { notificationFor: 'home', matches: '2' },
  });

  // The page is open, yet this push waits for a start of the app, so "Now" overtakes it. The page
  // opened afterwards receives it.
  await steer('push', { mobile: '9000000002', title: 'Later', opened: 'closed' });
  await steer('push', { mobile: '9000000002', title: 'Now', opened: 'behind' });
  assert.partialDeepStrictEqual(await page.next(), { title: 'Now', opened: 'behind' });
  page.leave();
  const nextPage = await openPage();
  assert.partialDeepStrictEqual(await nextPage.next(), { title: 'Later', opened: 'closed' });
  nextPage.leave();
  // In the order of sending, with the push for Rohan too: the log holds what was sent, not what
  // arrived.
  assert.deepEqual(
    (await logOf('pushes')).map(({ title }) => title),
    ['For Rohan', 'For Ananya', 'Later', 'Now'],
  );
});

test('a reset brings the demo world back, with the real time', async () => {
  await steer('clock', { now: '2031-05-01T10:00:00.000Z' });
  const { token, id } = await signIn('9000000001');
  await ask(main('auth/profile'), { method: 'DELETE', token });
  assert.equal(userWith('9000000001'), undefined);
  // Requests are logged by the sandbox's clock, here moved to 2031.
  assert.match(String((await logOf('requests'))[0]?.at), /^2031-05-01T10:00/);

  await steer('reset', {});
  assert.deepEqual(await logOf('requests'), []);
  // The deleted account is back under the same id, so ids do not change when the world is rebuilt.
  assert.equal((await signIn('9000000001')).id, id);
  await askForCode('9000000006');
  assert.equal((await logIn('9000000006')).data, 'New User'); // few of its players can sign in
  // The reset also undid the clock: the first logged request lies within five seconds of real
  // time.
  assert.ok(Math.abs(Date.parse(String((await logOf('requests'))[0]?.at)) - Date.now()) < 5000);
});

test('the second voice changes answers that there are, until a reset', async () => {
  const calls = operations.map(({ call }) => call as string);
  // Each entry has to name an existing operation, as one with a misspelt call would change no
  // answer and go unnoticed.
  assert.deepEqual(
    Object.keys(secondVoice).filter(call => !calls.includes(call)),
    [],
  );
  await steer('voice', { second: true });
  // Relies on the first entry taking `amount` out of its answer. After the reset the same answer
  // comes through unchanged.
  assert.equal(spoken(Object.keys(secondVoice)[0]!, { amount: 1 }).amount, undefined);
  await steer('reset', {});
  assert.equal(spoken(Object.keys(secondVoice)[0]!, { amount: 1 }).amount, 1);
});
