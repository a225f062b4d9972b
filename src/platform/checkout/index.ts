import { openTestPayment } from './testPayment';

export interface CheckoutOptions {
  order_id: string;
  amount: number; // paise
  prefill: { email?: string; contact?: string; name?: string };
}

// What proves a payment to the services.
export interface GatewayPayment {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

// 'unpaid': closed or refused, nothing was taken. 'unsure': it ended without an answer.
export type CheckoutResult = GatewayPayment | 'unpaid' | 'unsure';

// The seam for the gateway's SDK: a deployment puts its adapter here. It shows the sheet and never throws.
export const openGatewayCheckout: (options: CheckoutOptions) => Promise<CheckoutResult> = openTestPayment;
