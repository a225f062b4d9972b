import { createHmac } from 'node:crypto';

import type { User } from '../src/services/accounts.ts';
import { minutes, now } from './clock.ts';
import { takeFault } from './faults.ts';
import { keepLog } from './logs.ts';
import { refuse } from './operation.ts';
import { collection, newId, onceDone, transaction } from './store.ts';

// All money is whole paise. An order belongs to one purchase and has one payment at most.
export interface Order {
  _id: string;
  purpose: string;
  purchase: string; // the id of what is bought
  userId: string;
  mobile: string;
  amount: number;
  at: string;
  state: 'open' | 'lapsed' | 'replaced' | 'paid' | 'refunded';
}

interface Payment {
  _id: string;
  order: string;
  amount: number;
  captured: boolean;
  isSettled: boolean; // the services have heard of it
  at: string;
}

const orders = collection<Order>('orders', 'state', 'purchase');
const payments = collection<Payment>('payments', 'order', 'isSettled');
const refunds = collection<{ _id: string; payment: string; amount: number; at: string }>(
  'refunds',
  'payment',
);

interface Purchase {
  paid: (order: Order, payment: string) => boolean; // hands over what was bought; false if it can't any more: the money goes back
  lapsed: (order: Order) => void; // nobody paid in time: gives back what was held
}

const purchases = new Map<string, Purchase>();

export const onPurchase = (purpose: string, purchase: Purchase) => void purchases.set(purpose, purchase);

const holdEnds = 15 * minutes;

// The same purchase gets the order that is still open. A new price replaces it: what is paid on the old one goes back.
export function openOrder(user: User, purpose: string, purchase: string, amount: number) {
  if (!purchases.has(purpose)) throw new Error(`Nothing says how a "${purpose}" ends`);
  if (!Number.isSafeInteger(amount) || amount <= 0) throw new Error(`${amount} paise can't be paid`);
  const open = orders.find({ purchase, purpose, state: 'open' });
  if (open?.amount === amount) return open;
  if (open) end(open, 'replaced');
  return orders.put({
    _id: `order_${newId()}`,
    purpose,
    purchase,
    userId: user._id,
    mobile: String(user.mobileno),
    amount,
    at: now().toISOString(),
    state: 'open',
  });
}

// Also looks for payments that nobody told of.
export function lapseOrders() {
  const isDue = ({ at }: { at: string }) => now().getTime() - Date.parse(at) >= holdEnds;
  for (const { order } of payments.list({ isSettled: false }).filter(isDue)) transaction(() => settle(order));
  orders.list({ state: 'open' }).filter(isDue).forEach(lapse);
}

const lapse = (order: Order) =>
  transaction(() => {
    if (payments.find({ order: order._id })) settle(order._id);
    else purchases.get(order.purpose)?.lapsed(end(order, 'lapsed'));
  });

// The buyer has chosen something else.
export const dropOrderFor = (purchase: string) => orders.list({ purchase, state: 'open' }).forEach(lapse);

// Before a lapsed order gets a successor: it may have been paid late, and nobody told of it.
export const settleLateFor = (purchase: string) =>
  orders.list({ purchase, state: 'lapsed' }).forEach(({ _id }) => settle(_id));

const end = (order: Order, state: Order['state']) => orders.change(order._id, { state });

export const orderOf = (id: string) => orders.get(id) ?? refuse(404, 'There is no such order.');

const key = process.env.GATEWAY_SECRET || 'sandbox-gateway-secret';

export const signature = (order: string, payment: string) =>
  createHmac('sha256', key).update(`${order}|${payment}`).digest('hex');

export interface Proof {
  razorpay_order_id: string;
  razorpay_payment_id: string;
  razorpay_signature: string;
}

// The gateway's side: charges once, whatever is repeated, and tells the services.
export function pay(id: string): Proof {
  const order = orderOf(id);
  const payment =
    payments.find({ order: id }) ??
    payments.put({
      _id: `pay_${newId()}`,
      order: id,
      amount: order.amount,
      captured: false,
      isSettled: false,
      at: now().toISOString(),
    });
  onceDone(() => takeFault('POST', 'gateway/notice') || transaction(() => settle(id)));
  return {
    razorpay_order_id: id,
    razorpay_payment_id: payment._id,
    razorpay_signature: signature(id, payment._id),
  };
}

// The app's record and the gateway's notice both end here; the second one changes nothing.
export function recordPayment(user: User, proof: Proof) {
  const isGenuine =
    signature(proof.razorpay_order_id, proof.razorpay_payment_id) === proof.razorpay_signature;
  if (!isGenuine || orderOf(proof.razorpay_order_id).userId !== user._id) {
    refuse(400, 'This payment could not be verified.', 'PAYMENT_NOT_VERIFIED');
  }
  return settle(proof.razorpay_order_id);
}

function settle(id: string) {
  const order = orderOf(id);
  const payment = payments.find({ order: id });
  if (!payment || payment.isSettled) return order;
  payments.change(payment._id, { isSettled: true });
  const isHonoured = order.state !== 'replaced' && purchases.get(order.purpose)?.paid(order, payment._id);
  if (!isHonoured) {
    refund(payment._id, payment.amount);
    return end(order, 'refunded');
  }
  // The app may never ask for it: it can be gone by now, and captures only some purchases.
  payments.change(payment._id, { captured: true });
  return end(order, 'paid');
}

export function capture(user: User, id: string, amount: number) {
  const payment = payments.get(id);
  if (!payment || orderOf(payment.order).userId !== user._id) return refuse(404, 'There is no such payment.');
  if (amount !== payment.amount)
    refuse(400, `Only the ${payment.amount} paise that were authorised can be captured.`);
  if (refunds.find({ payment: id })) refuse(409, 'This payment was refunded.', 'PAYMENT_REFUNDED');
  return payment.captured ? payment : payments.change(id, { captured: true });
}

export function refund(payment: string, amount: number) {
  const back = refunds.list({ payment }).reduce((sum, refund) => sum + refund.amount, amount);
  if (!(amount > 0) || back > (payments.get(payment)?.amount ?? 0))
    throw new Error(`${payment} can't give ${amount} paise back`);
  return refunds.put({ _id: `rfnd_${newId()}`, payment, amount, at: now().toISOString() });
}

keepLog('orders', () =>
  orders
    .list()
    .map(({ _id, amount, purpose, mobile, at }) => ({ order_id: _id, amount, purpose, mobile, at })),
);
keepLog('payments', () =>
  payments.list().map(({ _id, order, amount, captured, at }) => ({
    order_id: order,
    payment_id: _id,
    amount,
    captured,
    mobile: orderOf(order).mobile,
    at,
  })),
);
keepLog('refunds', () =>
  refunds.list().map(({ payment, amount, at }) => ({ payment_id: payment, amount, at })),
);
