import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

// A phone that can't tell counts as connected: the request itself will show.
export async function isOnline() {
  try {
    return (await getNetworkStateAsync()).isConnected !== false;
  } catch {
    return true;
  }
}

// Tells whether there is a connection, whenever that changes, until the returned function is called.
export function watchNetwork(told: (isConnected: boolean) => void) {
  const subscription = addNetworkStateListener(({ isConnected }) => told(isConnected !== false));
  return () => subscription.remove();
}
