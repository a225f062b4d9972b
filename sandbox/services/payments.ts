import { z } from 'zod';

import { capture, orderOf, pay } from '../ledger.ts';
import { operation } from '../operation.ts';

// The order with which the app tries out the checkout: it buys nothing, and no ledger holds it.
const trial = {
  razorpay_order_id: 'order_sample',
  razorpay_payment_id: 'pay_sample',
  razorpay_signature: 'sample',
};

export const paymentOperations = [
  operation({
    call: 'POST payment payment/capture/:payment',
    body: z.object({ amount: z.number().int().positive() }),
    answer: ({ user, params, body }) => capture(user, params.payment, body.amount),
  }),

  // The gateway itself, as its checkout sheet talks to it.
  operation({
    call: 'GET gateway orders/:order',
    by: 'anyone',
    answer({ params }) {
      const { _id, amount } = orderOf(params.order);
      return { id: _id, amount, currency: 'INR' };
    },
  }),
  operation({
    call: 'POST gateway orders/:order/pay',
    by: 'anyone',
    answer: ({ params }) => (params.order === trial.razorpay_order_id ? trial : pay(params.order)),
  }),
];
