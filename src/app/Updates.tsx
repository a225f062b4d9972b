import { useEffect } from 'react';
import { AppState } from 'react-native';

import { fetchUpdate, restartUpdated } from '../platform/updates';
import { confirm } from '../shell/ask';
import { pressesEnd } from '../shell/renew';

// Looks for a newer version at the start and whenever the app comes back to the front. Asks once about each, and not while a
// press pays.
export function Updates() {
  useEffect(() => {
    void fetchUpdate();
    let known: string | undefined;
    const subscription = AppState.addEventListener('change', async state => {
      const newest = state === 'active' ? await fetchUpdate() : undefined;
      if (!newest || newest === known) return;
      known = newest;
      await pressesEnd();
      const isWanted = await confirm({
        title: 'Update available',
        description: 'A newer version of Quillo is ready.',
        yes: 'Restart now',
        no: 'Later',
      });
      if (isWanted) restartUpdated();
    });
    return () => subscription.remove();
  }, []);
  return null;
}
