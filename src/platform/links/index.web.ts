import { record } from '../recorder';

// The address that the page was opened with: the app has changed it since.
export const launchLink = async () => performance.getEntriesByType('navigation')[0]?.name ?? null;

export async function openOutside(url: string) {
  record('links', { url });
  window.open(url, '_blank', 'noopener');
}
