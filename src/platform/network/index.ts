import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

// A phone that can't tell counts as connected: the request itself will show.
export async function isOnline() {
  try {
    return (await getNetworkStateAsync()).isConnected !== false;
  } catch {
    return true;
  }
}

type Request = RequestInit & { headers?: Record<string, string> };

// The answer leaves no copy on the device. Expo's `fetch` knows no `cache`: Android goes by this header, and an iPhone's
// cache has no room on its disk (app.config.js).
export const fetchUnkept = (address: string, { headers, ...request }: Request) =>
  fetch(address, { ...request, headers: { ...headers, 'Cache-Control': 'no-store' } });

// Tells whether there is a connection, whenever that changes, until the returned function is called.
export function watchNetwork(told: (isConnected: boolean) => void) {
  const subscription = addNetworkStateListener(({ isConnected }) => told(isConnected !== false));
  return () => subscription.remove();
}
