import { StyleSheet, View } from 'react-native';

import { openGatewayCheckout } from '../../platform/checkout';
import { tell } from '../../shell/ask';
import { goBack } from '../../shell/navigate';
import { Button } from '../../ui/Button';
import { Screen } from '../../ui/Screen';
import { space } from '../../ui/theme';

const sample = {
  order_id: 'order_sample',
  prefill: { email: 'player@quillo.example', contact: '9000000000', name: 'Sample Player' },
};

const failures = {
  unpaid: 'The payment was not made.',
  unsure: 'The payment ended without an answer.',
};

export const PaymentConfirmation = () => <Sample amount={500_00} />;
export const EventPayment = () => <Sample amount={1_00} />;

// Tries out the gateway's checkout without buying anything.
function Sample({ amount }: { amount: number }) {
  async function pay() {
    const payment = await openGatewayCheckout({ ...sample, amount });
    const description =
      typeof payment === 'string' ? failures[payment] : `Success: ${payment.razorpay_payment_id}`;
    tell(description);
  }

  return (
    <Screen
      name="Confirm Booking"
      foot={
        <View style={styles.buttons}>
          <Button title="Confirm Booking and Pay" onPress={pay} />
          <Button title="Cancel" look="quiet" onPress={goBack} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ buttons: { gap: space.m } });
