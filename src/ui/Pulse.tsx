import { useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';

import { wantsStillness } from './motion';

// Breathes without end, to be noticed.
export function Pulse({ children }: { children: ReactNode }) {
  const [scale] = useState(() => new Animated.Value(1));

  useEffect(() => {
    if (wantsStillness()) return;
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 500, useNativeDriver: true });
    const breathing = Animated.loop(Animated.sequence([to(0.9), to(1.1)]), { resetBeforeIteration: false });
    breathing.start();
    return () => breathing.stop();
  }, [scale]);

  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
