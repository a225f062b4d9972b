import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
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

// The outline of that share of the ring, with a round beginning, on the icons' square of 256.
function arc(share: number) {
  const scale = 256 / size;
  const to = (share: number, distance: number) => {
    const { x, y } = pointAt(share, distance);
    return `${x * scale} ${y * scale}`;
  };
  const bend = (distance: number, turn: 0 | 1) => `A${distance * scale} ${distance * scale} 0 0 ${turn} `;
  const [outer, inner] = [middle + line / 2, middle - line / 2];
  return (
    `M${to(0, outer)}${bend(outer, 1)}${to(share / 2, outer)}${bend(outer, 1)}${to(share, outer)}` +
    `L${to(share, inner)}${bend(inner, 0)}${to(share / 2, inner)}${bend(inner, 0)}${to(0, inner)}` +
    `${bend(line / 2, 1)}${to(0, outer)}Z`
  );
}

export function WinRing({ percentage }: { percentage: number }) {
  const share = Math.min(Math.max(percentage / 100, 0), 1);
  const end = pointAt(share, middle);
  return (
    <View style={styles.ring}>
      <View style={styles.track} />
      <View style={StyleSheet.absoluteFill}>
        <Icon name={{ shape: arc(share) }} size={size} />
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
