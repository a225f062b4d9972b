import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

// For a state of the page itself, as a selection is: while it lasts, Back ends it and the page stays.
export function useBackFirst(isOn: boolean, onEnd: () => void) {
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
