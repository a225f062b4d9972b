import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';

// A phone that can't tell counts as connected: the request itself will show.
export async function isOnline() {
  try {
    return (await getNetworkStateAsync()).isConnected !== false;
  } catch {
    return true;
  }
}

// Tells whether there is a connection, whenever that may have changed, until the returned function is called. Android cuts
// off an app that lies behind others, and lets it back in a moment after its return: what it tells until then is dropped.
export function watchNetwork(told: (isConnected: boolean) => void) {
  let isSettled = true;
  let settling: ReturnType<typeof setTimeout> | undefined;
  const changes = addNetworkStateListener(({ isConnected }) => isSettled && told(isConnected !== false));
  const returns = AppState.addEventListener('change', state => {
    isSettled = false;
    clearTimeout(settling);
    if (state === 'active') settling = setTimeout(settle, 1000);
  });
  function settle() {
    isSettled = true;
    void isOnline().then(told);
  }
  return () => {
    clearTimeout(settling);
    changes.remove();
    returns.remove();
  };
}
