/*
 * Turns a wish to buy a plan into what the payment flow needs: the request body, a call that
 * creates the purchase, and the details that go with it. The price comes from the same view that
 * the cards show, and the settlement is split from that price. Where no expiry can be found, both
 * functions give undefined and nothing can be paid.
 */
import { calculateSettlement } from '../../../rules/money';
import { getPackageExpiryDateTime } from '../../../rules/plans';
import type { PlanPurchaseRequest } from '../../../services/plans';
import type { Purchase } from '../../payments';
import { hoursOf, planKinds, planView, type ListedPlan, type PlanKind } from '../planKinds';

export interface Wish {
  kind: PlanKind;
  plan: ListedPlan;
  userId: string;
  clubId: string;
}

// None for a plan whose duration names no period.
export function planRequest({ kind, plan, userId, clubId }: Wish, now = new Date()) {
  const end = getPackageExpiryDateTime(plan.duration, now);
  if (!end) return undefined;
  // Begins two field names: "package" gives `package_id` and `package_expiry_date`.
  const { key } = planKinds[kind];
  const { hours_included, extra_hours, sessions } = plan;
  const hours = hoursOf(plan);
  // Rounded to whole rupees before it becomes paise: 999.5 is 1000 rupees, so 100000.
  const price = planView(kind, plan).toPay * 100;
  const split = calculateSettlement(price);
  return {
    user_id: userId,
    [`${key}_id`]: plan._id,
    facility_id: clubId,
    is_facility: true,
    is_quillo: false,
    [`${key}_expiry_date`]: end,
    price,
    ...(kind === 'pass' && { hours_included, extra_hours, total_hours: hours, total_min: hours * 60 }),
    payment_status: 'Confirmed',
    gst_amount: split.gstAmount,
    partner_amount: split.partnerAmount,
    partner_settlement: split.partnerSettlement,
    quillo_cut_amount: split.platformCutAmount,
    ...(kind === 'individual' && { sessions }),
  } as unknown as PlanPurchaseRequest;
}

// `had` are the ids of the user's passes at the club: the new one is known by not being among them.
export function planPurchase(wish: Wish, had: string[]): Purchase<PlanKind> | undefined {
  const { kind, plan, userId, clubId } = wish;
  const request = planRequest(wish);
  return (
    request && {
      kind,
      what: plan._id,
      // Sends the request built above, so its expiry counts from the press and not from this call.
      create: () => planKinds[kind].purchase(request),
      details: () => (kind === 'pass' ? { userId, facilityId: clubId, planId: plan._id, had } : {}),
    }
  );
}
