import { openGatewayCheckout, type CheckoutResult } from '../../platform/checkout';
import { storage } from '../../platform/storage';
import { nameOf } from '../../rules/nameOf';
import type { User } from '../../services/accounts';
import type { ApiResult, Failed } from '../../services/apiResult';
import type { PaymentOrder } from '../../services/bookings';
import { store } from '../../store/store';
import { finish } from './finish';
import { payments, subjectOf, type Paid, type Proof } from './paid';
import type { Kind, RecordDetails } from './records';

// What is bought: one request and some data, so that every purchase runs the same way.
export interface Purchase<K extends Kind = Kind> {
  kind: K; // how the services hear of the payment
  create: (isWanted?: () => boolean) => Promise<ApiResult<PaymentOrder>>; // the same choice asked for again answers the same order
  amount?: number; // paise that the page has named; a plan costs what its order says
  settledBy?: string; // how the request itself settles it, if it does: 'QUILLOCOINS_BOOKING'
  details: (order: PaymentOrder) => RecordDetails[K]; // what the record says beside the payment
  what?: string; // names a plan, or an event and its category: while a payment for it waits for its record, no order is asked for
  onStep?: (step: 'opened' | 'paid', amount: number) => void; // of the gateway's sheet
}

export interface Bought {
  id: string; // of what was bought
  orderId?: string;
  paymentId: string; // or how it was settled without a payment: 'PACKAGE_BOOKING'
  amount: number; // paise that the gateway has charged
}

export type Outcome =
  | ({ is: 'bought' } & Bought)
  | { is: 'refused'; failure: Failed }
  | { is: 'unpaid' } // closed or failed: nothing was taken
  | { is: 'unsure' } // the gateway did not answer: if it took money, the services hear of it
  | { is: 'refunded' } // the payment came too late
  | { is: 'unconfirmed' } // paid, and the services don't take the app's word for it
  | { is: 'left' }; // the player did not wait; what is paid is recorded all the same

interface Watcher {
  isWanted?: () => boolean; // false once the player has gone elsewhere: no sheet opens over that
  onDelay?: () => void; // the payment has arrived, its record takes longer
}

// Once the gateway has given a payment, money is never asked for again: what is left is to record it.
export async function payForOrder<K extends Kind>(
  { kind, create, amount: expected, settledBy = '', details, what, onStep }: Purchase<K>,
  { isWanted = () => true, onDelay }: Watcher = {},
): Promise<Outcome> {
  const { user } = store.getState().UserInfo;
  const waiting = user && what && payments.of(user._id).find(paid => paid.what === what && !paid.isRecorded);
  if (waiting) return outcomeOf(waiting, subjectOf(waiting) ?? waiting.proof.razorpay_order_id, onDelay);

  const answer = await create(isWanted);
  if (!answer.ok) return { is: 'refused', failure: answer };

  const order = answer.data;
  const { _id: id, order_id = '', razor_id = '' } = order;
  const amount = expected ?? order.amount;
  // Coins are spent with the request. A pass or a membership that covers it no more leaves an order to pay.
  const isSettled = !order_id || settledBy === 'QUILLOCOINS_BOOKING';
  const settlement = [razor_id, order_id, isSettled ? settledBy : ''].find(code =>
    withoutPayment.includes(code),
  );
  if (settlement) return { is: 'bought', id, paymentId: settlement, amount: 0 };
  if (!user || !order_id || !amount) return { is: 'refused', failure: noOrder };

  let paid = savedPayment(user, order_id);
  if (!paid) {
    if (!isWanted()) return { is: 'left' };
    const known = knownPayment(order);
    // Its sheet here has noted what it asked for: the page may name another sum by now. Without a note it was paid elsewhere,
    // and is captured there. Version 1.0.0 noted no sum.
    const noted = storage.read(doubtAbout(order_id));
    if (known && noted === undefined) {
      return { is: 'bought', id, orderId: order_id, paymentId: known.razorpay_payment_id, amount };
    }
    const proof = known ?? (await checkOut({ order_id, amount, user, create, onStep }));
    if (typeof proof === 'string') return { is: proof };
    const { _id: userId } = user;
    paid = {
      kind,
      what,
      userId,
      amount: (known && Number(noted)) || amount,
      proof,
      details: details(order),
      paidAt: Date.now(),
      isRecorded: !proof.razorpay_signature,
    } as Paid;
    payments.put(paid);
    storage.remove(doubtAbout(order_id));
  }
  return outcomeOf(paid, id, onDelay);
}

async function outcomeOf(paid: Paid, ordered: string, onDelay?: () => void): Promise<Outcome> {
  const { razorpay_payment_id: paymentId, razorpay_order_id: orderId, bought = ordered } = paid.proof;
  const { ending, id = bought } = await finish(paid, onDelay);
  return ending === 'recorded'
    ? { is: 'bought', id, orderId, paymentId, amount: paid.amount }
    : { is: ending };
}

const noOrder: Failed = { ok: false, code: 'NO_ORDER', message: 'Something went wrong. Please try again.' };

const withoutPayment = [
  'PACKAGE_BOOKING',
  'MEMBERSHIP_BOOKING',
  'QUILLOCOINS_BOOKING',
  'COUPON_USED_100_PERCENTAGE',
  'ZERO_AMOUNT_BOOKING',
];

const savedPayment = (user: User, order_id: string) =>
  payments.of(user._id).find(({ proof }) => proof.razorpay_order_id === order_id);

// One that the services have recorded, though this device never heard of it.
const knownPayment = ({ _id, order_id = '', razor_id }: PaymentOrder): Proof | undefined =>
  razor_id?.startsWith('pay_')
    ? { razorpay_payment_id: razor_id, razorpay_order_id: order_id, razorpay_signature: '', bought: _id }
    : undefined;

interface Due extends Pick<Purchase, 'create' | 'onStep'> {
  order_id: string;
  amount: number;
  user: User;
}

type Paying = Proof | Extract<CheckoutResult, string>;

const open = new Map<string, Promise<Paying>>();

// One sheet for each order, however often it is asked for.
function checkOut(due: Due) {
  const sheet = open.get(due.order_id) ?? askForMoney(due).finally(() => open.delete(due.order_id));
  open.set(due.order_id, sheet);
  return sheet;
}

async function askForMoney(due: Due): Promise<Paying> {
  due.onStep?.('opened', due.amount);
  const result = await openSheet(due);
  if (typeof result === 'string') return (await paidElsewhere(due)) ?? result;
  due.onStep?.('paid', due.amount);
  return result;
}

// Another tab or phone may have paid the order while its sheet stood open here.
async function paidElsewhere({ order_id, user, create }: Due) {
  const saved = savedPayment(user, order_id);
  if (saved) return saved.proof;
  const again = await create();
  return again.ok && again.data.order_id === order_id ? knownPayment(again.data) : undefined;
}

const doubtAbout = (order_id: string) => `payment of ${order_id}`;

// A sheet that ended without an answer, or with the app, may have taken money: closing the next one proves nothing.
async function openSheet({ order_id, amount, user }: Due): Promise<CheckoutResult> {
  const doubt = doubtAbout(order_id);
  const isInDoubt = storage.read(doubt) !== undefined;
  storage.write(doubt, String(amount));
  const prefill = { email: user.email, contact: String(user.mobileno), name: nameOf(user) };
  const result = await openGatewayCheckout({ order_id, amount, prefill });
  if (result !== 'unpaid') return result;
  if (isInDoubt) return 'unsure';
  storage.remove(doubt);
  return result;
}
