import { useState } from 'react';

import { toPaise, toRupees } from '../../../rules/money';
import type { Match } from '../../../services/matches';
import { joinMatchCalculation, type JoinPrice } from '../../../services/matchPlay';
import { usePrice, type Options } from '../../../shell/load';
import {
  coinsRow,
  membershipRow,
  OptionSwitches,
  Payable,
  priceLines,
  useMeans,
  withOption,
  type Option,
  type PriceLine,
} from '../../payments';
import { isSplit } from '../matchRights';
import type { Way } from './joinRequest';

// How a player pays for a seat: with coins, by a membership, or in cash.
export function useShare(match: Match, userId: string, { when }: Options) {
  const means = useMeans(userId, match.facility?._id ?? '');
  const [chosen, setChosen] = useState<Option[]>([]);
  const price = usePrice(joinMatchCalculation, [match._id], { when: when && isSplit(match) });
  const has = (option: Option) => chosen.includes(option);
  const way: Way = {
    coins: has('coins') ? toPaise(means.coins) : undefined,
    membershipId: has('membership') ? means.membership?.imembership_id?._id : undefined,
  };
  const isDue = isSplit(match) && way.membershipId === undefined;
  return {
    ...means,
    amount: match.split_amount ?? 0,
    chosen,
    has,
    turn: (option: Option, isOn: boolean) => setChosen(before => withOption(option, isOn, before)),
    way,
    price,
    isDue,
    // Nobody pays cash because their membership came late.
    isKnown: !isDue || (price.data !== undefined && !means.arePlansUnknown),
  };
}

export type Share = ReturnType<typeof useShare>;

export const ShareOptions = ({ share }: { share: Share }) => (
  <>
    <OptionSwitches
      checkout={share}
      rows={[membershipRow(share), ...(share.amount > 0 ? [coinsRow(share, 'Pay By Quillo Coins')] : [])]}
    />
    {share.isDue && (
      <Payable title="Amount Payable to" price={share.price} lines={court => linesOf(court, share)} />
    )}
  </>
);

// The court's price, the one share of it, and what the coins leave of that.
export function linesOf(court: JoinPrice, { amount, way }: Share): PriceLine[] {
  const { slot_amount: price, gst, discounted_amount: discount, sub_total_amount: total } = court;
  const used = Math.min(way.coins ?? 0, amount);
  const coins = { used: toRupees(used), cash: toRupees(amount - used), cashLabel: 'Pay Cash' };
  return priceLines(
    { price, gst, discount, total, grandtotal: court.payable_amount },
    { share: toRupees(amount), coins: way.coins === undefined ? undefined : coins },
  );
}
