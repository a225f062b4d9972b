import { StyleSheet, View } from 'react-native';

import type { Coupon } from '../../services/clubs';
import { confirm } from '../../shell/ask';
import { Picture } from '../../ui/Picture';
import { Rows } from '../../ui/Rows';
import { Switch } from '../../ui/Switch';
import { Text } from '../../ui/Text';
import { height, space } from '../../ui/theme';
import { ApplyCoupons, type CouponUse } from './ApplyCoupons';
import { isOffered, type Option } from './options';
import type { Checkout } from './useCheckout';

export interface OptionRow {
  option: Option;
  title: string;
  note: string;
  coins?: number; // behind the note
  isThere: boolean; // the player has it, or the club offers it
  asks?: Partial<Record<Option, string>>; // before it takes the place of another one
}

interface Props extends CouponUse {
  checkout: Checkout;
  rows: OptionRow[];
  onCoupon?: (coupon: Coupon) => void;
}

// Coupon and switches. What can't stand beside the chosen ones is not there.
export function CheckoutOptions({ checkout, rows, onCoupon, ...couponUse }: Props) {
  const { chosen, has, turn } = checkout;
  const offered = rows.filter(({ option, isThere }) => isThere && isOffered(option, chosen));

  async function change({ option, asks = {} }: OptionRow, isOn: boolean) {
    const [question] = chosen.map(other => asks[other]).filter(Boolean);
    if (!isOn || !question || (await isSure(question))) turn(option, isOn);
  }

  return (
    <>
      {isOffered('coupon', chosen) && (
        <ApplyCoupons
          {...couponUse}
          applied={checkout.coupon}
          total={checkout.listPrice}
          onApply={coupon => {
            checkout.applyCoupon(coupon);
            onCoupon?.(coupon);
          }}
          onRemove={() => turn('coupon', false)}
        />
      )}
      {offered.length > 0 && (
        <Rows>
          {offered.map(row => (
            <View key={row.option} style={styles.row}>
              <View style={styles.words}>
                <Text look="strong">{row.title}</Text>
                <View style={styles.note}>
                  <Text look="note" tone="second">
                    {row.note}
                  </Text>
                  {row.coins !== undefined && (
                    <>
                      <Picture art="coin" width={14} height={14} />
                      <Text look="note" tone="second">
                        {row.coins}
                      </Text>
                    </>
                  )}
                </View>
              </View>
              <Switch label={row.title} isOn={has(row.option)} onChange={isOn => change(row, isOn)} />
            </View>
          ))}
        </Rows>
      )}
    </>
  );
}

const isSure = (description: string) =>
  confirm({
    title: 'Confirmation',
    description,
    yes: 'OK',
  });

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row,
    paddingVertical: space.m,
  },
  words: { flex: 1 },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
