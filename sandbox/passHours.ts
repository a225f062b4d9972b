import type { HourlyPassUsage } from '../src/services/plans.ts';
import { now } from './clock.ts';
import { passes } from './courtPrices.ts';
import { refuse } from './operation.ts';
import { collection } from './store.ts';

const entries = collection<HourlyPassUsage & { pass: string }>('passUsage', 'pass');

const passWith = (id: string) => passes.get(id) ?? refuse(404, 'There is no such pass.');

// The one way in which hours come onto a pass and leave it, so that its history adds up to what is left.
export function moveHours(id: string, hours: number, booking_id?: string) {
  const { total_min, package_id } = passWith(id);
  const left = total_min + Math.round(hours * 60);
  passes.change(id, { total_min: left, total_hours: left / 60 });
  entries.add({
    pass: id,
    booking_id,
    used_type: hours < 0 ? 'booking' : booking_id ? 'cancellation' : 'purchase',
    total_hours_used: Math.abs(hours),
    package_id,
    createdAt: now().toISOString(),
  });
}

export function passHistory(userId: string, id: string, { page, limit }: { page: number; limit: number }) {
  if (passWith(id).user_id !== userId) refuse(403, 'This is not your pass.', 'FORBIDDEN');
  return entries.list({ pass: id }, { newestFirst: true, limit, offset: (page - 1) * limit });
}
