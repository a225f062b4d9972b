import { Directory, File, Paths } from 'expo-file-system';
import { printAsync, printToFileAsync } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';

import { stepAside } from '../../ui/layers/stepAside';

export const canPrint = Platform.OS !== 'ios';
export const pageMargin = Platform.OS === 'ios' ? '0' : '20px';

// Makes a PDF of a page and hands it over, to be kept or opened.
export async function savePdf(html: string, name: string) {
  const { uri } = await printToFileAsync({ html });
  const file = new File(Paths.cache, `${name}.pdf`);
  if (file.exists) file.delete();
  await new File(uri).move(file);
  await offer(file, name);
}

const offer = ({ uri }: File, dialogTitle: string) =>
  stepAside(() => shareAsync(uri, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle }));

export async function sharePdf(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const file = new File(Paths.cache, `${name}.pdf`);
  file.write(bytes);
  await offer(file, 'Sharing PDF');
}

// Into a folder of the user's choice, which needs no permission. False when they chose none.
export async function keepPdf(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const folder = await stepAside(() => Directory.pickDirectoryAsync()).catch(error => {
    if (!/cancelled/.test(String(error))) throw error;
  });
  folder?.createFile(`${name}.pdf`, 'application/pdf').write(bytes);
  return folder !== undefined;
}

export const printPage = (html: string) => printAsync({ html });
