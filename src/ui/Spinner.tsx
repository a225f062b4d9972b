import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { Icon } from './Icon';
import { wantsStillness } from './motion';

interface Props {
  size?: number;
  color?: string;
}

export function Spinner({ size, color }: Props) {
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (wantsStillness()) return;
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[styles.box, { transform: [{ rotate }] }]}>
      <Icon name="spinner" size={size} color={color} />
    </Animated.View>
  );
}

// Stretched by its parent, it would fly in a circle.
const styles = StyleSheet.create({ box: { alignSelf: 'center' } });
