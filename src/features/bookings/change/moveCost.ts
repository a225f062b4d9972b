import { toPaise } from '../../../rules/money';
import type { RescheduleQuote } from '../../../services/bookings';
import type { CourtSlot } from '../../../services/clubs';

type Cells = readonly Pick<CourtSlot, 'price'>[];

const worth = (cells: Cells) => cells.reduce((paise, { price }) => paise + toPaise(price), 0);

// What moving a booking costs, in whole paise: the fee with its tax, and what the new times cost more than the old
// ones. Cheaper times lower the fee, but nothing is paid back.
export function moveCost({ total, quillocoins_used }: RescheduleQuote, before: Cells, after: Cells) {
  const fee = toPaise(total);
  const extra = worth(after) - worth(before);
  const due = Math.max(0, fee + extra);
  const coins = Math.min(toPaise(quillocoins_used), due);
  return { fee, extra, due, coins, pending: due - coins };
}

export type MoveCost = ReturnType<typeof moveCost>;
