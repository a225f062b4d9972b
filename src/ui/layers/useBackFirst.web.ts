import { useEffect, useEffectEvent } from 'react';

import { useScreenFocus } from './navigation';
import { openLayers } from './openLayers';
import { useBack } from './useBack.web';

// The state has an entry in the browser's history, as a layer has. Escape ends it too.
export function useBackFirst(lasts: boolean, onEnd: () => void) {
  const isOn = useScreenFocus() && lasts;
  const end = useEffectEvent(onEnd);
  useBack(isOn, onEnd, { isOfPage: true });
  useEffect(() => {
    if (!isOn) return;
    const escape = ({ key }: KeyboardEvent) => key === 'Escape' && openLayers.get().length === 0 && end();
    addEventListener('keydown', escape);
    return () => removeEventListener('keydown', escape);
  }, [isOn]);
}
