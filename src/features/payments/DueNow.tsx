import { StyleSheet, View } from 'react-native';

import { Outline } from '../../ui/Outline';
import { Text } from '../../ui/Text';
import type { PayableProps } from './Payable';

interface Props {
  amount?: string;
  hasFailed?: boolean; // why stands in the page
}

// What is charged stands above the button that charges it, however far the page is scrolled.
export const DueNow = ({ amount, hasFailed }: Props) => (
  <View style={styles.row}>
    <Text tone="second">To pay now</Text>
    {amount !== undefined ? (
      <Text look="heading">{amount}</Text>
    ) : hasFailed ? (
      <Text tone="second">did not load</Text>
    ) : (
      <Outline width={64} />
    )}
  </View>
);

export const PriceDue = <Price,>({ price: { data, failure }, lines }: Omit<PayableProps<Price>, 'title'>) => (
  <DueNow
    amount={data && lines(data).find(({ isTotal }) => isTotal)?.amount}
    hasFailed={failure !== undefined}
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
});
