/*
 * Checks the gate for two people outside a private group: one who presses to ask, and one who has
 * asked before. Services, navigation and toasts are mocked, so the tests watch which calls the
 * press causes.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import * as chat from '../../../services/chat';
import { goBack } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { Gate } from './Gate';

// Jest lifts these calls above the imports, so Gate already receives the mocks when it loads.
jest.mock('../../../services/chat');
jest.mock('../../../shell/navigate');
jest.mock('../../../shell/toast');
// A factory keeps the real module from being loaded at all.
jest.mock('../../../platform/push', () => ({}));
jest.mock('../../../platform/storage/device', () => ({
  device: { getString: () => undefined, set: () => {} },
}));

/**
 * With no users and no `is_public`, "me" is a stranger and the group counts as private.
 */
const group = { _id: 'group', is_group: true, users: [] };

test('a stranger asks to join a private group, and nothing is posted there', async () => {
  // The same words must come back in the toast below.
  jest.mocked(chat.groupJoinRequestAPI).mockResolvedValue({ ok: true, status: 200, data: 'Request sent' });
  await render(<Gate chat={group} userId="me" />);
  await userEvent.press(screen.getByRole('button', { name: 'Request to Join' }));

  expect(chat.groupJoinRequestAPI).toHaveBeenCalledWith({ chatId: 'group', userId: ['me'] });
  expect(goBack).toHaveBeenCalled();
  expect(successToast).toHaveBeenCalledWith('Request sent');
  expect(chat.postRemoveAddUserSystemMessage).not.toHaveBeenCalled();
});

test('who has asked already waits', async () => {
  // An entry in `join_request` is what turns the standing into "asked".
  await render(<Gate chat={{ ...group, join_request: ['me'] }} userId="me" />);
  expect(screen.getByRole('button', { name: 'Requested' })).toBeDisabled();
});
