import { Children, use, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldsWait } from '../../../ui/FieldFrame';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../ui/theme';

export function Tiles({ columns, children }: { columns: number; children: ReactNode }) {
  const gap = columns > 4 ? space.xs : space.s;
  return (
    <View style={[styles.grid, { marginRight: -gap, rowGap: gap }]}>
      {Children.map(children, tile => (
        <View style={{ width: `${100 / columns}%`, paddingRight: gap }}>{tile}</View>
      ))}
    </View>
  );
}

interface Props {
  title: string;
  label?: string; // spoken in its place
  isChosen?: boolean;
  isTaken?: boolean;
  onPress?: () => void; // without it the tile only tells
}

// A court, a weekday, the points of a round.
export function Tile({ title, label, isChosen = false, isTaken = false, onPress }: Props) {
  const waits = use(FieldsWait);
  const look = [styles.tile, isChosen && styles.chosen, isTaken && styles.taken];
  const words = (
    <Text center lines={2} tone={isTaken ? 'second' : 'first'} style={styles.words}>
      {title}
    </Text>
  );
  if (!onPress) return <View style={look}>{words}</View>;
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={isChosen}
      disabled={isTaken || waits}
      onPress={onPress}
      style={look}
    >
      {words}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    height: height.touch,
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: radius.field,
    backgroundColor: Colors.opwhite,
  },
  chosen: { backgroundColor: Colors.active },
  taken: { backgroundColor: Colors.disabled },
  words: { fontFamily: Fonts.semiBold, lineHeight: 17 },
});
