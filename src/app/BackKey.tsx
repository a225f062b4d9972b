import { useEffect } from 'react';

import { closeApp, onBackPress } from '../platform/closeApp';
import { confirm } from '../shell/ask';
import { store } from '../store/store';

const firstScreens = ['SplashScreen', 'LoginScreen', 'home'];

// The phone's back key asks before it leaves the app; everywhere else it goes back.
export function BackKey() {
  useEffect(
    () =>
      onBackPress(() => {
        if (!firstScreens.includes(store.getState().AuthReducer.currentScreen)) return false;
        askToClose();
        return true;
      }),
    [],
  );
  return null;
}

async function askToClose() {
  const isSure = await confirm({
    title: 'Close App',
    description: 'You are about to close your app.\n Are you sure you want to continue?',
    yes: 'Close',
  });
  if (isSure) setTimeout(closeApp, 400);
}
