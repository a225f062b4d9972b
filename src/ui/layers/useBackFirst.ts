import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

import { useScreenFocus } from './navigation';

// For a state of the page itself, as a selection is: while it lasts, Back ends it and the page stays.
export function useBackFirst(lasts: boolean, onEnd: () => void) {
  const isOn = useScreenFocus() && lasts; // the key belongs to the page in front
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isOn) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      end();
      return true;
    });
    return () => subscription.remove();
  }, [isOn]);
}
