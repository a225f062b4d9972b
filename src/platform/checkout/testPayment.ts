import { shared } from '../../ui/shared';
import type { CheckoutOptions, CheckoutResult } from '.';

interface OpenSheet extends CheckoutOptions {
  end: (result: CheckoutResult) => void;
}

export const sheet = shared<OpenSheet | undefined>(undefined);

export function openTestPayment(options: CheckoutOptions): Promise<CheckoutResult> {
  sheet.get()?.end('unpaid');
  return new Promise(resolve => {
    const end = (result: CheckoutResult) => {
      sheet.set(undefined);
      resolve(result);
    };
    sheet.set({ ...options, end });
  });
}
