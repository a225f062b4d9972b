// The first start after an update: the phone holds what version 1.0.0 has saved.
import { screen } from '@testing-library/react-native/pure';

import saved from './saved-1.0.0.json';
import { seededId } from '../../../sandbox/seededId';
import type { RecordDetails } from '../../features/payments';
import { answered } from '../../services/apiResult';

const texts = Object.entries(saved).map(([name, kept]) => [
  name,
  typeof kept === 'string' ? kept : JSON.stringify(kept),
]);
Object.assign(globalThis, { savedBefore: Object.fromEntries(texts) });

const { awaited, open, press, start, visit, words } =
  jest.requireActual<typeof import('./phone.testing')>('./phone.testing');
const { storage } = jest.requireActual<typeof import('../../platform/storage')>('../../platform/storage');
const { sandbox } = jest.requireActual<typeof import('../../features/payments/sandbox.testing')>(
  '../../features/payments/sandbox.testing',
);
const { payForOrder } = jest.requireActual<typeof import('../../features/payments/payForOrder')>(
  '../../features/payments/payForOrder',
);

const { AuthReducer, UserInfo } = saved.root;
const userId = UserInfo.user._id;

const sees = async (text: string) =>
  expect((await awaited(() => words().includes(text))) ? text : words()).toBe(text);

const told: Record<string, unknown> = {}; // to the services

test('the player is still signed in, and nothing that was typed or owed is lost', async () => {
  const services = fetch;
  globalThis.fetch = (async (address: string, init: RequestInit = {}) => {
    const [owed] = /bookings\/\w+$|cancel-matchmaking|matches\/complete|capture/.exec(address) ?? [];
    if (!owed || init.method === 'GET') return services(address, init);
    told[owed] = JSON.parse(String(init.body));
    return new Response(JSON.stringify({ data: [{ collectiondata: { _id: 'done' } }] }));
  }) as typeof fetch;

  const sessions = sandbox('./store.ts').collection('sessions', 'userId');
  sessions.put({ _id: AuthReducer.accessToken.replace('Bearer ', ''), userId });
  await start();
  await sees('Top Clubs');
  await sees('Your payment is confirmed.');

  const [payment] = saved['payments 9e6f4bda0812427482f42a10'];
  expect(told).toMatchObject({
    [`bookings/${payment!.details.bookingId}`]: {
      ...payment!.details.payment,
      razor_id: payment!.proof.razorpay_payment_id,
    },
    'cancel-matchmaking': [saved['refunds 9e6f4bda0812427482f42a10'][0]!.refund],
    'matches/complete': saved['round reports 9e6f4bda0812427482f42a10'][0]!.report,
  });
  for (const owed of ['payments', 'refunds', 'round reports']) {
    expect(storage.read(`${owed} ${userId}`)).toBe('[]');
  }

  await visit('TournamentForm', { shows: '' });
  expect(screen.getByDisplayValue('Monsoon Cup')).toBeTruthy();
  await visit('MessageBox', { id: seededId('chat Friday Night Padel'), shows: '' });
  await sees('Running ten minutes late');
  await sees('Send again');
});

test('a payment whose sheet gave no answer is captured once its order turns out to be paid', async () => {
  const razor_id = 'pay_6f2d8c1be0a74935b7c80e12';
  const order = { _id: 'b1', order_id: 'order_5d0c1f6e2a7b49938e21c4f7', razor_id };
  await open('9000000001');
  const details = () => saved['payments 9e6f4bda0812427482f42a10'][0]!.details as RecordDetails['booking'];
  await payForOrder({ kind: 'booking', create: async () => answered(order), amount: 590_00, details });
  await awaited(() => storage.read(`payments ${userId}`) === '[]');
  expect(told.capture).toMatchObject({ payment_id: razor_id, amount: 590_00 });
});

test('what only another release can read is kept, and the player is told', async () => {
  const [payment] = saved['payments 9e6f4bda0812427482f42a10'];
  const kept = {
    [`payments ${userId}`]: JSON.stringify([{ ...payment, kind: 'lesson' }]),
    [`refunds ${userId}`]: JSON.stringify([{ seat: 4 }]),
  };
  for (const [name, text] of Object.entries(kept)) storage.write(name, text);
  await open('9000000001');
  await sees('Not finished yet');
  await press('OK');
  for (const [name, text] of Object.entries(kept)) expect(storage.read(name)).toBe(text);
});
