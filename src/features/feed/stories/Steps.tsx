import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { newFinger } from '../../../ui/finger';
import { Pressable } from '../../../ui/Pressable';

const halves = [
  ['Previous story', -1],
  ['Next story', 1],
] as const;

// A tap on the left or right half, or a drag, which is one step however far it goes.
export function Steps({ onStep }: { onStep: (by: 1 | -1) => void }) {
  const [finger] = useState(newFinger);
  const isDrag = useRef(false);

  function release(event: GestureResponderEvent) {
    isDrag.current = true; // a mouse goes on to click what it was dragged over
    setTimeout(() => (isDrag.current = false));
    onStep(finger.way(event).x < 0 ? 1 : -1);
  }

  return (
    <View
      onStartShouldSetResponderCapture={finger.down}
      onMoveShouldSetResponderCapture={event => Math.abs(finger.way(event).x) > 50}
      onResponderRelease={release}
      style={styles.halves}
    >
      {halves.map(([label, by]) => (
        <Pressable
          key={label}
          role="button"
          aria-label={label}
          onPress={() => isDrag.current || onStep(by)}
          style={styles.half}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  halves: { ...StyleSheet.absoluteFill, flexDirection: 'row', touchAction: 'none' } as object,
  half: { flex: 1, touchAction: 'none' } as object,
});
