import { now } from './clock.ts';
import { refuse } from './operation.ts';
import { collection } from './store.ts';

// One coin is worth a rupee, so coins are kept in paise like all money.
interface CoinEntry {
  _id: string;
  userId: string;
  amount: number; // below 0 when coins were spent
  balance: number;
  reference: string; // in snake case: 'referral_reward'
  referenceId: string;
  at: string;
}

const entries = collection<CoinEntry>('coins', 'userId');

export const coinBalance = (userId: string) =>
  entries.list({ userId }, { newestFirst: true, limit: 1 })[0]?.balance ?? 0;

export function moveCoins(userId: string, amount: number, reference: string, referenceId: string) {
  const balance = coinBalance(userId) + amount;
  if (balance < 0) refuse(400, 'You do not have that many coins.', 'NOT_ENOUGH_COINS');
  return entries.add({ userId, amount, balance, reference, referenceId, at: now().toISOString() });
}

export const coinHistory = (userId: string, page: number, size: number) =>
  entries.list({ userId }, { newestFirst: true, limit: size, offset: page * size });
