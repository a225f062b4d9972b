import type { HourlyPass, IndividualMembership, Membership } from '../../services/plans';

// What clubs sell for more than one game, and the screens that tell more about it.
export const planKinds = {
  pass: { title: 'Hourly Passes', details: 'packagesDetail', hasOffers: true },
  membership: { title: 'Memberships', details: 'MembershipDetails', hasOffers: true },
  individual: { title: 'Individual Memberships', details: 'IndivisualMembershipDetails', hasOffers: false },
} as const;

export type PlanKind = keyof typeof planKinds;

export type ListedPlan = (HourlyPass | Membership | IndividualMembership) & {
  current_membership?: boolean; // the user has it
};

// What a card tells of a plan besides its name. Whole rupees are paid. Individual memberships have no offers.
export function planView(kind: PlanKind, plan: ListedPlan) {
  const { discount = 0, sport_type = '' }: Partial<HourlyPass> = planKinds[kind].hasOffers ? plan : {};
  return {
    toPay: Math.round(discount || plan.price),
    before: discount ? plan.price : undefined,
    sport: ['padel', 'pickleball'].find(sport => sport === sport_type),
  };
}
