import { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

import { sharePdf } from '../platform/print';
import { endSession } from './session';

jest.mock('expo-print', () => ({}));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.mock('../platform/push', () => ({ forgetPushToken() {} }));

test('the PDFs that a player has shared leave the phone with them', async () => {
  await sharePdf(new Uint8Array([37, 80, 68, 70]), 'Fixtures');
  const file = new File(jest.mocked(shareAsync).mock.lastCall![0]);
  expect(file.exists).toBe(true);
  endSession();
  expect(file.exists).toBe(false);
});
