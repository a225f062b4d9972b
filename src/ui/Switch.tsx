/*
 * Draws an on/off switch whose state belongs to the caller. A press only reports the opposite of
 * isOn; the knob slides once the new value comes back as a prop.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { glide } from './motion';
import { Colors } from './theme';
import { Touch } from './Touch';

interface Props {
  label: string; // spoken
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
}

export function Switch({ label, isOn, onChange, disabled }: Props) {
  // The value is made once and starts at the right end, so a switch that mounts as on doesn't
  // slide there first.
  const [place] = useState(() => new Animated.Value(isOn ? way : 0));
  useEffect(() => glide(place, isOn ? way : 0), [place, isOn]);
  return (
    <Touch
      role="switch"
      label={label}
      aria-checked={isOn}
      width={44}
      height={26}
      disabled={disabled}
      onPress={() => onChange(!isOn)}
    >
      <View style={[styles.track, isOn && styles.on, disabled && styles.disabled]}>
        <Animated.View style={[styles.knob, { transform: [{ translateX: place }] }]} />
      </View>
    </Touch>
  );
}

/**
 * The knob's travel: track 44, less padding 3 on both sides, less knob 20, is 18. It must change
 * with those sizes.
 */
const way = 18;

const styles = StyleSheet.create({
  track: { width: 44, height: 26, padding: 3, borderRadius: 13, backgroundColor: Colors.opwhite2 },
  on: { backgroundColor: Colors.active },
  disabled: { opacity: 0.5 },
  knob: { width: 20, height: 20, borderRadius: 10, backgroundColor: Colors.white },
});
