import { StyleSheet } from 'react-native';

import type { Loading } from '../../shell/load';
import { Emphasis } from '../../ui/Emphasis';
import { FailedCard } from '../../ui/FailedCard';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { AmountCard } from './AmountCard';
import type { PriceLine } from './priceLines';

export interface PayableProps<Price> {
  title: string; // before the payee's name
  price: Loading<Price>;
  lines: (price: Price) => PriceLine[];
}

// Who gets the money, and how much.
export const Payable = <Price,>({ title, price: { data, failure, refresh }, lines }: PayableProps<Price>) => (
  <>
    <Text look="note" tone="second" style={styles.payee}>
      {title} <Emphasis>Tessaro Private Limited</Emphasis>
    </Text>
    {failure && !data ? (
      <FailedCard title="The price did not load" reason={failure.message} onRetry={refresh} />
    ) : (
      <AmountCard lines={data ? lines(data) : undefined} />
    )}
  </>
);

const styles = StyleSheet.create({ payee: { marginTop: space.s } });
