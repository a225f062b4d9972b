import { useEffect } from 'react';
import { AppState } from 'react-native';

import { fetchUpdate, restartUpdated } from '../platform/updates';
import { ask } from '../shell/ask';

// Looks for a newer version at the start and whenever the app comes back to the front.
export function Updates() {
  useEffect(() => {
    fetchUpdate();
    const subscription = AppState.addEventListener('change', async state => {
      if (state !== 'active' || !(await fetchUpdate())) return;
      const answer = await ask({
        title: 'Update available',
        description: 'A newer version of Quillo is ready.',
        choices: [
          { title: 'Restart now', answer: 'restart' },
          { title: 'Later', answer: 'later', look: 'outline' },
        ],
      });
      if (answer === 'restart') restartUpdated();
    });
    return () => subscription.remove();
  }, []);
  return null;
}
