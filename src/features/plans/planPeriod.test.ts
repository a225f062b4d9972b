/*
 * Fixes the clock at 10:00 on 10 July 2030 in India and checks what a plan's card says around that
 * moment. Each table feeds one kind of plan through boughtView, so the dates, the days left and
 * the status are tested together.
 */
import type { PlanKind } from './planKinds';
import { boughtView, type BoughtPlan } from './planPeriod';

/**
 * Reads month, day and time as India's and gives the moment in UTC: '07-10T10:00' becomes
 * 2030-07-10T04:30:00.000Z.
 */
const at = (time: string) => new Date(`2030-${time}:00+05:30`).toISOString();
const viewOf = (kind: PlanKind, plan: object) =>
  boughtView(kind, plan as BoughtPlan, new Date(at('07-10T10:00')));

// The first pass ended hours before the fixed clock but on the same day in India, so it still
// counts.
test.each([
  ['07-10T00:30', 'Active', 'Expires on: 10th Jul, 2030'], // still the 9th in UTC
  ['07-09T23:59', 'Expired', 'Expires on: 9th Jul, 2030'],
])('a pass until %s is %s', (end, status, line) =>
  expect(viewOf('pass', { package_expiry_date: at(end), total_hours: 6.5 })).toMatchObject({
    status,
    lines: [line, 'Hours left: 6.5 hrs'],
  }),
);

// For the second row, 30 days less 20 left is a third of the plan, rounded to 0.3. Without a
// purchase date the start is counted back from the end. If that falls less than 7 days ahead, the
// plan is taken as bought now; in the fifth row it is exactly 7 days, so the 17th stands.
test.each([
  // bought, until, status, first line, start, bar
  [undefined, '07-10T18:00', 'Active', '1 Days Remainig', '10th Jun', 1],
  [undefined, '07-30T09:00', 'Active', '20 Days Remainig', '30th Jun', 0.3],
  [undefined, '07-10T09:00', 'Purchased', ' ', '10th Jun', 0],
  [undefined, '08-10T10:00', 'Active', '32 Days Remainig', '10th Jul', 0], // bought now, in a month of 31 days
  [undefined, '08-16T10:00', 'Purchased', ' ', '17th Jul', 0],
  ['07-10T09:00', '08-10T09:00', 'Active', '31 Days Remainig', '10th Jul', 0], // a month of 31 days
  ['07-10T10:01', '08-10T09:00', 'Active', '31 Days Remainig', '10th Jul', 0], // the phone's clock is late
  ['07-10T10:00', '08-10T10:00', 'Active', '31 Days Remainig', '10th Jul', 0], // and the record tells it
])('a membership of 30 days, bought %s, until %s is %s', (bought, end, status, first, start, used) =>
  expect(
    viewOf('membership', {
      membership_id: { number_of_days: 30 },
      membership_expiry_date: at(end),
      createdAt: bought && at(bought),
    }),
  ).toMatchObject({ status, used, lines: [first, `Starts on: ${start}, 2030`, expect.any(String)] }),
);

// The first ended an hour ago, yet lasts to the end of its day: the part of a day truncates to 0,
// and 1 is added.
test.each([
  ['07-10T09:00', 'Active', '1 Days Remainig'],
  ['07-09T23:00', 'Purchased', ' '],
])('an individual membership until %s is %s, and has no bar', (end, status, first) => {
  const view = viewOf('individual', { imembership_expiry_date: at(end), createdAt: at('06-01T10:00') });
  expect([view.status, view.lines[0], view.lines[1], view.used]).toEqual([
    status,
    first,
    'Starts on: 1st Jun, 2030',
    undefined,
  ]);
});
