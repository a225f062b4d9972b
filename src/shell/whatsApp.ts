import { openInApp } from '../platform/links';
import { given, queryText } from '../services/address';
import { webVersions } from '../services/settings';
import { errorToast } from './toast';

// A chat with that number, the text ready to be sent. Browsers open it only in answer to a press: call it before any wait.
export function openWhatsApp(phone: string, text?: string) {
  const query = queryText(given({ phone, text }));
  openInApp(`whatsapp://send?${query}`, `${webVersions.whatsApp}/send?${query}`).catch(() =>
    errorToast('Cannot open this URL'),
  );
}
