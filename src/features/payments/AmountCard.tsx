import { StyleSheet, View } from 'react-native';

import { Card } from '../../ui/Card';
import { Outline } from '../../ui/Outline';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import type { PriceLine } from './priceLines';

// A price, line by line. While it is asked for, quiet bars stand in its place.
export const AmountCard = ({ lines }: { lines?: PriceLine[] }) => (
  <Card>{lines?.map(line => <Line key={line.label} {...line} />) ?? <Waiting />}</Card>
);

const Line = ({ label, note, amount, withCoin, above, isTotal }: PriceLine) => (
  <View style={[styles.row, above && styles[above], isTotal && styles.total]}>
    <Text tone={isTotal ? 'first' : 'second'} look={isTotal ? 'heading' : 'body'} style={styles.label}>
      {label}
      {note !== undefined && (
        <Text look="note" tone="third">
          {note}
        </Text>
      )}
      :
    </Text>
    {withCoin && <Picture art="coin" width={16} height={16} />}
    <Text look={isTotal ? 'heading' : 'strong'} style={[styles.amount, !isTotal && styles.small]}>
      {amount}
    </Text>
  </View>
);

// As high as a price without a discount, so that nothing jumps.
const Waiting = () => (
  <View role="progressbar" aria-label="The price is calculated">
    <Bars />
    <Bars />
    <View style={[styles.line, styles.total]}>
      <Bars />
    </View>
  </View>
);

const Bars = () => (
  <View style={[styles.row, styles.apart]}>
    <Outline width="35%" />
    <Outline width={64} />
  </View>
);

const rowHeight = 28;

const line = {
  minHeight: 1 + space.xs + rowHeight,
  marginTop: space.xs,
  paddingTop: space.xs,
  borderTopWidth: 1,
  borderColor: Colors.line,
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: rowHeight },
  apart: { justifyContent: 'space-between' },
  line,
  dashes: { ...line, borderStyle: 'dashed' },
  total: { minHeight: 40 },
  label: { flex: 1 },
  amount: { fontVariant: ['tabular-nums'] },
  small: { fontSize: 14, lineHeight: 20 },
});
