import { KeyValueStorage } from '../../../platform/storage';
import type { MatchRefund } from '../../../services/matchPlay';

// What a player gets back once they are out of a match. It stays on the device, under the owner, until the services
// have answered it.
export interface Owed {
  ownerId: string;
  seatId: string;
  refund: MatchRefund;
  bringsMoney: boolean;
  notedAt: number;
}

const place = (ownerId: string) => `refunds ${ownerId}`;

export function owedBy(ownerId: string): Owed[] {
  const kept = KeyValueStorage.getItem(place(ownerId));
  return Array.isArray(kept) ? kept : [];
}

const beside = ({ ownerId, seatId }: Owed) => owedBy(ownerId).filter(other => other.seatId !== seatId);

export const note = (owed: Owed) => KeyValueStorage.setItem(place(owed.ownerId), [...beside(owed), owed]);

export const forget = (owed: Owed) => KeyValueStorage.setItem(place(owed.ownerId), beside(owed));

// After a restart. How they are asked for is no part of the app's start: it is fetched when one waits.
export function resumeRefunds(ownerId: string) {
  if (owedBy(ownerId).length === 0) return;
  import('./payBackAll').then(
    ({ payBackAll }) => payBackAll(ownerId),
    () => setTimeout(() => resumeRefunds(ownerId), 5000),
  );
}
