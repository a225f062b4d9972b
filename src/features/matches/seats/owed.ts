import { needing } from '../../../rules/fitting';
import type { MatchRefund } from '../../../services/matchPlay';
import { keptUntilAnswered } from '../../../shell/untilAnswered';

// What a player gets back once they are out of a match. It is noted under the owner.
export interface Owed {
  userId: string;
  seatId: string;
  refund: MatchRefund;
  bringsMoney: boolean;
  notedAt: number;
}

export const refunds = keptUntilAnswered<Owed>(
  'refunds',
  ({ seatId }) => seatId,
  needing<Owed>(['seatId', 'refund', 'notedAt'], {
    seatId: '',
    refund: needing<MatchRefund>(['booking_id', 'user_id'], { booking_id: '', user_id: '' }),
    notedAt: 0,
  }),
);
