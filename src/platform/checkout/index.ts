import { recorder } from '../recorder';
import { openTestPayment } from './TestPayment';

interface Payment {
  order_id: string;
  amount: number; // paise
  prefill: { email?: string; contact?: string; name?: string };
}

// How the gateway's sheet looks and what it offers, in the gateway's own words.
const settings = {
  key: process.env.EXPO_PUBLIC_GATEWAY_KEY || '',
  currency: 'INR',
  name: 'Quillo',
  description: 'Razorpay Trusted Business',
  external: { wallets: ['paytm'] },
  config: {
    display: {
      hide: ['paylater', 'emi', 'netbanking', 'wallet'].map(method => ({ method })),
      preferences: { show_default_blocks: true },
    },
  },
  theme: { color: '#F17121' },
  timeout: 300, // seconds
};

export type CheckoutOptions = Payment & typeof settings;

// What proves a payment to the services.
export interface GatewayPayment {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

// 'unpaid': closed or refused, nothing was taken. 'unsure': it ended without an answer.
export type CheckoutResult = GatewayPayment | 'unpaid' | 'unsure';

// The seam for the gateway's SDK: a deployment puts its adapter here. It shows the sheet and never throws.
const openSheet: (options: CheckoutOptions) => Promise<CheckoutResult> = recorder
  ? openTestPayment
  : async () => 'unpaid';

export const openGatewayCheckout = (payment: Payment) => openSheet({ ...payment, ...settings });
