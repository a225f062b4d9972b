/*
 * Draws one court as a card of fixed size, with its name and type above and its price and slot
 * length below.
 */
import { StyleSheet, View } from 'react-native';

import { minutesDifference } from '../../../rules/clubTime';
import type { FacilityCourt } from '../../../services/clubs';
import { Card } from '../../../ui/Card';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';

/**
 * Shared with the strip of courts and with the outline shown while the profile loads, so that
 * cards and placeholders have the same size.
 */
export const courtSize = { width: 164, height: 104 };

export function CourtCard({ court, onPress }: { court: FacilityCourt; onPress?: () => void }) {
  const { name, type, slot_price, start_time, end_time } = court;
  // The length of a slot, from its start to its end.
  const minutes = minutesDifference(start_time, end_time);
  // A price of 0 is still shown, as ₹0; only an undefined one is left out. Minutes that are zero,
  // negative or not a number are left out too.
  return (
    <Card onPress={onPress} style={[courtSize, styles.card]}>
      <View>
        <Text look="strong" lines={2} style={styles.name}>
          {name || 'Court'}
        </Text>
        <Text look="note" tone="second" lines={1}>
          {type}
        </Text>
      </View>
      <View style={styles.price}>
        {slot_price !== undefined && <Text look="strong">₹{slot_price}</Text>}
        {minutes > 0 && (
          <Text look="note" tone="second">
            ({minutes} mins)
          </Text>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between' },
  name: { lineHeight: 20 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
});
