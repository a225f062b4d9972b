import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { ringShape } from '../../../ui/ringShape';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius } from '../../../ui/theme';

const size = 100;
const line = 8;
const ball = 18; // with its rim
const middle = (size - line) / 2;

// Clockwise from the top, so far from the centre.
const pointAt = (share: number, distance: number) => ({
  x: size / 2 + distance * Math.sin(share * 2 * Math.PI),
  y: size / 2 - distance * Math.cos(share * 2 * Math.PI),
});

export function WinRing({ percentage }: { percentage: number }) {
  const share = Math.min(Math.max(percentage / 100, 0), 1);
  const end = pointAt(share, middle);
  return (
    <View style={styles.ring}>
      <View style={styles.track} />
      <View style={StyleSheet.absoluteFill}>
        <Icon name={{ shape: ringShape({ size, line, sweep: share * 360 }) }} size={size} />
      </View>
      <View style={[styles.ball, { left: end.x - ball / 2, top: end.y - ball / 2 }]} />
      <Text look="title">
        {Math.round(percentage)}
        <Text style={styles.sign}>%</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  track: {
    ...StyleSheet.absoluteFill,
    borderWidth: line,
    borderRadius: radius.round,
    borderColor: Colors.opwhite1,
  },
  ball: {
    position: 'absolute',
    width: ball,
    height: ball,
    borderWidth: 2,
    borderRadius: radius.round,
    borderColor: Colors.card,
    backgroundColor: Colors.active,
  },
  sign: { fontFamily: Fonts.semiBold },
});
