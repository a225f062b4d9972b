import { formatRupees, toPaise, toRupees } from '../../../rules/money';
import type { RescheduleQuote } from '../../../services/bookings';
import type { CourtSlot } from '../../../services/clubs';
import type { PriceLine } from '../../payments';

type Cells = readonly Pick<CourtSlot, 'price'>[];

const worth = (cells: Cells) => cells.reduce((paise, { price }) => paise + toPaise(price), 0);

// What moving a booking costs, in whole paise: the fee with its tax, and what the new times cost more than the old
// ones. Cheaper times lower the fee, but nothing is paid back.
export function moveCost({ total, quillocoins_used }: RescheduleQuote, before: Cells, after: Cells) {
  const fee = toPaise(total);
  const difference = worth(after) - worth(before);
  const due = Math.max(0, fee + difference);
  const coins = Math.min(toPaise(quillocoins_used), due);
  return { fee, difference, due, coins, pending: due - coins };
}

export type MoveCost = ReturnType<typeof moveCost>;

export const moveLines = (
  { penalty }: RescheduleQuote,
  { fee, due, coins, pending }: MoveCost,
): PriceLine[] => [
  { label: 'Penalty Amt', amount: formatRupees(toPaise(penalty)) },
  { label: 'GST(18%)', amount: formatRupees(fee - toPaise(penalty)) },
  { label: 'Slot Extra Amt', amount: formatRupees(due - fee) },
  { label: 'Total Payable Amt', amount: formatRupees(due), above: 'line' },
  { label: 'Quillo Coins', amount: String(toRupees(coins)), withCoin: true },
  { label: 'Pending Amt', amount: formatRupees(pending), above: 'line' },
];
