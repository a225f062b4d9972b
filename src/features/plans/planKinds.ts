import { inHours } from '../../rules/rounded';
import { sports } from '../../rules/sports';
import type { ApiResult } from '../../services/apiResult';
import {
  getAllMembershipByFilter,
  getAllPackageByFilter,
  getIndividualMembershipByFilter,
  purchaseIndMembership,
  purchaseMembership,
  purchasePackage,
  type HourlyPass,
  type IndividualMembership,
  type Membership,
} from '../../services/plans';

type Plan = HourlyPass | Membership | IndividualMembership;

export type ListedPlan = Plan &
  Partial<HourlyPass & Membership & IndividualMembership> & {
    current_membership?: boolean; // the user has it
  };

// Both kinds of membership are spoken of in the same words.
const ofMemberships = {
  noun: 'Membership',
  plural: 'Memberships',
  none: 'No Membership Available',
  events: {
    pressed: 'BUY_MEMBERSHIP',
    confirmed: 'BUY_MEMBERSHIP_CONFIRMATION',
    product: 'membership purchased',
    checkout: { of: 'Membership', once: 'paid' },
  },
} as const;

// What clubs sell for more than one game, and all in which the kinds differ.
export const planKinds = {
  pass: {
    title: 'Hourly Passes',
    noun: 'Hourly Pass',
    plural: 'Hourly Passes',
    none: 'No Hourly Passes Available',
    key: 'package', // begins the names of its id and its end
    hasOffers: true, // and sports
    forSale: getAllPackageByFilter,
    purchase: purchasePackage,
    catalogue: 'packageList',
    details: 'packagesDetail',
    confirmation: 'packageconfirmation',
    events: {
      pressed: 'BUY_PACKAGE',
      confirmed: 'BUY_PACKAGE_CONFIRMATION',
      product: 'package purchased',
      checkout: { of: 'Package', once: 'opened' },
    },
  },
  membership: {
    ...ofMemberships,
    title: 'Memberships',
    key: 'membership',
    hasOffers: true,
    forSale: getAllMembershipByFilter,
    purchase: purchaseMembership,
    catalogue: 'MembershipList',
    details: 'MembershipDetails',
    confirmation: 'MembershipConfirmation',
  },
  individual: {
    ...ofMemberships,
    title: 'Individual Memberships',
    key: 'imembership',
    hasOffers: false,
    forSale: getIndividualMembershipByFilter,
    purchase: purchaseIndMembership,
    catalogue: 'IndivisualMembershipList',
    details: 'IndivisualMembershipDetails',
    confirmation: 'IndivisualMembershipConfirmation',
  },
} as const;

export type PlanKind = keyof typeof planKinds;

export const plansForSale = (kind: PlanKind, clubId: string): Promise<ApiResult<ListedPlan[]>> =>
  planKinds[kind].forSale(clubId);

// What a card tells of a plan besides its name. Whole rupees are paid. Individual memberships have no offers.
export function planView(kind: PlanKind, plan: ListedPlan) {
  const { discount = 0, sport_type = '' }: Partial<HourlyPass> = planKinds[kind].hasOffers ? plan : {};
  return {
    toPay: Math.round(discount || plan.price),
    before: discount ? plan.price : undefined,
    sport: sports.find(({ value }) => value === sport_type)?.value, // to the letter, as in the tabs
  };
}

export const hoursOf = ({ hours_included, extra_hours }: Partial<HourlyPass> = {}) =>
  Number(hours_included ?? 0) + Number(extra_hours ?? 0);

// How much one may play. A club membership counts nothing.
export function allowanceOf(kind: PlanKind, plan: ListedPlan) {
  const sessions = kind === 'individual' ? Number(plan.sessions) : 0;
  if (sessions > 0) return `${sessions} ${sessions === 1 ? 'session' : 'sessions'}`;
  return kind === 'pass' ? inHours(hoursOf(plan)) : undefined;
}

export const shortestFirst = (plans: readonly ListedPlan[]) =>
  [...plans].sort((one, other) => (one.number_of_days ?? 0) - (other.number_of_days ?? 0));

// "All" are the plans for any sport. Only where there is none it shows the others.
export function forSport(plans: readonly ListedPlan[], sport: string) {
  const found = plans.filter(({ sport_type }) => sport_type === sport);
  return sport === 'all' && found.length === 0 ? plans : found;
}
