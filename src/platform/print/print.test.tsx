import { act, render, screen } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';

import { savePdf } from '.';
import { Window } from '../../ui/layers/Window';

jest.mock('expo-print', () => ({ printToFileAsync: jest.fn() }));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));

test('an iPhone is handed the finished file, with no sheet over it until it is done', async () => {
  const printed = new File(Paths.cache, 'printed.pdf');
  printed.write('the invoice');
  jest.mocked(printToFileAsync).mockResolvedValue({ uri: printed.uri, numberOfPages: 1 });
  // On a phone moving takes its time.
  jest.spyOn(File.prototype, 'move').mockImplementation(async function (this: File, to) {
    await Promise.resolve();
    this.moveSync(to);
  });
  let handed = '';
  let close = () => {};
  jest.mocked(shareAsync).mockImplementation(uri => {
    handed = new File(uri).textSync();
    return new Promise(resolve => (close = resolve));
  });
  await render(
    <Window label="Invoice" onBack={() => {}}>
      {null}
    </Window>,
  );
  const sheet = screen.getByLabelText('Invoice');

  await act(async () => void savePdf('<p>Invoice</p>', 'Invoice'));
  expect(handed).toBe('the invoice');
  expect(sheet).not.toBeVisible();

  await act(async () => close());
  expect(sheet).toBeVisible();
});
