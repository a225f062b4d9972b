import { StyleSheet, View } from 'react-native';

import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';

const meanings = {
  Booked: Colors.blockedSlots,
  Break: Colors.breakSlots,
  Available: Colors.availableSlots,
  Selected: Colors.active,
};

// What the colours of the times say. Each time speaks its own.
export const Legend = () => (
  <View aria-hidden style={styles.legend}>
    {Object.entries(meanings).map(([meaning, backgroundColor]) => (
      <View key={meaning} style={styles.meaning}>
        <View style={[styles.swatch, { backgroundColor }]} />
        <Text look="note">{meaning}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.s },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 18, height: 18, borderRadius: radius.cell },
});
