import type { User } from '../../../services/accounts';
import { send } from '../../../services/client';
import { saveTaxDetails } from './saveTaxDetails';
import { taxDetailsOf } from './taxDetails';

jest.mock('../../../services/client', () => ({ send: jest.fn(async () => ({ ok: true })) }));

const known = {
  _id: 'u1',
  gst_no: '29ABCDE1234F1Z5',
  cname: 'Smash Yard',
  caddress: '12 Court Road',
  caddress2: 'Indiranagar',
  ccity: 'Bengaluru',
  cstate: 'Karnataka',
  ccountry: 'India',
} as User;

test('a company that was not edited here is not sent: another phone may know a newer one', async () => {
  const details = taxDetailsOf(known);
  expect(await saveTaxDetails(known, details)).toMatchObject({ ok: true });
  expect(send).not.toHaveBeenCalled();

  const edited = { ...details, cname: 'Smash Garden' };
  await saveTaxDetails(known, edited);
  expect(send).toHaveBeenCalledWith(expect.anything(), { path: 'user/edit-user/u1', body: edited });
});
