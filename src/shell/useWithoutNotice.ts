import { useEffect } from 'react';

import type { PushData } from '../platform/push';
import { onScreen } from '../platform/push/onScreen';
import { useScreenFocus } from '../ui/layers/navigation';

// Long enough for one screen to hand over to the next.
const handOver = 1000;

// No notice comes over this screen for the pushes whose news it shows itself.
export function useWithoutNotice(shows: (data: PushData, title?: string) => boolean, { when = true } = {}) {
  const isShown = useScreenFocus() && when;
  useEffect(() => {
    if (!isShown) return;
    const mine: typeof shows = (data, title) => shows(data, title);
    onScreen.add(mine);
    return () => void setTimeout(() => onScreen.delete(mine), handOver);
  }, [isShown, shows]);
}
