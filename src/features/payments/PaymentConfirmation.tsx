import { StyleSheet, View } from 'react-native';

import { openGatewayCheckout } from '../../platform/checkout';
import { tell } from '../../shell/ask';
import { goBack } from '../../shell/navigate';
import { Button } from '../../ui/Button';
import { Screen } from '../../ui/Screen';
import { space } from '../../ui/theme';

const sample = {
  order_id: 'order_sample',
  amount: 50_000,
  prefill: { email: 'player@quillo.example', contact: '9000000000', name: 'Sample Player' },
};

const failures = {
  unpaid: 'The payment was not made.',
  unsure: 'The payment ended without an answer.',
};

// Tries out the gateway's checkout without buying anything.
export default function PaymentConfirmation() {
  async function pay() {
    const payment = await openGatewayCheckout(sample);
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
