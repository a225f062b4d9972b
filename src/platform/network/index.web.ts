// Whoever has loaded the page has a connection, also on a machine by itself, where the browser knows of none. From then
// on the browser tells when it goes and comes.
let isConnected = true;

const listeners = new Set<(isConnected: boolean) => void>();

function hear({ type }: Event) {
  isConnected = type === 'online';
  listeners.forEach(told => told(isConnected));
}
addEventListener('online', hear);
addEventListener('offline', hear);

export const isOnline = async () => isConnected;

export function watchNetwork(told: (isConnected: boolean) => void) {
  listeners.add(told);
  return () => void listeners.delete(told);
}
