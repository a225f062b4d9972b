import { toPaise, toRupees } from '../../rules/money';
import type { PriceCalculation } from '../../services/clubs';
import type { Bought } from './payForOrder';
import type { Checkout } from './useCheckout';

// After a lost answer the coins are spent, and the newest price counts without them: the order tells what was paid.
export function asPaid(
  price: PriceCalculation,
  { chosen }: Pick<Checkout, 'chosen'>,
  { amount }: Pick<Bought, 'amount'>,
): PriceCalculation {
  if (!chosen.includes('coins')) return price;
  const due = toPaise(price.pay_now) + toPaise(price.quillocoins_using);
  return { ...price, pay_now: toRupees(amount), quillocoins_using: toRupees(Math.max(0, due - amount)) };
}
