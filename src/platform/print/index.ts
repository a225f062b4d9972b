import { File, Paths } from 'expo-file-system';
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
  await stepAside(() =>
    shareAsync(file.uri, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle: name }),
  );
}

export const printPage = (html: string) => printAsync({ html });
