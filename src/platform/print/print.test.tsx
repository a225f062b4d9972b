import { act, render, screen } from '@testing-library/react-native';
import { Directory, File, Paths } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';

import { keepPdf, savePdf } from '.';
import { Window } from '../../ui/layers/Window';

jest.mock('expo-print', () => ({ printToFileAsync: jest.fn() }));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));

test('an iPhone is handed the finished file, with no sheet over it until it is done', async () => {
  const printed = new File(Paths.cache, 'printed.pdf');
  printed.writeSync('the invoice');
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

test.each(['android', 'ios'] as const)(
  '%s opens what it has kept, and keeps it without a viewer too; no folder is no failure',
  async system => {
    jest.replaceProperty(Platform, 'OS', system);
    const kept = new File(Paths.document, 'Fixtures.pdf');
    const folder = { createFile: () => kept } as unknown as Directory;
    const pick = (Directory.pickDirectoryAsync = jest.fn());
    const bytes = new Uint8Array([37, 80, 68, 70]);
    const opened: Uint8Array[] = [];
    const preview = jest.spyOn(File.prototype, 'preview').mockImplementation(async function (this: File) {
      opened.push(await this.bytes());
    });

    pick.mockRejectedValueOnce(new Error('The file picker was cancelled by the user'));
    expect(await keepPdf(bytes, 'Fixtures')).toBe(false);
    expect(preview).not.toHaveBeenCalled();

    pick.mockResolvedValue(folder);
    expect(await keepPdf(bytes, 'Fixtures')).toBe(true);
    expect([await kept.bytes(), ...opened]).toEqual([bytes, bytes]);

    preview.mockRejectedValueOnce(new Error('Unable to present file preview'));
    expect(await keepPdf(bytes, 'Fixtures')).toBe(true);
    expect(opened).toHaveLength(system === 'ios' ? 2 : 1); // an iPhone is asked again
  },
);
