/*
 * Shows what a move costs and lets the user agree to it. While open it asks for a quote and for
 * the booking as it is now, and works out the cost from both and the new cells. The choice between
 * cash and coins lives with the caller; changing it changes what the quote is asked for. Agreeing
 * hands the quote, the cost and the count of earlier moves to `onConfirm`, which does the moving.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import {
  getUserBooking,
  rescheduleCalculation,
  type BookedSlot,
  type Booking,
  type RescheduleQuote,
} from '../../../services/bookings';
import type { Match } from '../../../services/matches';
import { together, usePrice } from '../../../shell/load';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { FailedCard } from '../../../ui/FailedCard';
import { Sheet } from '../../../ui/layers/Sheet';
import { Picture } from '../../../ui/Picture';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { AmountCard } from '../../payments';
import { CustomRadioGroup } from './CustomRadioGroup';
import { heldCells } from './held';
import { moveCost, moveLines, type MoveCost } from './moveCost';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  userId: string;
  bookingId: string;
  /**
   * Stands in when the lookup finds no booking: the old price is then counted from these cells.
   */
  known: Booking | Match; // the booking as it was opened
  after: BookedSlot[];
  /**
   * Until it is known the sheet shows '…' and offers 0 coins.
   */
  coins?: number; // that the user has, once that is known
  withCoins: boolean;
  onWithCoins: (withCoins: boolean) => void;
  onConfirm: (quote: RescheduleQuote, cost: MoveCost, moves: number) => void; // after how many others
}

const allRows = 440; // what is consented to is seen whole, also on a short phone

// What moving a booking costs. Only a price for the present choice can be confirmed, and it starts from where the booking
// is by now: another phone may have moved it.
export function MoveSheet({
  isOpen,
  onClose,
  userId,
  bookingId,
  known,
  after,
  coins,
  withCoins,
  onWithCoins,
  onConfirm,
}: Props) {
  // The height is a share of the window. At 640 high, 440 / 640 gives about 0.69; from 792 on, 1 /
  // 1.8 is the larger share and wins.
  const window = useWindowDimensions();
  // Everything the user has is offered, not just what is needed. `moveCost` later caps the coins
  // at what is due.
  const offered = withCoins ? (coins ?? 0) : 0;
  const price = together(
    usePrice(rescheduleCalculation, [bookingId, { slotData: after, quillocoins_used: offered }], {
      when: isOpen,
    }),
    usePrice(getUserBooking, [userId, bookingId], { when: isOpen }),
  );
  // Without data both are undefined. There is no cost then, so the button is disabled and the card
  // gets no lines.
  const [quote, found] = price.data ?? [];
  const booking = found ?? known;
  // The old price comes from the cells of the fetched booking, the new one from `after`. With 500
  // before, 650 after and a fee of 118, 268 is due.
  const cost = quote && moveCost(quote, heldCells(booking), after);

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Confirmation"
      height={Math.max(1 / 1.8, allRows / window.height)}
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={onClose} />
          <Button
            title="Reschedule"
            disabled={!cost}
            onPress={() => cost && onConfirm(quote, cost, booking.reschedule ?? 0)}
          />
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
