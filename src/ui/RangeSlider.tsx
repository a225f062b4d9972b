import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { newFinger } from './finger';
import { Text } from './Text';
import { Colors, Fonts, height, radius } from './theme';

export type Range = readonly [from: number, to: number];

interface Props {
  labels: readonly [string, string]; // of the thumbs, spoken
  bounds: Range;
  step: number;
  value: Range;
  onChange: (value: Range) => void;
}

type End = 0 | 1;

const thumb = 24;

// Two thumbs on one track. They may meet, and part again in the direction in which they are pulled.
export function RangeSlider({ labels, bounds: [least, most], step, value, onChange }: Props) {
  const [width, setWidth] = useState(0);
  const [finger] = useState(newFinger);
  const grip = useRef<{ at: number; end?: End }>(undefined);
  const [from, to] = value;
  const shareOf = (at: number) => (100 * (at - least)) / (most - least);

  function move(end: End, wanted: number) {
    const snapped = least + Math.round((wanted - least) / step) * step;
    const [lowest, highest] = end === 0 ? [least, to] : [from, most];
    const at = Math.min(Math.max(snapped, lowest), highest);
    if (at !== value[end]) onChange(end === 0 ? [at, to] : [from, at]);
  }

  function take(end: End, event: GestureResponderEvent) {
    finger.down(event);
    grip.current = { at: value[end], end: from === to ? undefined : end };
    return true; // Android's scroll view leaves the finger to us
  }

  function pull(event: GestureResponderEvent) {
    if (!grip.current || width === 0) return;
    const { at } = grip.current;
    const way = (finger.way(event).x / width) * (most - least);
    if (grip.current.end === undefined && Math.abs(way) < step / 2) return;
    const end = grip.current.end ?? (way < 0 ? 0 : 1);
    grip.current = { at, end };
    move(end, at + way);
  }

  const nudge = (end: End, how: string) => move(end, value[end] + step * (directions[how] ?? 0));

  return (
    <View style={styles.slider}>
      <View style={styles.track} />
      <View style={styles.way} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View
          style={[
            styles.track,
            styles.between,
            { left: `${shareOf(from)}%`, right: `${100 - shareOf(to)}%` },
          ]}
        />
        {([0, 1] as const).map(end => (
          <View
            key={end}
            accessible
            role="slider"
            tabIndex={0}
            aria-label={labels[end]}
            aria-valuemin={least}
            aria-valuemax={most}
            aria-valuenow={value[end]}
            aria-valuetext={value[end].toFixed(1)}
            accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
            onAccessibilityAction={({ nativeEvent }) => nudge(end, nativeEvent.actionName)}
            {...{ onKeyDown: ({ key }: { key: string }) => nudge(end, key) }}
            onStartShouldSetResponder={() => true}
            onResponderTerminationRequest={() => false}
            onResponderGrant={event => take(end, event)}
            onResponderMove={pull}
            style={[styles.grip, { left: `${shareOf(value[end])}%` }]}
          >
            <Text selectable={false} style={styles.value}>
              {value[end].toFixed(1)}
            </Text>
            <View style={styles.thumb} />
          </View>
        ))}
      </View>
    </View>
  );
}

// By the keys of a browser, and by the gestures of a screen reader.
const directions: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, decrement: -1, increment: 1 };

const styles = StyleSheet.create({
  slider: { height: 50 },
  way: { flex: 1, marginHorizontal: thumb / 2 },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: (thumb - 4) / 2,
    height: 4,
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite2,
  },
  between: { backgroundColor: Colors.active },
  grip: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: height.touch,
    marginLeft: -height.touch / 2,
    alignItems: 'center',
    justifyContent: 'space-between',
    touchAction: 'none',
    cursor: 'pointer',
  } as object,
  value: { fontFamily: Fonts.semiBold },
  thumb: { width: thumb, height: thumb, borderRadius: radius.round, backgroundColor: Colors.white },
});
