/*
 * Draws an open ring in two layers, a faint full one and an orange one that grows to the used
 * share, with a label and value in the middle. An animated number drives a piece of state, and
 * each change of it draws a new arc.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { wantsStillness } from '../../../ui/motion';
import { ringShape } from '../../../ui/ringShape';
import { Text } from '../../../ui/Text';
import { Fonts, moveTime } from '../../../ui/theme';

const size = 180;
const line = 18;
const orange = '#FFA500';

interface Props {
  /**
   * Expected from 0 to 1: it multiplies the sweep, so 0.75 of 240 degrees fills 180.
   */
  share: number; // of 1
  from: number; // degrees clockwise from the top
  sweep: number;
  label: string;
  value: string;
}

// A ring that is open at its foot, filled as far as a plan is used.
export function UsageGauge({ share, from, sweep, label, value }: Props) {
  const filled = useGrowing(share);
  const arc = (part: number) => ({ shape: ringShape({ size, line, from, sweep: sweep * part }) });
  return (
    <View style={styles.gauge}>
      <View style={StyleSheet.absoluteFill}>
        <Icon name={arc(1)} size={size} color="#FFFFFF1A" />
      </View>
      <View style={StyleSheet.absoluteFill}>
        {filled > 0 && <Icon name={arc(filled)} size={size} color={orange} />}
      </View>
      <Text>{label}</Text>
      <Text look="title" tone={orange} center style={[styles.value, value.length > 8 && styles.long]}>
        {value}
      </Text>
    </View>
  );
}

// No transform bends an arc: its shape is drawn anew for each step.
function useGrowing(toValue: number) {
  // Made once and kept, so a changed share grows on from where the ring stands and not from 0.
  const [growth] = useState(() => new Animated.Value(0));
  const [shown, show] = useState(0);
  // The listener has to be there before the start, or the first values would not reach the state.
  // The native driver stays off because the values are needed in JavaScript.
  useEffect(() => {
    const listener = growth.addListener(({ value }) => show(value));
    const duration = wantsStillness() ? 0 : moveTime;
    Animated.timing(growth, {
      toValue,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start();
    return () => growth.removeListener(listener);
  }, [growth, toValue]);
  return shown;
}

/**
 * The value gets 144 of the 180, clear of the ring on both sides. "17/30 Days" has ten characters
 * and takes the smaller font.
 */
const styles = StyleSheet.create({
  gauge: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  value: { maxWidth: size - 2 * line, fontFamily: Fonts.semiBold },
  long: { fontSize: 20 },
});
