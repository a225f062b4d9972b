import type { CoinPaidType } from '../services/matches';

export interface CoinPaymentSplit {
  quilloCoinUsed: number;
  balance: number; // below 0 when more coins were given than needed
  needPayment: boolean;
  paymentType: CoinPaidType;
}

// A coin is worth a rupee. Coins and amount are both in paise.
export function quilloCoinCalculation(coins: number, amount: number): CoinPaymentSplit {
  const balance = amount - coins;
  return {
    quilloCoinUsed: coins,
    balance,
    needPayment: balance > 0,
    paymentType: balance === 0 ? 'full' : balance > 0 ? 'partial' : 'overpaid',
  };
}

export function quilloCoinPaymentType(withCoins: boolean, needPayment: boolean): CoinPaidType {
  if (!withCoins) return 'none';
  return needPayment ? 'partial' : 'full';
}
