/*
 * Stores a payment whose amount is a text, and expects it back unchanged, then gone once it is
 * forgotten.
 */
import { payments, type Paid } from './paid';

jest.mock('../../platform/push', () => ({ forgetPushToken() {} }));

test('a payment stays known whose amount came as a text', () => {
  const proof = { razorpay_payment_id: 'pay_1', razorpay_order_id: 'order_1', razorpay_signature: 'signed' };
  const details = { matchId: 'm1' };
  const paid = { kind: 'match', details, userId: 'u1', amount: '57500', proof, paidAt: 0 } as unknown as Paid;
  payments.put(paid);
  expect(payments.of('u1')).toEqual([paid]);
  payments.forget(paid);
  expect(payments.isWaiting('u1')).toBe(false);
});
