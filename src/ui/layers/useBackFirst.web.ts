import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

import { openLayers } from './Toasts';

// The navigation undoes the browser's step back when the page refuses to go. Escape ends the state too.
export function useBackFirst(isOn: boolean, onEnd: () => void) {
  const page = useContext(NavigationContext);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isOn) return;
    const escape = ({ key }: KeyboardEvent) => key === 'Escape' && openLayers.get().length === 0 && end();
    addEventListener('keydown', escape);
    const stop = page?.addListener('beforeRemove', event => {
      if (!['GO_BACK', 'RESET'].includes(event.data.action.type)) return;
      event.preventDefault();
      end();
    });
    return () => {
      removeEventListener('keydown', escape);
      stop?.();
    };
  }, [isOn, page]);
}
