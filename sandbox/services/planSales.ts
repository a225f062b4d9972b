/*
 * Sells the clubs' passes and memberships in two steps. A purchase finds the plan among those the
 * club sells and opens an order for it; the app then pays and returns the gateway's proof, with
 * which a membership is confirmed. The three kinds of plan share one path and differ in the list
 * they are looked up in and in the names of the answer's fields.
 */
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { clubs, clubWith } from '../clubs.ts';
import { operation, refuse } from '../operation.ts';
import { confirmPlan, orderPlan, type PlanKind, type Sold } from '../planPurchases.ts';
import { plansOf } from '../world/plans.ts';

// Price, hours and end come with the request too. They are the plan's own to say.
const atClub = z.object({ facility_id: z.string() });

/**
 * Kind ties the list to the kind of plan, so passes can not be ordered as memberships by mistake.
 * Only the club's own plans are searched: the id of a plan from another club ends in a 404 before
 * any order is made.
 */
function order<Kind extends PlanKind>(user: User, kind: Kind, plans: Sold<Kind>[], id: string) {
  const plan = plans.find(({ _id }) => _id === id) ?? refuse(404, 'The club does not sell this plan.');
  const { order, bought } = orderPlan(user, kind, plan);
  // Club memberships name the order and its amount differently.
  return kind === 'membership'
    ? { razorpay_order_id: order._id, price: order.amount, ...bought }
    : { id: order._id, amount: order.amount, ...bought };
}

/**
 * The club is looked up first, then its plans by kind; callers pick the kind they sell.
 */
const soldAt = ({ facility_id }: z.infer<typeof atClub>) => plansOf(clubWith(facility_id));

/**
 * The three values that the checkout hands back, passed on whole for confirmPlan to judge.
 */
const proof = z.object({
  razorpay_order_id: z.string(),
  razorpay_payment_id: z.string(),
  razorpay_signature: z.string(),
});

export const planSaleOperations = [
  operation({
    call: 'GET facility packages/facility-list',
    // Clubs without a pass on sale are left out, even if they sell memberships.
    answer: () =>
      clubs
        .list()
        .filter(club => plansOf(club).passes.length > 0)
        .map(({ _id, name }) => ({ _id, facilityName: name })),
  }),
  operation({
    call: 'POST main packages/packages-purchase',
    status: 201,
    body: atClub.extend({ package_id: z.string() }),
    answer: ({ user, body }) => order(user, 'pass', soldAt(body).passes, body.package_id),
  }),
  operation({
    call: 'POST main memberships/membership-purchase',
    status: 201,
    body: atClub.extend({ membership_id: z.string() }),
    answer: ({ user, body }) => order(user, 'membership', soldAt(body).memberships, body.membership_id),
  }),
  operation({
    call: 'POST main imemberships/imembership-purchase',
    status: 201,
    body: atClub.extend({ imembership_id: z.string() }),
    answer: ({ user, body }) => order(user, 'individual', soldAt(body).individual, body.imembership_id),
  }),
  operation({
    call: 'POST main memberships/membership-purchase-payment-return',
    body: proof,
    answer: ({ user, body }) => confirmPlan(user, 'membership', body),
  }),
  operation({
    call: 'POST main imemberships/imembership-purchase-payment-return',
    body: proof,
    answer: ({ user, body }) => confirmPlan(user, 'individual', body),
  }),
];
