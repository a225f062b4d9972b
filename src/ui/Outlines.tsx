import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from './Card';
import { Outline } from './Outline';
import { space } from './theme';

interface Props {
  count?: number;
  children?: ReactNode; // one of them; a card with a face and two lines unless told
}

// Stands in the place of a list that loads.
export const Outlines = ({ count = 3, children }: Props) => (
  <View role="progressbar" aria-label="Loading" style={styles.list}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index}>{children ?? <Person />}</View>
    ))}
  </View>
);

const Person = () => (
  <Card style={styles.person}>
    <Outline width={44} height={44} />
    <View style={styles.lines}>
      <Outline width="60%" />
      <Outline width="35%" />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  list: { gap: space.m },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  lines: { flex: 1, gap: space.s },
});
