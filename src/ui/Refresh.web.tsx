import { useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type RefreshControlProps,
} from 'react-native';

import { glide } from './motion';
import { Spinner } from './Spinner';
import { Colors } from './theme';

interface Props extends RefreshControlProps {
  children?: ReactNode; // what scrolls: React Native hands it over
}

const heightOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? 0;
const enough = 64;

// React Native's own does nothing in a browser. It wraps what scrolls there, so a pull at its top can be felt here.
export function Refresh({ enabled = true, refreshing, onRefresh, style, children }: Props) {
  const place = useRef<View>(null);
  const from = useRef<number>(undefined);
  const way = useRef(0);
  const [pull] = useState(() => new Animated.Value(0));

  const touch = {
    onTouchStart: (event: GestureResponderEvent) => {
      const scroller = (place.current as unknown as HTMLElement).firstElementChild;
      from.current = enabled && scroller?.scrollTop === 0 && !refreshing ? heightOf(event) : undefined;
    },
    onTouchMove: (event: GestureResponderEvent) => {
      if (from.current === undefined) return;
      way.current = Math.min(Math.max(0, (heightOf(event) - from.current) / 2), enough + 16);
      pull.setValue(way.current);
    },
    onTouchEnd: () => {
      if (way.current >= enough) onRefresh?.();
      way.current = 0;
      glide(pull, 0);
    },
  };

  return (
    <View ref={place} style={[style, styles.place]} {...touch}>
      {children}
      <Animated.View
        pointerEvents="none"
        style={[styles.sign, { transform: [{ translateY: refreshing ? enough : pull }] }]}
      >
        <Spinner size={20} color={Colors.active} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', overscrollBehaviorY: 'contain' } as object, // what holds it may scroll sideways
  sign: {
    position: 'absolute',
    top: -44,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 18,
    backgroundColor: Colors.bluedark,
  },
});
