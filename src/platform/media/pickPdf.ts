import { getDocumentAsync } from 'expo-document-picker';

import { stepAside } from '../../ui/layers/stepAside';
import { asFile } from './asFile';

const type = 'application/pdf';

// Nothing when the user thinks better of it, or when the picker fails: a phone's refuses a second press, too.
export async function pickPdf() {
  try {
    const { assets } = await stepAside(() => getDocumentAsync({ type, base64: false }));
    const picked = assets?.[0];
    return picked && (await asFile(picked.uri, picked.name, picked.mimeType || type));
  } catch (error) {
    console.warn('No file was picked', error);
  }
}
