import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { rescheduleCalculation, type BookedSlot, type RescheduleQuote } from '../../../services/bookings';
import { usePrice } from '../../../shell/load';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { FailedCard } from '../../../ui/FailedCard';
import { Sheet } from '../../../ui/layers/Sheet';
import { Picture } from '../../../ui/Picture';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { AmountCard } from '../../payments';
import { CustomRadioGroup } from './CustomRadioGroup';
import { moveCost, moveLines, type MoveCost } from './moveCost';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  bookingId: string;
  before: BookedSlot[];
  after: BookedSlot[];
  coins?: number; // that the user has, once that is known
  withCoins: boolean;
  onWithCoins: (withCoins: boolean) => void;
  onConfirm: (quote: RescheduleQuote, cost: MoveCost) => void;
}

const allRows = 440; // what is consented to is seen whole, also on a short phone

// What moving a booking costs. Only a price for the present choice can be confirmed.
export function MoveSheet({
  isOpen,
  onClose,
  bookingId,
  before,
  after,
  coins,
  withCoins,
  onWithCoins,
  onConfirm,
}: Props) {
  const window = useWindowDimensions();
  const offered = withCoins ? (coins ?? 0) : 0;
  const price = usePrice(rescheduleCalculation, [bookingId, { slotData: after, quillocoins_used: offered }], {
    when: isOpen,
  });
  const quote = price.data;
  const cost = quote && moveCost(quote, before, after);

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Confirmation"
      height={Math.max(1 / 1.8, allRows / window.height)}
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={onClose} />
          <Button title="Reschedule" disabled={!cost} onPress={() => cost && onConfirm(quote, cost)} />
        </Buttons>
      }
    >
      <CustomRadioGroup
        selectedId={withCoins ? 'QuilloCoin' : 'Cash'}
        onPress={id => onWithCoins(id === 'QuilloCoin')}
        radioButtons={[
          { id: 'Cash', content: <Text>Pay by Cash</Text> },
          {
            id: 'QuilloCoin',
            content: (
              <>
                <Text>Pay by Quillo Coins</Text>
                <View style={styles.coins}>
                  <Text look="note" tone="second">
                    Available:
                  </Text>
                  <Picture art="coin" width={14} height={14} />
                  <Text look="note" tone="second">
                    {coins ?? '…'}
                  </Text>
                </View>
              </>
            ),
          },
        ]}
      />
      {price.failure ? (
        <FailedCard title="The charges did not load" reason={price.failure.message} onRetry={price.refresh} />
      ) : (
        <AmountCard lines={cost && moveLines(quote, cost)} />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  coins: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
