/*
 * Lays out a profile's numbers in a row, each over its label. A counter with a list opens the
 * screen of those people when pressed; one without has no press handler.
 */
import { StyleSheet, View } from 'react-native';

import { navigateToScreen } from '../../../shell/navigate';
import { Text } from '../../../ui/Text';
import { height } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

export interface Counter {
  /**
   * Also the key of its figure, so labels within one row must differ.
   */
  label: string;
  count?: number | string; // none stands there when the service doesn't tell
  list?: { id: string; type: string }; // of the people behind the number
}

/**
 * Up to three stand with space around them. From four on, the first and last move out to the
 * edges, which leaves more room between them.
 */
export const Counters = ({ counters }: { counters: Counter[] }) => (
  <View style={[styles.counters, counters.length > 3 && styles.many]}>
    {counters.map(({ list, ...counter }) => (
      <Touch key={counter.label} onPress={list && (() => navigateToScreen('follower', list))}>
        <Figure {...counter} />
      </Touch>
    ))}
  </View>
);

// A number over what it counts.
export const Figure = ({ label, count }: Omit<Counter, 'list'>) => (
  <View style={styles.figure}>
    <Text look="heading" style={styles.count}>
      {count}
    </Text>
    <Text look="note" tone="second" center>
      {label}
    </Text>
  </View>
);

/**
 * The count's minimum height keeps the labels level when a number is missing, and the figure's
 * minimum size keeps a short one, such as "0", large enough to touch.
 */
const styles = StyleSheet.create({
  counters: { flexDirection: 'row', justifyContent: 'space-around' },
  many: { justifyContent: 'space-between' },
  figure: { alignItems: 'center', justifyContent: 'center', minWidth: height.touch, minHeight: height.touch },
  count: { minHeight: 24 },
});
