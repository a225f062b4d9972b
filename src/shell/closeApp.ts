import { useEffect } from 'react';

import { closeApp, onBackPress } from '../platform/closeApp';
import { useScreenFocus } from '../ui/layers/navigation';
import { ask } from './ask';

// On the screens where the way back ends, a phone's back key asks before it leaves the app.
export function useCloseAppQuestion() {
  const isInUse = useScreenFocus();
  useEffect(() => {
    if (!isInUse) return;
    return onBackPress(() => {
      askToClose();
      return true;
    });
  }, [isInUse]);
}

async function askToClose() {
  const isSure = await ask({
    title: 'Close App',
    description: 'You are about to close your app.\n Are you sure you want to continue?',
    choices: [
      { title: 'Close', answer: true },
      { title: 'Cancel', answer: false, look: 'outline' },
    ],
  });
  if (isSure) closeApp();
}
