import { showToast } from '../../ui/toasts';
import { record } from '../recorder';

// The address that the page was opened with: the app has changed it since.
export const launchLink = async () => performance.getEntriesByType('navigation')[0]?.name ?? null;

// A page that runs is told nothing: another address loads it anew.
export const hearLinks = () => () => {};

export async function openOutside(url: string) {
  record('links', { url });
  // A call needs no window, and Safari would leave an empty one open.
  if (url.startsWith('tel:')) location.href = url;
  else window.open(url, '_blank', 'noopener');
}

export const openInApp = (_app: string, web: string) => openOutside(web);

// No page can open the browser's settings.
export function openAppSettings() {
  record('links', { url: 'app-settings:' });
  const text2 = 'You find this permission beside the address of the page.';
  showToast({ type: 'error', text1: 'Quillo', text2, time: 3500 });
}
