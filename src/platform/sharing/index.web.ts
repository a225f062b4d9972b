import { copy } from '../clipboard';
import { openOutside } from '../links';
import { record, recorder } from '../recorder';
import type { SharedText } from '.';

const whole = ({ message, url }: SharedText) => [message, url].filter(Boolean).join(' ');

// Instagram takes nothing from a page: the browser's own dialog offers it where it is installed.
export async function shareToApp(app: 'WhatsApp' | 'Instagram', shared: SharedText) {
  if (app === 'Instagram') return offer(app, shared);
  record('shares', { target: app, message: shared.message, url: shared.url });
  await openOutside(`https://wa.me/?text=${encodeURIComponent(whole(shared))}`);
  return true;
}

export const shareAnywhere = (shared: SharedText) => offer('system', shared);

async function offer(target: string, shared: SharedText) {
  record('shares', { target, message: shared.message, url: shared.url });
  if (!('share' in navigator)) return copy(whole(shared)); // as Firefox on a computer
  try {
    await navigator.share({ title: shared.title, text: whole(shared) });
    return true;
  } catch {
    return recorder !== undefined; // with the sandbox, its log is where shares go
  }
}
