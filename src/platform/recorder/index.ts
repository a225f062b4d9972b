import { servingHost } from '../host';

export const isDevelopment = __DEV__ || Boolean(process.env.EXPO_PUBLIC_SANDBOX);

// Development and tests read here what would otherwise go to outside services or other apps.
export const recorder = process.env.EXPO_PUBLIC_SANDBOX ? `http://${servingHost()}:3100` : undefined;

export function record(log: 'analytics' | 'shares' | 'links', row: object) {
  if (!recorder) return;
  fetch(`${recorder}/log/${log}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(row),
    keepalive: true,
  }).catch(error => console.warn(`The ${log} log can't be reached`, error));
}
