import { act, renderHook } from '@testing-library/react-native';

import { openAppSettings } from '../../../../platform/links';
import { confirm, tell } from '../../../../shell/ask';
import { useContacts } from './useContacts';

// The package's own script runs, over this stand-in for the phone.
const mockPhone = { permission: jest.fn(), contacts: jest.fn() };
jest.mock('../../../../../node_modules/expo-contacts/build/ExpoContactsNext', () => ({
  __esModule: true,
  default: {
    requestPermissionsAsync: () => mockPhone.permission(),
    Contact: class {
      static getAllDetails() {
        return mockPhone.contacts();
      }
    },
  },
}));
jest.mock('../../../../platform/links', () => ({ openAppSettings: jest.fn() }));
jest.mock('../../../../shell/ask', () => ({ confirm: jest.fn(), tell: jest.fn() }));

async function pressInvite() {
  const { result } = await renderHook(useContacts);
  await act(() => result.current.open());
  return result.current;
}

beforeEach(() => {
  mockPhone.permission.mockResolvedValue({ granted: true, accessPrivileges: 'limited' });
});

test('the contacts that are allowed are listed, also those without a name or a number', async () => {
  mockPhone.contacts.mockResolvedValue([
    { id: '1', fullName: 'Meera', phones: [{ number: '98765-43210' }, { number: null }] },
    { id: '2', fullName: null, phones: null },
  ]);
  expect(await pressInvite()).toMatchObject({
    isOpen: true,
    contacts: [
      { _id: '1', name: 'Meera', numbers: ['98765-43210'] },
      { _id: '2', name: '', numbers: [] },
    ],
  });
});

test.each([
  ['OK', true, 1],
  ['CANCEL', false, 0],
])('a refusal is told once, and nothing is read: %s', async (_, answer, settingsOpened) => {
  mockPhone.permission.mockResolvedValue({ granted: false });
  jest.mocked(confirm).mockResolvedValue(answer);
  expect(await pressInvite()).toMatchObject({ isOpen: false, isReading: false });
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(tell).not.toHaveBeenCalled();
  expect(mockPhone.contacts).not.toHaveBeenCalled();
  expect(openAppSettings).toHaveBeenCalledTimes(settingsOpened);
});

test.each([
  ['empty', () => Promise.resolve([]), 'There are no contacts available on your device.'],
  ['unreadable', () => Promise.reject(new Error('No provider')), 'Unable to fetch contacts'],
])('an address book that is %s opens no list', async (_, read, words) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockPhone.contacts.mockImplementation(read);
  expect(await pressInvite()).toMatchObject({ isOpen: false, isReading: false });
  expect(jest.mocked(tell).mock.calls.map(([said]) => said)).toEqual([words]);
});
