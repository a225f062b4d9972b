import { rounded } from '../../../rules/rounded';
import type { PriceCalculation } from '../../../services/clubs';
import { priceLines, type Checkout, type PriceLine } from '../../payments';

// `percentNow`: the part of the price that is due in the app when the rest is paid at the club.
export function checkoutLines(
  price: PriceCalculation,
  { chosen, coupon }: Pick<Checkout, 'chosen' | 'coupon'>,
  percentNow: number,
  match?: { share?: number }, // one player's, of a split price
): PriceLine[] {
  const lines = priceLines(
    {
      price: price.slot_amount,
      gst: price.gst,
      discount: price.discounted_amount,
      total: price.sub_total_amount,
      grandtotal: price.payable_amount,
    },
    {
      share: match?.share,
      atClub: chosen.includes('atClub')
        ? { percentNow, now: price.total_amount_pay, later: price.remaining_amount }
        : undefined,
      couppercent: coupon?.is_fixed ? 0 : coupon?.percentage,
      coins: chosen.includes('coins') ? { used: price.quillocoins_using, cash: price.pay_now } : undefined,
    },
  );
  if (chosen.includes('pass')) {
    lines.push({
      label: 'Hourly Pass applied',
      amount: `${rounded(price.hourlyPass)} ${match ? 'hrs' : 'hr'}`,
      above: 'line',
    });
  }
  return lines;
}
