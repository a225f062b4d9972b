import type { Facility } from '../services/clubs';
import type { PurchasedHourlyPass, PurchasedIndividualMembership } from '../services/plans';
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

const isAhead = (end: string, now: Date) => Date.parse(end) > now.getTime();

// For a booking, or to make one longer.
export const isUsable = (
  { total_min, package_expiry_date }: Pick<PurchasedHourlyPass, 'total_min' | 'package_expiry_date'>,
  now = new Date(),
) => total_min > 0 && isAhead(package_expiry_date, now);

export const hasNotEnded = (
  { imembership_expiry_date }: Pick<PurchasedIndividualMembership, 'imembership_expiry_date'>,
  now = new Date(),
) => isAhead(imembership_expiry_date, now);

// Of several usable passes, the first that covers the time.
export const passFor = <Pass extends Pick<PurchasedHourlyPass, 'total_min'>>(
  minutes: number,
  passes: Pass[],
) => passes.find(({ total_min }) => total_min >= minutes) ?? passes[0];

// Minutes. A slot is half an hour where the club doesn't say.
export const shortestBooking = ({
  slot_size,
  min_slot_selection_for_booking,
}: Pick<Facility, 'slot_size' | 'min_slot_selection_for_booking'>) =>
  (Number(slot_size) || 30) * (Number(min_slot_selection_for_booking) || 1);
