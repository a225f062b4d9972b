/*
 * Checks the used hours of passes and the used days and dates of memberships, including calendar
 * months that are longer or shorter than the 30 days sold.
 */
import { getPackageExpiryDateTime } from '../../../rules/plans';
import type { BoughtPlan } from '../planPeriod';
import { membershipUsage, passUsage } from './usage';

// Hours may come as text: "10" and "2" must add up to 12, not join to "102". With 11.5 left of 10,
// use stays at 0.
it.each([
  [{ hours_included: 10, extra_hours: 2 }, 12, '0 hrs', 0],
  [{ hours_included: '10', extra_hours: '2' }, 3, '9 hrs', 0.75],
  [{ hours_included: 10 }, 0, '10 hrs', 1],
  [{ hours_included: 10 }, 11.5, '0 hrs', 0], // the club has added some
  [{ hours_included: 1 }, 1 - 20 / 60, '0.33 hrs', 1 / 3],
  [undefined, 0, '0 hrs', 0],
])('a pass of %j with %s hours left has used %s', (package_id, total_hours, used, share) =>
  expect(passUsage({ package_id, total_hours } as BoughtPlan)).toMatchObject({
    used,
    share: expect.closeTo(share),
  }),
);

const at = (time: string) => new Date(`${time}+05:30`);

// In the first row 31 days are left of 30, so use is held at 0 and not -1. In the fifth, 12.5 days
// are left and count as 13, which gives 17. The last is past its end and shows the plain 30 days.
it.each([
  ['2025-01-05T10:00', '2025-01-05T10:01', '0/30 Days', 'Expires on: 5th Feb, 2025'], // a month of 31 days
  ['2025-01-05T10:00', '2025-02-05T07:00', '29/30 Days', 'Expires on: 5th Feb, 2025'],
  ['2025-02-05T10:00', '2025-03-05T07:00', '29/30 Days', 'Expires on: 5th Mar, 2025'], // of 28
  ['2024-02-05T10:00', '2024-02-05T10:01', '1/30 Days', 'Expires on: 5th Mar, 2024'], // of 29
  ['2025-04-05T00:00', '2025-04-22T12:00', '17/30 Days', 'Expires on: 5th May, 2025'], // of 30; the 4th in UTC
  ['2025-04-05T00:00', '2025-05-07T12:00', '30 Days', 'Starts on:  5th Apr, 2025'],
])('a month bought at %s reads at %s "%s"', (bought, now, days, line) => {
  const membership = {
    membership_id: { number_of_days: 30 },
    membership_expiry_date: getPackageExpiryDateTime('monthly', at(bought)),
    createdAt: at(bought).toISOString(),
  };
  const usage = membershipUsage(membership as BoughtPlan, at(now));
  expect([usage.days, usage.lines[0]]).toEqual([days, line]);
});

it('a membership without days has an empty ring', () =>
  expect(membershipUsage({ _id: 'm1', membership_expiry_date: '2020-01-01T00:00Z' }).share).toBe(0));
