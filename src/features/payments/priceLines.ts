import { formatRupees, toPaise } from '../../rules/money';
import { rounded } from '../../rules/rounded';
import type { BookingCalculation } from '../../services/bookings';
import type { Numeric } from '../../services/clubs';

export interface PriceLine {
  label: string;
  note?: string; // in smaller letters behind the label
  amount: string;
  withCoin?: boolean;
  above?: 'line' | 'dashes';
  isTotal?: boolean; // what is charged
}

// Rupees and coins, as the services send them.
export interface Price {
  price: Numeric;
  gst: Numeric;
  discount?: Numeric;
  extra?: Numeric; // what a moved booking's new times cost more
  total: Numeric; // less the discount
  grandtotal?: Numeric; // with GST: a court shows it only beside a discount
}

export interface PriceOptions {
  isPanelty?: boolean; // the first line is the fee for moving a booking
  isPackage?: boolean; // it is the fee for an event's categories
  players?: string; // '2': the first line is an event's fee for so many, which contains its GST
  couppercent?: Numeric;
  share?: Numeric; // one player's, of a split price
  atClub?: { percentNow: number; now: Numeric; later: Numeric }; // a part is paid at the club
  coins?: { used: Numeric; cash: Numeric; cashLabel?: string };
}

const rupees = (amount: Numeric) => formatRupees(toPaise(amount));

// They end with what is charged.
export function priceLines(
  { price, gst, discount = 0, extra = 0, total, grandtotal = 0 }: Price,
  { isPanelty, isPackage, players, couppercent = 0, share, atClub, coins }: PriceOptions = {},
): PriceLine[] {
  const isReduced = Number(discount) > 0;
  const tax: PriceLine = { label: 'GST(18%)', amount: rupees(gst) };
  const fee = isPanelty ? 'Penalty amount' : isPackage && 'Registration Fee';
  const what = fee || (players ? `${players} x Players` : 'Slot Price');
  const percent = Number(couppercent) > 0 ? ` (${couppercent}%)` : '';
  const lines: PriceLine[] = [
    { label: what, note: players && ' (incl. GST)', amount: rupees(price) },
    ...(isReduced
      ? [
          { label: `Discount${percent}`, amount: `-${rupees(discount)}` },
          { label: isPackage ? 'Sub Sub Total' : 'Sub Total', amount: rupees(total), above: 'line' as const },
          tax,
          { label: 'Total', amount: rupees(grandtotal), above: 'line' as const },
        ]
      : [
          tax,
          ...(Number(extra) ? [{ label: 'Slot Extra Amt', amount: rupees(extra) }] : []),
          { label: 'Total', amount: rupees(players ? grandtotal : total), above: 'line' as const },
        ]),
    ...(share === undefined
      ? []
      : [{ label: 'Amount for 1 player', amount: rupees(share), above: 'line' as const }]),
    ...(atClub
      ? [
          {
            label: `To pay at facility (${100 - atClub.percentNow}%)`,
            amount: rupees(atClub.later),
            above: 'line' as const,
          },
          { label: `Pay now (${atClub.percentNow}%)`, amount: rupees(atClub.now) },
        ]
      : []),
    ...(coins
      ? [
          {
            label: 'Quillo Coins Used',
            amount: String(coins.used),
            withCoin: true,
            above: 'dashes' as const,
          },
          { label: coins.cashLabel ?? 'Paid Cash', amount: rupees(coins.cash) },
        ]
      : []),
  ];
  return lines.map((line, at) => ({ ...line, isTotal: at === lines.length - 1 }));
}

// What an existing booking has cost. Nobody pays at the club for one that is cancelled. What is due in the app may be
// told before it is paid.
export function bookingLines(
  cost: BookingCalculation,
  { isCancelled = false, isUnpaid = false } = {},
): PriceLine[] {
  const line = (label: string, key: keyof BookingCalculation, look: Partial<PriceLine> = {}): PriceLine => ({
    label,
    amount: rupees(cost[key] ?? 0),
    ...look,
  });
  const isAbove0 = (key: keyof BookingCalculation) => Number(cost[key] ?? 0) > 0;
  const when = (key: keyof BookingCalculation, ...lines: PriceLine[]) => (isAbove0(key) ? lines : []);
  const whenPaid: typeof when = (...of) => (isUnpaid ? [] : when(...of));
  const gst = line('GST(18%)', 'gst');
  return [
    ...when('hourly_package_used_hour', {
      label: 'Hourly Pass Used',
      amount: `${rounded(cost.hourly_package_used_hour)} Hrs`,
    }),
    line('Slot Price', 'booking_slot_price'),
    ...when('extended_slot_price', line('Extended Slot Price', 'extended_slot_price')),
    ...when('reschedule_slot_price', line('Reschedule Charges', 'reschedule_slot_price')),
    ...(isAbove0('discount')
      ? [
          { label: 'Discount', amount: `-${rupees(cost.discount ?? 0)}` },
          line('Sub Total', 'sub_total', { above: 'line' }),
          gst,
        ]
      : [gst]),
    line('Total', 'total', { above: 'line', isTotal: true }),
    ...whenPaid('quillocoins_used', {
      label: 'Quillo Coins Used',
      amount: String(cost.quillocoins_used),
      withCoin: true,
      above: 'line',
    }),
    ...whenPaid('pay_now', line('Paid', 'pay_now')),
    ...(isCancelled ? [] : when('pay_now_remaining', line('Pay at Facility', 'pay_now_remaining'))),
  ];
}
