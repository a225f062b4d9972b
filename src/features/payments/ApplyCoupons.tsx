import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { applyCoupon, type Coupon, type Numeric } from '../../services/clubs';
import { useAction } from '../../shell/act';
import { sendCleverTapEvent } from '../../shell/analytics';
import { useUser } from '../../store/store';
import { Card } from '../../ui/Card';
import { Field } from '../../ui/Field';
import { Icon } from '../../ui/Icon';
import { Outline } from '../../ui/Outline';
import { Text } from '../../ui/Text';
import { Colors, height, radius, space, textLooks } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { couponCheck, type CouponUse } from './couponCheck';

interface Props extends CouponUse {
  applied?: Coupon;
  total?: Numeric; // what the coupon would make cheaper
  onApply: (coupon: Coupon) => void;
  onRemove: () => void;
}

export function ApplyCoupons({ applied, total, onApply, onRemove, ...use }: Props) {
  const user = useUser();
  const [code, setCode] = useState('');
  const [refusal, setRefusal] = useState<string>();

  const { run: apply, isRunning } = useAction(
    () => applyCoupon({ ...couponCheck(code, user, use), total_amount: total }),
    {
      done(coupon) {
        setRefusal(undefined);
        setCode(''); // however the coupon goes, the field is empty then
        onApply(coupon);
        sendCleverTapEvent('Booking Summary Coupon Applied', { Coupon: code });
      },
      failed({ message }) {
        setRefusal(message);
        sendCleverTapEvent('Booking Summary Coupon Failed', { Coupon: code });
      },
    },
  );

  const isShort = code.length < 3;
  const button = applied
    ? { title: 'REMOVE', press: onRemove, isOff: false }
    : { title: 'APPLY', press: () => apply(), isOff: isShort || isRunning };
  return (
    <Card style={styles.card}>
      <Text look="strong">Apply Coupon</Text>
      <Field
        label="Coupon code"
        isLabelHidden
        placeholder="Enter Coupon Code"
        autoCapitalize="characters"
        autoCorrect={false}
        readOnly={applied !== undefined}
        value={applied?.coupon_name ?? code}
        onChange={setCode}
        onSubmitEditing={() => applied || isShort || apply()}
        error={applied ? undefined : refusal}
        left={<Icon name="seal-percent" size={20} color={applied ? Colors.toastSuccess : Colors.blueGrey} />}
        right={
          <Touch height={22} disabled={button.isOff} onPress={button.press}>
            <Text look="strong" tone={Colors.active} style={button.isOff && styles.off}>
              {button.title}
            </Text>
          </Touch>
        }
      />
      {applied && (
        <View role="status" style={styles.success}>
          <Icon name="check-circle" filled size={16} color={Colors.toastSuccess} />
          <Text look="note" tone={Colors.toastSuccess}>
            Coupon Applied Successfully
          </Text>
        </View>
      )}
    </Card>
  );
}

export const CouponOutline = () => (
  <Card style={styles.card}>
    <View style={styles.title}>
      <Outline width="35%" />
    </View>
    <Outline height={height.button} round={radius.field} />
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: space.s },
  title: { height: textLooks.strong.lineHeight, justifyContent: 'center' },
  off: { opacity: 0.7 },
  success: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
