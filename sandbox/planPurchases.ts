/*
 * Sells passes and memberships in two steps. `orderPlan` stores a purchase and opens a ledger
 * order for it; the plan is handed over when the ledger calls `paid`, registered at the bottom as
 * this module loads. The purchase's `_id` ties it together: the order carries it, and the pass or
 * membership is stored under it. `kinds` holds what differs between the three: the price, the
 * record to write and whether it can still be used. `confirmPlan` gives nothing itself; it passes
 * the proof to the ledger and tells how the payment ended.
 */
import type { User } from '../src/services/accounts.ts';
import type { HourlyPass, IndividualMembership, Membership, PlanClub } from '../src/services/plans.ts';
import { daysLater, indiaDay, minutes, now } from './clock.ts';
import { clubWith } from './clubs.ts';
import { clubMemberships, individualMemberships, passes } from './courtPrices.ts';
import { onPurchase, openOrder, orderOf, recordPayment, settleLateFor, type Proof } from './ledger.ts';
import { Refusal, refuse } from './operation.ts';
import { moveHours } from './passHours.ts';
import { collection, newId } from './store.ts';

interface Plans {
  pass: HourlyPass;
  membership: Membership;
  individual: IndividualMembership;
}

export type PlanKind = keyof Plans;
export type Sold<Kind extends PlanKind> = Plans[Kind] & { facility_id: PlanClub };

// One player's wish for one plan on one day. What it buys gets its id.
interface PlanPurchase<Kind extends PlanKind = PlanKind> {
  _id: string;
  kind: Kind;
  userId: string;
  choice: string;
  plan: Sold<Kind>;
  paid?: { order: string; payment: string };
}

const purchases = collection<PlanPurchase>('planPurchases', 'choice');

interface Given {
  _id: string;
  user_id: string;
  facility_id: PlanClub;
  createdAt: string;
}

/**
 * A missing time parses to NaN, and NaN is greater than nothing, so a membership that is not found
 * counts as run out.
 */
const isAhead = (time = '') => Date.parse(time) > now().getTime();

const kinds: {
  [Kind in PlanKind]: {
    rupees: (plan: Plans[Kind]) => number;
    give: (given: Given, plan: Plans[Kind], end: string) => void;
    isUsable: (id: string) => boolean; // a pass: for a booking
  };
} = {
  pass: {
    // `discount` is the reduced price itself, not an amount to take off: price 3000 with discount
    // 2500 costs 2500. A discount of 0 falls back to the price.
    rupees: ({ price, discount }) => discount || price,
    give(given, plan, end) {
      // The pass starts with no hours and must be stored first, as `moveHours` gets only its id
      // and adds the hours to it.
      passes.put({ ...given, package_id: plan, total_hours: 0, total_min: 0, package_expiry_date: end });
      moveHours(given._id, plan.hours_included + plan.extra_hours);
    },
    isUsable(id) {
      const pass = passes.get(id);
      if (!pass || !isAhead(pass.package_expiry_date)) return false;
      const { slot_size, min_slot_selection_for_booking: fewest } = clubWith(pass.facility_id._id);
      // A pass with less time than the shortest booking counts as used up. With 30-minute slots
      // and at least two of them, 60 minutes are needed, so 30 left are not enough.
      return pass.total_min >= Number(slot_size ?? 30) * Number(fewest ?? 1);
    },
  },
  membership: {
    rupees: ({ price, discount }) => discount || price,
    give: (given, plan, end) =>
      clubMemberships.put({ ...given, membership_id: plan, membership_expiry_date: end }),
    isUsable: id => isAhead(clubMemberships.get(id)?.membership_expiry_date),
  },
  individual: {
    rupees: ({ price }) => price,
    give: (given, plan, end) =>
      individualMemberships.put({ ...given, imembership_id: plan, imembership_expiry_date: end }),
    isUsable: id => isAhead(individualMemberships.get(id)?.imembership_expiry_date),
  },
};

const dayCounts: Record<string, number> = { daily: 1, weekly: 7 };
const monthCounts: Record<string, number> = { monthly: 1, quarterly: 3, half_quarterly: 6, yearly: 12 };

// Months are those of India's calendar.
function endOf({ duration }: { duration: string }) {
  const months = monthCounts[duration];
  // A duration in neither table is read as a number of days, so "45" ends 45 days from now.
  if (!months) return daysLater(now(), dayCounts[duration] ?? parseInt(duration));
  // The clock is moved by 5:30 hours so that the UTC setters count India's days, then moved back.
  // At 02:00 on 1 March in India it is still 28 February in UTC; without the shift a month would
  // end on 29 March instead of 1 April. A day the month lacks runs over: 31 January plus one month
  // is 3 March in 2030.
  const ahead = 330 * minutes;
  const clock = new Date(now().getTime() + ahead);
  return new Date(clock.setUTCMonth(clock.getUTCMonth() + months) - ahead);
}

/**
 * The time runs from the moment of giving, so a plan paid late loses none of its days.
 */
export function givePlan<Kind extends PlanKind>({
  _id,
  kind,
  userId,
  plan,
}: Omit<PlanPurchase<Kind>, 'choice'>) {
  const given = { _id, user_id: userId, facility_id: plan.facility_id, createdAt: now().toISOString() };
  kinds[kind].give(given, plan, endOf(plan).toISOString());
}

// Answers the order to pay, or the one that has bought this plan today.
export function orderPlan<Kind extends PlanKind>(user: User, kind: Kind, plan: Sold<Kind>) {
  // One key for the player, the plan and the Indian day. Asking again today finds the same
  // purchase; tomorrow the key differs and a new one begins.
  const choice = JSON.stringify([user._id, plan._id, indiaDay(now())]);
  // A function, because `settleLateFor` may change the record and it has to be read again
  // afterwards.
  const newest = () => purchases.list({ choice }, { newestFirst: true, limit: 1 })[0];
  settleLateFor(newest()?._id ?? '');
  const before = newest();
  if (before?.paid && kinds[kind].isUsable(before._id)) {
    return { order: orderOf(before.paid.order), bought: { _id: before._id, razor_id: before.paid.payment } };
  }

  // Comes after the check for a bought plan, so today's buyer still gets their answer once the
  // sale is over. The end date itself is still a day of sale.
  if ('end_date' in plan && plan.end_date && indiaDay(new Date(plan.end_date)) < indiaDay(now())) {
    refuse(400, 'This pass is no longer on sale.', 'NO_LONGER_SOLD');
  }
  // An unpaid purchase keeps its id, so asking twice does not make two. A paid one that is used up
  // needs a new id, or the new pass would overwrite the old.
  const _id = before && !before.paid ? before._id : newId();
  purchases.put({ _id, kind, userId: user._id, choice, plan });
  // Rounded to whole rupees before it becomes hundredths: 2499.6 is charged as 250000.
  return { order: openOrder(user, kind, _id, Math.round(kinds[kind].rupees(plan)) * 100) };
}

export function confirmPlan(user: User, kind: PlanKind, proof: Proof) {
  // The ledger takes in the payment before its purpose is compared, so a payment for another kind
  // is recorded even though this call refuses it.
  const { purpose, purchase: _id, state, amount } = recordPayment(user, proof);
  if (purpose !== kind) refuse(400, 'This payment was for something else.', 'PAYMENT_NOT_VERIFIED');
  if (state === 'refunded')
    return new Refusal(409, 'This was paid before. The money goes back.', 'PAYMENT_REFUNDED');
  return { _id, partner_amount: amount, payment_status: 'Paid' };
}

for (const kind of Object.keys(kinds)) {
  onPurchase(kind, {
    paid(order, payment) {
      const purchase = purchases.get(order.purchase);
      // False tells the ledger that nothing was handed over, and the money goes back. So a second
      // payment for one purchase gives no second plan.
      if (!purchase || purchase.paid) return false;
      // `change` returns the record already marked as paid, and that mark is what stops the next
      // payment above.
      givePlan(purchases.change(purchase._id, { paid: { order: order._id, payment } }));
      return true;
    },
    lapsed() {}, // nothing is held for a plan
  });
}
