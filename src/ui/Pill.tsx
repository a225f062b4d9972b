import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, radius, space } from './theme';

interface Props {
  fill?: string;
  height?: number;
  children: ReactNode;
}

// As wide as its content, in a row as in a column.
export const Pill = ({ fill = Colors.opwhite, height = 22, children }: Props) => (
  <View style={styles.place}>
    <View style={[styles.pill, { height, backgroundColor: fill }]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: 10,
    borderRadius: radius.round,
  },
});
