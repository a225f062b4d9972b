import { send } from '../../../services/client';
import type { Registration } from '../../../services/events';
import { changeRegistration, unseenPartner, type Change } from './changeRegistration';

jest.mock('../../../services/client', () => ({ send: jest.fn() }));

const ids = { tournament_id: 'e1', user_id: 'host' };
const old = { _id: 'r1', ...ids, host_id: 'host', team: true, payment_status: 'Pending', coupon: true };
const listed = { ...ids, host_id: 'host', partner_id: 'p', partner_from: 'list' };
const zoya = { name: 'Zoya', phone: '9845012345' };
const edit = 'PUT edit-by-id';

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
    { ...ids, ...zoya, partner_id: '', team: true, partner_from: 'invite' },
  ],
  [{ is: 'solo' }, edit, { ...ids, team: false, manual: false, partner_from: '' }],
  [
    { is: 'withdraw' },
    'POST update-status',
    { ...ids, team: true, payment_status: 'Pending', coupon: true, partner_status: 'Rejected' },
  ],
  [{ is: 'unpair' }, 'GET unpair-partner', undefined],
  [{ is: 'host' }, 'GET host-change', undefined],
])('%j is told by %s, and no edit names the payment', async (change, told, body) => {
  await changeRegistration(old, change);
  const [method, route] = told.split(' ');
  const [row, request] = jest.mocked(send).mock.lastCall!;
  expect([row.call, request]).toEqual([`${method} main`, { path: `UTRegistration/${route}/r1`, body }]);
  expect(row.writes ?? method !== 'GET').toBe(true);
});

const of = (firstname: string, partner_status = 'Accepted') =>
  ({ ...old, partner_status, partner: { _id: firstname, firstname } }) as Registration;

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
