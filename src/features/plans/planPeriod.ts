// How long a bought plan lasts, and what its card says of it. Days are India's.
import { clubTime, clubToday } from '../../rules/clubTime';
import { inHours } from '../../rules/rounded';
import type {
  PurchasedHourlyPass,
  PurchasedIndividualMembership,
  PurchasedMembership,
} from '../../services/plans';
import type { PlanKind } from './planKinds';

// Of any kind: real records may lack any field.
export type BoughtPlan = { _id: string } & Partial<
  PurchasedHourlyPass & PurchasedMembership & PurchasedIndividualMembership
>;

interface Period {
  start?: string | number;
  end: string;
  isActive: boolean;
  daysLeft: number; // today is one of them
  used?: number; // of a club membership, in tenths of 1
}

const minute = 60_000;
const day = 24 * 60 * minute;

// A club membership begins with its day, whatever a phone's clock says, and ends at its minute. The others last to the
// end of their day.
export function planPeriod(kind: PlanKind, plan: BoughtPlan, now = new Date()): Period {
  // The first minute is over at once: a page's clock may be older than what was bought there.
  const from = Math.max(now.getTime(), Date.parse(plan.createdAt ?? '') + minute || 0);
  const until = (end = '') => ({
    end,
    isActive: clubToday(now) <= clubTime(end, 'YYYY-MM-DD'),
    daysLeft: Math.trunc((Date.parse(end) - from) / day) + 1,
  });
  if (kind === 'pass') return until(plan.package_expiry_date);
  if (kind === 'individual') {
    return { ...until(plan.imembership_expiry_date), start: plan.createdAt };
  }

  // Months can be longer than the plan's number of days: counted back from its end, one bought now would begin in some days.
  const { end, daysLeft } = until(plan.membership_expiry_date);
  const days = Number(plan.membership_id?.number_of_days);
  const counted = Date.parse(end) - days * day;
  const isNew = counted > now.getTime() && counted < now.getTime() + 7 * day;
  const start = plan.createdAt ? Date.parse(plan.createdAt) : isNew ? now.getTime() : counted;
  const isActive = clubTime(start, 'YYYY-MM-DD') <= clubToday(now) && now.getTime() < Date.parse(end);
  const used = isActive ? Math.max(Math.round(((days - daysLeft) / days) * 10) / 10 || 0, 0) : 0;
  return { start, end, isActive, daysLeft, used };
}

export function boughtView(kind: PlanKind, plan: BoughtPlan, now = new Date()) {
  const { start, end, isActive, daysLeft, used } = planPeriod(kind, plan, now);
  const date = (moment?: string | number) => clubTime(moment, 'Do MMM, YYYY');
  if (kind === 'pass') {
    return {
      name: plan.package_id?.name,
      picture: plan.facility_id?.image,
      status: isActive ? 'Active' : 'Expired',
      lines: [`Expires on: ${date(end)}`, `Hours left: ${inHours(plan.total_hours)}`],
    };
  }
  return {
    name: (kind === 'individual' ? plan.imembership_id : plan.membership_id)?.name,
    picture: plan.facility_id?.logo,
    status: isActive ? 'Active' : 'Purchased',
    lines: [
      isActive ? `${daysLeft} Days Remainig` : ' ',
      `Starts on: ${date(start)}`,
      `Ends on: ${date(end)}`,
    ],
    used,
  };
}
