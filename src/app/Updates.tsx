import { useEffect } from 'react';
import { AppState } from 'react-native';

import { fetchUpdate, restartUpdated } from '../platform/updates';
import { ask } from '../shell/ask';
import { isPressing } from '../shell/renew';

// Looks for a newer version at the start and whenever the app comes back to the front. Asks until it is answered, once for
// each, and never while a press pays.
export function Updates() {
  useEffect(() => {
    fetchUpdate();
    let declined: string | undefined;
    const subscription = AppState.addEventListener('change', async state => {
      const newest = state === 'active' ? await fetchUpdate() : undefined;
      if (!newest || newest === declined || isPressing()) return;
      const isWanted = await ask({
        title: 'Update available',
        description: 'A newer version of Quillo is ready.',
        choices: [
          { title: 'Restart now', answer: true },
          { title: 'Later', answer: false, look: 'outline' },
        ],
      });
      if (isWanted) restartUpdated();
      else if (isWanted === false) declined = newest;
    });
    return () => subscription.remove();
  }, []);
  return null;
}
