/*
 * Pins the request that is sent for each kind of plan, down to the names and order of its fields.
 * A fixed moment of purchase makes the expiry predictable, and the amounts are in paise.
 */
import type { ListedPlan, PlanKind } from '../planKinds';
import { planRequest } from './planPurchase';

// The kinds refer to the service functions when they load; building a request calls none of them,
// so an empty module will do.
jest.mock('../../../services/plans', () => ({}));

const requestFor = (kind: PlanKind, plan: object) =>
  planRequest(
    { kind, plan: { _id: 'p1', duration: 'monthly', ...plan } as ListedPlan, userId: 'u1', clubId: 'c1' },
    new Date('2025-01-31T10:15+05:30'),
  );

/**
 * A month from 31 January would be 31 February, which runs over into 3 March; 10:15 in India is
 * 04:45 UTC.
 */
const end = '2025-03-03T04:45:00.000Z';
const ofClub = { facility_id: 'c1', is_facility: true, is_quillo: false };
const split = (
  gst_amount: number,
  partner_amount: number,
  partner_settlement: number,
  quillo_cut_amount: number,
) => ({
  payment_status: 'Confirmed',
  gst_amount,
  partner_amount,
  partner_settlement,
  quillo_cut_amount,
});

// Comparing entries as arrays also checks their order. The individual plan ignores its discount of
// 800 and costs 1000.
it.each<[PlanKind, object, object]>([
  [
    'pass',
    { price: 1200, discount: 999, hours_included: '10', extra_hours: 2 },
    {
      package_id: 'p1',
      ...ofClub,
      package_expiry_date: end,
      price: 999_00,
      hours_included: '10',
      extra_hours: 2,
      total_hours: 12,
      total_min: 720,
      ...split(152_39, 999_00, 828_15, 18_46),
    },
  ],
  [
    'membership',
    { price: 999.5, discount: 0, number_of_days: 30 },
    {
      membership_id: 'p1',
      ...ofClub,
      membership_expiry_date: end,
      price: 1000_00,
      ...split(152_54, 1000_00, 828_98, 18_47),
    },
  ],
  [
    'individual',
    { price: 1000, discount: 800, sessions: [8] },
    {
      imembership_id: 'p1',
      ...ofClub,
      imembership_expiry_date: end,
      price: 1000_00,
      ...split(152_54, 1000_00, 828_98, 18_47),
      sessions: [8],
    },
  ],
])('the request for a plan of the kind %s, field by field', (kind, plan, request) =>
  expect(Object.entries(requestFor(kind, plan) ?? {})).toEqual(Object.entries({ user_id: 'u1', ...request })),
);

it('a plan without a period is not asked for', () =>
  expect(requestFor('membership', { price: 1000, duration: '30 days' })).toBeUndefined());
