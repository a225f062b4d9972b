// A place in a club event or a tournament is held like a court: while its order stands.
import type { User } from '../src/services/accounts.ts';
import type { RegistrationOrder } from '../src/services/events.ts';
import { couponUses } from './courtPrices.ts';
import { paise, type EntryPrice } from './entryPrices.ts';
import { dropOrderFor, onPurchase, openOrder, orderOf, recordPayment } from './ledger.ts';
import { Refusal, refuse } from './operation.ts';
import { newId, type collection } from './store.ts';

/**
 * A row starts as held, becomes entered once it is paid or costs nothing, and dropped when its
 * order lapses or its payment is turned down. A dropped row can still become entered if a late
 * payment finds no obstacle.
 */
export interface Sold {
  _id: string;
  tournament_id: string;
  user_id: string;
  state: 'held' | 'dropped' | 'entered';
  price: EntryPrice;
  choice?: string; // what was asked for: the same again answers this one
  order_id?: string;
  payment_id?: string;
}

export const stands = ({ state }: Sold) => state !== 'dropped';

export const partnerHasEntered = 'Player You Inviting already in the List';

interface Terms<Row extends Sold> {
  purpose: string;
  rows: ReturnType<typeof collection<Row>>;
  isClosed: (row: Row) => boolean;
  obstacle: (row: Row) => string | undefined; // why it can't be had beside all the others
  entered?: (row: Row) => void;
}

interface Asked {
  tournament_id: string;
  total_amount: string; // rupees
}

interface Paid {
  payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

export function entrySale<Row extends Sold>({ purpose, rows, isClosed, obstacle, entered }: Terms<Row>) {
  const change = (id: string, fields: Partial<Sold>) => rows.change(id, fields as Partial<Row>);

  function complete({ _id, user_id, price }: Row, payment_id?: string) {
    // The coupon is counted as used on completion, so an order that lapses uses none up.
    if (price.coupon) couponUses.add({ coupon: price.coupon, user_id });
    const row = change(_id, { state: 'entered', payment_id });
    entered?.(row);
    return row;
  }

  onPurchase(purpose, {
    paid({ purchase }, payment) {
      const row = rows.get(purchase);
      // The obstacle is looked for again at payment, since the place may have gone to someone else
      // after the order was opened. Answering false sends the money back.
      if (row && !obstacle(row)) return Boolean(complete(row, payment));
      // The order ends with its refund, so it will never lapse and give the place back.
      if (row?.state === 'held') change(purchase, { state: 'dropped' });
      return false;
    },
    lapsed: ({ purchase }) => void change(purchase, { state: 'dropped' }),
  });

  function check(row: Row) {
    const reason = obstacle(row);
    return reason ? refuse(409, reason) : row;
  }

  function enter(user: User, asked: Asked, wanted: () => Omit<Row, keyof Sold> & Pick<Sold, 'price'>) {
    // Two requests are the same if their JSON is, so a different total_amount makes a new choice,
    // and so does another order of the keys.
    const choice = JSON.stringify(asked);
    const mine = { tournament_id: asked.tournament_id, user_id: user._id };
    const earlier = rows.list(mine as Partial<Row>).filter(stands);
    const same = earlier.find(row => row.choice === choice);
    if (same) return same.state === 'held' ? check(same) : same;

    // The orders for earlier choices go before the new row is checked, so that a held place of
    // one's own doesn't stand in the way.
    earlier.forEach(({ _id }) => dropOrderFor(_id));
    const row = { _id: newId(), ...mine, state: 'held', choice, ...wanted() } as Row;
    if (isClosed(row)) refuse(409, 'The last day for registration has passed.');
    const { payable } = check(row).price;
    // What the client says is compared, not charged: '354' and '354.00' both give 35400, and text
    // that is no number gives NaN, which matches no price.
    if (paise(asked.total_amount) !== payable) refuse(409, 'The price has changed.', 'PRICE_CHANGED');
    // Stored after the checks, so a refused choice leaves no row of its own, and before openOrder,
    // whose order refers to the row's id.
    rows.put(row);
    if (payable === 0) return complete(row);
    return change(row._id, { order_id: openOrder(user, purpose, row._id, payable)._id });
  }

  // The refusal is answered, not thrown: the refund behind it stands.
  function record(user: User, id: string, { payment_id, ...proof }: Paid) {
    // The order must have been opened for this very row, or a payment for one entry could be
    // recorded on another.
    if (orderOf(proof.razorpay_order_id).purchase !== id) {
      refuse(400, 'This payment is for something else.', 'PAYMENT_NOT_VERIFIED');
    }
    const { state } = recordPayment(user, { ...proof, razorpay_payment_id: payment_id });
    if (state === 'refunded') return new Refusal(409, 'This payment was refunded.', 'PAYMENT_REFUNDED');
  }

  return { enter, record };
}

export const orderFor = ({ _id, order_id, payment_id, price }: Sold): RegistrationOrder => ({
  id: _id,
  ...(order_id && { order_id, amount: price.payable, razor_id: payment_id ?? 'NA' }),
});
