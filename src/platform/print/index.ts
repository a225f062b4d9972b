import { Directory, File } from 'expo-file-system';
import { printAsync, printToFileAsync, type FilePrintOptions } from 'expo-print';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';

import { stepAside } from '../../ui/layers/stepAside';
import { placeFor } from './ownPdfs';

export const canPrint = Platform.OS !== 'ios';
export const pageMargin = Platform.OS === 'ios' ? '0' : '20px';

// An A4 page, whose letters don't grow with the phone's.
const asPage = (html: string): FilePrintOptions => ({ html, width: 595, height: 842, textZoom: 100 });

// Makes a PDF of a page and hands it over, to be kept or opened.
export async function savePdf(html: string, name: string) {
  const { uri } = await printToFileAsync(asPage(html));
  const file = placeFor(name);
  await new File(uri).move(file);
  await offer(file, name);
}

const offer = ({ uri }: File, dialogTitle: string) =>
  stepAside(() => shareAsync(uri, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle }));

async function cached(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const file = placeFor(name);
  await file.write(bytes);
  return file;
}

export async function sharePdf(bytes: Uint8Array<ArrayBuffer>, name: string) {
  await offer(await cached(bytes, name), 'Sharing PDF');
}

async function open(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const file = await cached(bytes, name);
  await (Platform.OS === 'ios' ? openInTime(file) : file.preview());
}

// An iPhone refuses while its list of folders still closes, which can take a second.
async function openInTime(file: File, tries = 3): Promise<void> {
  await new Promise(resolve => setTimeout(resolve, 600));
  await file.preview().catch(error => (tries > 1 ? openInTime(file, tries - 1) : Promise.reject(error)));
}

// Into a folder of the user's choice, which needs no permission. False when they chose none.
export async function keepPdf(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const folder = await stepAside(() => Directory.pickDirectoryAsync()).catch(error => {
    if (!/cancelled/.test(String(error))) throw error;
  });
  if (!folder) return false;
  await folder.createFile(`${name}.pdf`, 'application/pdf').write(bytes);
  await open(bytes, name).catch(() => {}); // without a viewer it is kept all the same
  return true;
}

export const printPage = (html: string) => printAsync(asPage(html));
