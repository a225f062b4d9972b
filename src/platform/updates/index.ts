import * as Updates from 'expo-updates';

// A newer version of the app's own code is fetched behind the screen; answers whether a restart would bring it.
export async function fetchUpdate() {
  if (!Updates.isEnabled) return false;
  try {
    const { isAvailable } = await Updates.checkForUpdateAsync();
    return isAvailable && (await Updates.fetchUpdateAsync()).isNew;
  } catch (error) {
    console.warn('No update could be fetched', error);
    return false;
  }
}

export const restartUpdated = () => Updates.reloadAsync();
