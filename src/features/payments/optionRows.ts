// The switches for what a player has of their own.
import { inHours } from '../../rules/rounded';
import type { OptionRow } from './CheckoutOptions';
import type { Checkout } from './useCheckout';
import type { useMeans } from './useMeans';

type Means = ReturnType<typeof useMeans>;

/**
 * A missing pass and one with zero hours both leave the row out.
 */
export const passRow = ({ pass }: Pick<Checkout, 'pass'>): OptionRow => ({
  option: 'pass',
  title: 'Redeem Hourly Pass',
  note: `Available Sessions: ${inHours(pass?.total_hours)}`,
  isThere: Boolean(pass?.total_hours),
});

/**
 * Whatever is not undefined counts as a membership here, whereas passRow goes by the hours left.
 */
export const membershipRow = ({ membership }: Means): OptionRow => ({
  option: 'membership',
  title: 'Individual Membership',
  note: 'Unlimited Sessions',
  isThere: membership !== undefined,
});

/**
 * The title comes from the caller; a balance of 0 hides the row.
 */
export const coinsRow = ({ coins }: Means, title: string): OptionRow => ({
  option: 'coins',
  title,
  note: 'Available Quillo Coins:',
  coins,
  isThere: coins > 0,
});
