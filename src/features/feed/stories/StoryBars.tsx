import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { creep } from '../../../ui/motion';
import { Colors, space } from '../../../ui/theme';

interface Props {
  count: number;
  at: number; // the bar that fills; those before it are full
  isRunning: boolean;
  onEnd: () => void;
}

const storyTime = 5000;

// The clock of one story: the next one gets new bars.
export function StoryBars({ count, at, isRunning, onEnd }: Props) {
  const [fill] = useState(() => new Animated.Value(0));
  const played = useRef(0);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (!isRunning) return;
    const [began, left] = [Date.now(), Math.max(0, storyTime - played.current)];
    const ending = setTimeout(() => end(), left);
    creep(fill, left);
    return () => {
      clearTimeout(ending);
      fill.stopAnimation();
      played.current += Date.now() - began;
    };
  }, [isRunning, fill]);

  return (
    <View
      accessible
      role="img"
      aria-label={`Story ${Math.min(at + 1, count)} of ${count}`}
      style={styles.bars}
    >
      {Array.from({ length: count }, (_, bar) => (
        <View key={bar} style={[styles.bar, bar < at && styles.full]}>
          {bar === at && (
            <Animated.View style={[styles.full, styles.filling, { transform: [{ scaleX: fill }] }]} />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', gap: space.xs },
  bar: { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: '#FFFFFF4D' },
  full: { backgroundColor: Colors.white },
  filling: { flex: 1, transformOrigin: 'left' },
});
