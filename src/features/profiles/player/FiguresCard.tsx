/*
 * Gives the player's and the coach's figures one shared look: a captioned picture beside a column
 * of rows. It keeps no state and knows nothing of what the rows mean.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '../../../ui/Card';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';

interface Props {
  picture: ReactNode;
  caption: string;
  /**
   * Each is wrapped and keyed by its position, so the order given is the order shown.
   */
  rows: ReactNode[];
}

// A picture at the left, rows of figures at the right.
export const FiguresCard = ({ picture, caption, rows }: Props) => (
  <Card style={styles.card}>
    <View style={styles.picture}>
      {picture}
      <Text look="note" tone="second">
        {caption}
      </Text>
    </View>
    <View style={styles.rows}>
      {rows.map((row, at) => (
        <View key={at} style={[styles.row, at > 0 && styles.next]}>
          {row}
        </View>
      ))}
    </View>
    <View style={styles.mark}>
      <Icon name="sport-padel" size={16} color={Colors.blueGrey} />
    </View>
  </Card>
);

/**
 * The dividing line is the top border of each row but the first: three rows get two lines. The
 * mark is placed absolutely and takes no room, so the rows' padding at the right is what keeps the
 * figures away from it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.xl, paddingVertical: space.l },
  picture: { alignItems: 'center', gap: space.m, marginLeft: 6, marginTop: 6 },
  rows: { flex: 1 },
  row: {
    justifyContent: 'center',
    minHeight: 60,
    paddingVertical: space.s,
    paddingRight: space.xl,
  },
  next: { borderTopWidth: 1, borderTopColor: Colors.line },
  mark: { position: 'absolute', top: space.m, right: space.m },
});
