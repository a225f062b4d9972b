/*
 * Checks the requests that partner changes turn into, with the client's `send` replaced so that
 * nothing goes over the network. One table covers what is sent for each kind of change, one how
 * the refusal of a partner who has entered already is reworded, and one when the player must be
 * asked about a partner they have not seen. The cases are built on one paid registration, `old`.
 */
import { send } from '../../../services/client';
import type { Registration } from '../../../services/events';
import { entryOf } from '../checkout/choices';
import { entryPurchase } from '../checkout/entryPurchase';
import { changeRegistration, unseenPartner, type Change } from './changeRegistration';

// Answers ok without data by default, so a case has to set up only the refusal it is about.
jest.mock('../../../services/client', () => ({ send: jest.fn(async () => ({ ok: true })) }));

const ids = { tournament_id: 'e1', user_id: 'host' };
const paid = { payment_status: 'Completed', coupon: true };
const order = {
  coupon_name: 'EVENT20',
  percentage: 20,
  razorpay_order_id: 'order_1',
  razorpay_signature: 'signed',
};
/**
 * Carries a `payment_id` that no expected body has: a change that passed it on would fail the
 * first table.
 */
const old = { _id: 'r1', ...ids, host_id: 'host', team: true, ...paid, ...order, payment_id: 'pay_1' };
const kept = { ...ids, ...paid, payment_type: 'RazorPay' };
const listed = { ...kept, ...order, host_id: 'host', partner_id: 'p', partner_from: 'list' };
const zoya = { name: 'Zoya', phone: '9845012345' };
const edit = 'PUT edit-by-id';

// The bodies are compared with `toEqual`, which passes over undefined fields but not over extra
// ones with a value.
test.each<[Change, string, object?]>([
  [
    { is: 'partner', partner_id: 'p' },
    edit,
    { ...listed, team: true, pair: false, partner_status: 'Invited' },
  ],
  [
    { is: 'pair', partner_id: 'p' },
    edit,
    { ...listed, team: false, pair: true, partner_status: 'Pair Invited' },
  ],
  [
    { is: 'invite', partner: zoya },
    edit,
    { ...kept, ...order, ...zoya, partner_id: '', team: true, partner_from: 'invite' },
  ],
  [{ is: 'solo' }, edit, { ...kept, team: false, manual: false, partner_from: '' }],
  [{ is: 'withdraw' }, 'POST update-status', { ...ids, ...paid, team: true, partner_status: 'Rejected' }],
  [{ is: 'unpair' }, 'GET unpair-partner', undefined],
  [{ is: 'host' }, 'GET host-change', undefined],
])('%j is told by %s, which keeps the payment and records none', async (change, told, body) => {
  // 'PUT edit-by-id' splits into the method and the route, giving the call 'PUT main' and the path
  // 'UTRegistration/edit-by-id/r1'.
  await changeRegistration(old, change);
  const [method, route] = told.split(' ');
  const [row, request] = jest.mocked(send).mock.lastCall!;
  expect([row.call, request]).toEqual([`${method} main`, { path: `UTRegistration/${route}/r1`, body }]);
  // The two GET routes change data as well, so their rows must say `writes: true` themselves; for
  // other methods the field may be left out.
  expect(row.writes ?? method !== 'GET').toBe(true);
});

const alone = entryOf({ packageAt: 0, extraIds: [], isSolo: true });
const enter = (payable: number) => entryPurchase(ids, alone, payable).create();

test.each([
  ['a free entry', () => enter(0)],
  ['a paid entry', () => enter(708)],
  ['a change', () => changeRegistration(old, { is: 'partner', partner_id: 'p' })],
])('%s names a partner who has entered already, and is refused in our words', async (_, ask) => {
  const refused = { ok: false, code: '', message: 'Player You Inviting already in the List' } as const;
  // Holds for the next `send` alone, after which the mock answers ok again.
  jest.mocked(send).mockResolvedValueOnce(refused);
  expect(await ask()).toMatchObject({ message: 'Player you inviting already in the list.' });
});

/**
 * The first name doubles as the partner's id, so 'Kavya' can be matched both as a `partner_id` and
 * as the name asked about.
 */
const of = (firstname: string, partner_status = 'Accepted') =>
  ({ ...old, partner_status, partner: { _id: firstname, firstname } }) as Registration;

// The player last saw Priya in each case. The final column is the name to ask about, or undefined
// when the change may go ahead without a question.
test.each<[string, Registration, Change, string | undefined]>([
  ['the same', of('Priya'), { is: 'host' }, undefined],
  ['another', of('Vikram'), { is: 'host' }, 'Vikram'],
  ['another', of('Vikram', 'Invited'), { is: 'partner', partner_id: 'Kavya' }, 'Vikram'],
  ['who is wanted', of('Kavya', 'Invited'), { is: 'partner', partner_id: 'Kavya' }, undefined],
  ['who is wanted', { ...of(''), partner: { name: 'Zoya' } }, { is: 'invite', partner: zoya }, undefined],
  ['who declined', of('Vikram', 'Rejected'), { is: 'solo' }, undefined],
])('with %s as partner now, the player is asked about whom it concerns', (_, newest, change, asked) =>
  expect(unseenPartner(newest, change, of('Priya'))).toBe(asked),
);
