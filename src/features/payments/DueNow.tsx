import { StyleSheet, View } from 'react-native';

import { Outline } from '../../ui/Outline';
import { Text } from '../../ui/Text';

// What is charged stands above the button that charges it, however far the page is scrolled.
export const DueNow = ({ amount }: { amount?: string }) => (
  <View style={styles.row}>
    <Text tone="second">To pay now</Text>
    {amount === undefined ? <Outline width={64} /> : <Text look="heading">{amount}</Text>}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
});
