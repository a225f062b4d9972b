import { getPackageExpiryDateTime, hasNotEnded, isUsable, passFor, shortestBooking } from './plans';

it.each([
  ['daily', '2025-03-14T23:30+05:30', '2025-03-15T23:30+05:30'],
  ['weekly', '2025-02-26T10:15+05:30', '2025-03-05T10:15+05:30'],
  ['monthly', '2025-01-31T10:15+05:30', '2025-03-03T10:15+05:30'],
  ['monthly', '2024-01-31T10:15+05:30', '2024-03-02T10:15+05:30'],
  ['monthly', '2025-03-01T02:00+05:30', '2025-04-01T02:00+05:30'], // still February in London
  ['quarterly', '2025-11-30T10:15+05:30', '2026-03-02T10:15+05:30'],
  ['half_quarterly', '2025-03-14T10:15+05:30', '2025-09-14T10:15+05:30'],
  ['yearly', '2024-02-29T10:15+05:30', '2025-03-01T10:15+05:30'],
  ['3 Days', '2025-03-29T10:15+05:30', '2025-04-01T10:15+05:30'],
  ['45 Days', '2025-03-14T10:15+05:30', '2025-04-28T10:15+05:30'],
])('a %s plan bought at %s runs out at %s', (duration, now, expiry) =>
  expect(getPackageExpiryDateTime(duration, new Date(now))).toBe(new Date(expiry).toISOString()),
);

it.each([
  undefined,
  '',
  'fortnightly',
  'constructor',
  '0 Days',
  '-3 Days',
  '1.5 Days',
  ' Days',
  '30 days',
  '9999999999 Days',
])('no period: %s', duration => expect(getPackageExpiryDateTime(duration)).toBeUndefined());

it.each([
  [30, '2025-03-14T23:00+05:30', true],
  [30, '2025-03-14T09:00+05:30', false],
  [0, '2025-04-14T10:00+05:30', false],
  [30, '', false],
])('a pass with %s minutes until %s is usable: %s', (total_min, package_expiry_date, usable) =>
  expect(isUsable({ total_min, package_expiry_date }, new Date('2025-03-14T10:00+05:30'))).toBe(usable),
);

it.each([
  [60, 'old'],
  [120, 'new'],
  [900, 'old'], // none covers it
])('%s minutes are paid with the %s pass', (minutes, name) => {
  const passes = [
    { name: 'old', total_min: 60 },
    { name: 'new', total_min: 600 },
  ];
  expect(passFor(minutes, passes)?.name).toBe(name);
});

it('an individual membership ends at its minute', () => {
  const membership = { imembership_expiry_date: '2025-03-14T10:00+05:30' };
  expect(hasNotEnded(membership, new Date('2025-03-14T09:59+05:30'))).toBe(true);
  expect(hasNotEnded(membership, new Date('2025-03-14T10:00+05:30'))).toBe(false);
});

it.each([
  [{ slot_size: '30', min_slot_selection_for_booking: 2 }, 60],
  [{ slot_size: 60 }, 60],
  [{ min_slot_selection_for_booking: 2 }, 60],
])('at a club with %j the shortest booking takes %s minutes', (club, minutes) =>
  expect(shortestBooking(club)).toBe(minutes),
);
