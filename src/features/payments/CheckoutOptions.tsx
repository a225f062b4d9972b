import type { Coupon } from '../../services/clubs';
import { confirm } from '../../shell/ask';
import { Rows } from '../../ui/Rows';
import { ApplyCoupons, CouponOutline } from './ApplyCoupons';
import type { CouponUse } from './couponCheck';
import { MeansNotLoaded } from './MeansNotLoaded';
import { isOffered, type Option } from './options';
import { OptionOutline, OptionSwitch, type OptionWords } from './OptionSwitch';
import type { Checkout } from './useCheckout';
import type { useMeans } from './useMeans';

export interface OptionRow extends OptionWords {
  option: Option;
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
  const { chosen, turn, arePlansUnknown } = checkout;
  return (
    <>
      {arePlansUnknown && <CouponOutline />}
      {!arePlansUnknown && isOffered('coupon', chosen) && (
        <ApplyCoupons
          {...couponUse}
          applied={checkout.coupon}
          total={checkout.couponTotal}
          onApply={coupon => {
            checkout.applyCoupon(coupon);
            onCoupon?.(coupon);
          }}
          onRemove={() => turn('coupon', false)}
        />
      )}
      <OptionSwitches checkout={checkout} rows={rows} />
    </>
  );
}

interface SwitchesProps extends Pick<Props, 'rows'> {
  checkout: ReturnType<typeof useMeans> & Pick<Checkout, 'chosen' | 'has' | 'turn'>;
}

export function OptionSwitches({ checkout, rows }: SwitchesProps) {
  const { chosen, has, turn, arePlansUnknown, areCoinsUnknown, notLoaded } = checkout;
  const offered = rows.filter(
    ({ option, isThere }) =>
      isOffered(option, chosen) && (isThere || has(option) || (option === 'coins' && areCoinsUnknown)),
  );
  // No switch stands before it is known which ones stand above it.
  const waitsAt = (place: number) =>
    arePlansUnknown ||
    (areCoinsUnknown && offered.slice(0, place + 1).some(({ option }) => option === 'coins'));

  async function change({ option, asks = {} }: OptionRow, isOn: boolean) {
    const [question] = chosen.map(other => asks[other]).filter(Boolean);
    if (!isOn || !question || (await isSure(question))) turn(option, isOn);
  }

  return (
    <>
      {offered.length > 0 && (
        <Rows>
          {offered.map((row, place) =>
            waitsAt(place) ? (
              <OptionOutline key={row.option} />
            ) : (
              <OptionSwitch
                key={row.option}
                {...row}
                isOn={has(row.option)}
                onChange={isOn => change(row, isOn)}
              />
            ),
          )}
        </Rows>
      )}
      {notLoaded.length > 0 && <MeansNotLoaded names={notLoaded} onRetry={checkout.loadAgain} />}
    </>
  );
}

const isSure = (description: string) =>
  confirm({
    title: 'Confirmation',
    description,
    yes: 'OK',
  });
