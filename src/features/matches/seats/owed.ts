import type { MatchRefund } from '../../../services/matchPlay';
import { notes } from '../../../store/notes';

// What a player gets back once they are out of a match. It is noted under the owner.
export interface Owed {
  ownerId: string;
  seatId: string;
  refund: MatchRefund;
  bringsMoney: boolean;
  notedAt: number;
}

export const refunds = notes<Owed>('refunds', ({ seatId }) => seatId);

// After a restart. How they are asked for is no part of the app's start: it is fetched when one waits.
export function resumeRefunds(ownerId: string) {
  if (refunds.of(ownerId).length === 0) return;
  import('./payBackAll').then(
    ({ payBackAll }) => payBackAll(ownerId),
    () => setTimeout(() => resumeRefunds(ownerId), 5000),
  );
}
