import { useEffect } from 'react';
import { AppState } from 'react-native';

import { fetchUpdate, restartUpdated } from '../platform/updates';
import { confirm } from '../shell/ask';

// Looks for a newer version at the start and whenever the app comes back to the front.
export function Updates() {
  useEffect(() => {
    fetchUpdate();
    const subscription = AppState.addEventListener('change', async state => {
      if (state !== 'active' || !(await fetchUpdate())) return;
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
