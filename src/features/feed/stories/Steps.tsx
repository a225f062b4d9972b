import { useRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { Pressable } from '../../../ui/Pressable';

const halves = [
  ['Previous story', -1],
  ['Next story', 1],
] as const;

// A tap on the left or right half, or a drag, which is one step however far it goes.
export function Steps({ onStep }: { onStep: (by: 1 | -1) => void }) {
  const touch = useRef({ from: 0, isDrag: false });
  const travel = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - touch.current.from;

  function begin({ nativeEvent }: GestureResponderEvent) {
    touch.current = { from: nativeEvent.pageX, isDrag: false };
    return false;
  }

  function release(event: GestureResponderEvent) {
    touch.current.isDrag = true; // a mouse goes on to click what it was dragged over
    setTimeout(() => (touch.current.isDrag = false));
    onStep(travel(event) < 0 ? 1 : -1);
  }

  return (
    <View
      onStartShouldSetResponderCapture={begin}
      onMoveShouldSetResponderCapture={event => Math.abs(travel(event)) > 50}
      onResponderRelease={release}
      style={styles.halves}
    >
      {halves.map(([label, by]) => (
        <Pressable
          key={label}
          role="button"
          aria-label={label}
          onPress={() => touch.current.isDrag || onStep(by)}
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
