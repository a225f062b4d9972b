import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export const isOnline = async () => (await getNetworkStateAsync()).isConnected !== false;

// Tells whether there is a connection, whenever that changes, until the returned function is called.
export function watchNetwork(told: (isConnected: boolean) => void) {
  const subscription = addNetworkStateListener(({ isConnected }) => told(isConnected !== false));
  return () => subscription.remove();
}
