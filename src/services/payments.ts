import { path } from './address';
import { operation } from './operation';

export interface CaptureRequest {
  amount: number; // paise, as charged
  currency: 'INR';
  payment_id: string;
}

export const paymentCapture = operation({
  call: 'POST payment',
  request: (body: CaptureRequest) => ({ path: path`payment/capture/${body.payment_id}`, body }),
});
