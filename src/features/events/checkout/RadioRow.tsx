/*
 * Draws one option of a radio group as a ring with a title; the caller holds the choice and passes
 * it in as `isChosen`.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../ui/Text';
import { Colors, height, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

interface Props {
  title: string;
  isChosen: boolean;
  onPress?: () => void; // without it the row only tells
}

export const RadioRow = ({ title, isChosen, onPress }: Props) => (
  <Touch role="radio" aria-checked={isChosen} onPress={onPress} style={styles.row}>
    <View style={[styles.ring, isChosen && styles.chosen]}>{isChosen && <View style={styles.dot} />}</View>
    <Text look="entry" tone={isChosen ? 'first' : 'second'} style={styles.words}>
      {title}
    </Text>
  </Touch>
);

/**
 * The dot has no size of its own: it fills what border and padding leave of the ring, 20 - 2 ×
 * (1.5 + 2.5) = 12 across. Changing any of these resizes it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: height.touch },
  ring: {
    width: 20,
    height: 20,
    padding: 2.5,
    borderWidth: 1.5,
    borderRadius: radius.round,
    borderColor: Colors.blueGrey,
  },
  chosen: { borderColor: Colors.active },
  dot: { flex: 1, borderRadius: radius.round, backgroundColor: Colors.active },
  words: { flex: 1 },
});
