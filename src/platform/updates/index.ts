import * as Updates from 'expo-updates';

// A newer version of the app's own code is fetched behind the screen; answers the name of the one that a restart would bring.
export async function fetchUpdate() {
  if (!Updates.isEnabled) return undefined;
  try {
    const { isAvailable } = await Updates.checkForUpdateAsync();
    return isAvailable ? (await Updates.fetchUpdateAsync()).manifest?.id : undefined;
  } catch (error) {
    console.warn('No update could be fetched', error);
    return undefined;
  }
}

export const restartUpdated = () => Updates.reloadAsync();
