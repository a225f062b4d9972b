import { useEffect, useRef } from 'react';

import { useIsHere } from '../../../ui/layers/navigation';

const between = 800;

// Tells a double tap from a single one, which therefore has to wait. A third tap is a new first one.
export function useTaps(onDouble: () => void, onSingle?: () => void) {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHere = useIsHere();
  useEffect(() => () => clearTimeout(waiting.current), []);

  return () => {
    const first = waiting.current;
    clearTimeout(first);
    waiting.current = undefined;
    if (first) return onDouble();
    waiting.current = setTimeout(() => {
      waiting.current = undefined;
      if (isHere()) onSingle?.();
    }, between);
  };
}
