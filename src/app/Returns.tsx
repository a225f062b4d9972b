import { useEffect } from 'react';
import { AppState } from 'react-native';

import { quietly } from '../services/client';
import { loadConfiguration } from '../shell/configuration';
import { renew } from '../shell/renew';
import { chats, notices } from './news';

const aWhile = 60_000;

// Who comes back after a while finds what is in view as it is now. Nobody tells the app of a push that came while it was
// away: its news is asked for after the shortest look elsewhere.
export function Returns() {
  useEffect(() => {
    let leftAt = Infinity;
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') leftAt = Math.min(leftAt, Date.now());
      else {
        if (Date.now() - leftAt >= aWhile) {
          void renew();
          void quietly(loadConfiguration);
        } else [notices, ...chats].forEach(queryKey => renew({ queryKey }));
        leftAt = Infinity;
      }
    });
    return () => subscription?.remove();
  }, []);
  return null;
}
