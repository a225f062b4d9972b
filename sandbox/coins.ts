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

// Kept for an order that is not paid yet. They leave the history only with the payment.
const held = collection<{ _id: string; userId: string; amount: number }>('heldCoins', 'userId');

export const holdCoins = (purchase: string, userId: string, amount: number) =>
  held.put({ _id: purchase, userId, amount });

export const releaseCoins = (purchase: string) => held.remove({ _id: purchase });

// What the history and the checkouts show: another choice takes the place of an unpaid one, and gets its coins.
export const spendableCoins = (userId: string) =>
  entries.list({ userId }, { newestFirst: true, limit: 1 })[0]?.balance ?? 0;

// Those that no order waits for.
export const coinBalance = (userId: string) =>
  held.list({ userId }).reduce((coins, { amount }) => coins - amount, spendableCoins(userId));

export function moveCoins(userId: string, amount: number, reference: string, referenceId: string) {
  if (coinBalance(userId) + amount < 0) refuse(400, 'You do not have that many coins.', 'NOT_ENOUGH_COINS');
  const balance = spendableCoins(userId) + amount;
  return entries.add({ userId, amount, balance, reference, referenceId, at: now().toISOString() });
}

export const coinHistory = (userId: string, page: number, size: number) =>
  entries.list({ userId }, { newestFirst: true, limit: size, offset: page * size });
