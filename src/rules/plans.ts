import type { PurchasedHourlyPass } from '../services/plans';
import { calendarLater } from './clubTime';

const PERIODS = new Map([
  ['daily', { days: 1 }],
  ['weekly', { days: 7 }],
  ['monthly', { months: 1 }],
  ['quarterly', { months: 3 }],
  ['half_quarterly', { months: 6 }],
  ['yearly', { months: 12 }],
]);

// When a plan bought now runs out, in UTC; nothing for a duration that names no period: don't sell it.
export function getPackageExpiryDateTime(duration = '', now = new Date()): string | undefined {
  const days = Number(/^(\d{1,5}) Days$/.exec(duration)?.[1]);
  const period = days ? { days } : PERIODS.get(duration);
  return period && calendarLater(now, period).toISOString();
}

// Whoever has one can book with it, and needs no other at that club.
export const isUsable = (
  { total_min, package_expiry_date }: Pick<PurchasedHourlyPass, 'total_min' | 'package_expiry_date'>,
  now = new Date(),
) => total_min > 0 && Date.parse(package_expiry_date) > now.getTime();
