/*
 * Works out how much of a bought plan is used, as ready texts and as a share for the ring. Passes
 * count hours, memberships days, and both hold use at 0 or above.
 */
import { clubTime } from '../../../rules/clubTime';
import { inHours } from '../../../rules/rounded';
import { hoursOf } from '../planKinds';
import { planPeriod, type BoughtPlan } from '../planPeriod';

// A plan without hours or days has an empty ring.
const shareOf = (used: number, total: number) => (total > 0 ? Math.min(Math.max(used / total, 0), 1) : 0);

export function passUsage({ package_id, total_hours = 0 }: BoughtPlan) {
  const total = hoursOf(package_id);
  // `total_hours` is what remains, and may exceed the total when the club has added hours.
  const used = Math.max(total - total_hours, 0);
  return {
    total: inHours(total),
    used: inHours(used),
    left: inHours(total_hours),
    share: shareOf(used, total),
  };
}

export function membershipUsage(membership: BoughtPlan, now = new Date()) {
  const { start, end, isActive, daysLeft } = planPeriod('membership', membership, now);
  const days = Number(membership.membership_id?.number_of_days ?? 0);
  // The last `|| 0` turns NaN into 0, should the days not be numbers.
  const used = Math.max(days - daysLeft, 0) || 0;
  const date = (moment?: string | number) => clubTime(moment, 'Do MMM, YYYY');
  return {
    lines: isActive ? [`Expires on: ${date(end)}`] : [`Starts on:  ${date(start)}`, `Ends on: ${date(end)}`],
    days: isActive ? `${used}/${days} Days` : `${days} Days`,
    share: shareOf(used, days),
  };
}
