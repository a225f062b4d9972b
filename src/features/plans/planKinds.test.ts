/*
 * Checks what a card shows of a plan and which plans each sport's tab lists.
 */
import { forSport, planView, type ListedPlan, type PlanKind } from './planKinds';

// The table of kinds reads the service functions on loading, though no case here calls them.
jest.mock('../../services/plans', () => ({}));

// A discount of 0 means no offer. 749.5 is paid as 750, while the old price stays unrounded.
it.each<[PlanKind, object, ReturnType<typeof planView>]>([
  [
    'pass',
    { price: 600, discount: 0, sport_type: 'padel' },
    { toPay: 600, before: undefined, sport: 'padel' },
  ],
  [
    'pass',
    { price: 499.5, discount: 0, sport_type: 'all' },
    { toPay: 500, before: undefined, sport: undefined },
  ],
  ['membership', { price: 999.99, discount: 749.5 }, { toPay: 750, before: 999.99, sport: undefined }],
  [
    'individual',
    { price: 2000, discount: 900, sport_type: 'padel' },
    { toPay: 2000, before: undefined, sport: undefined },
  ],
])('a plan of the kind %s with %j', (kind, plan, view) =>
  expect(planView(kind, plan as ListedPlan)).toEqual(view),
);

// Sports are matched to the letter, and "all" falls back to the whole list when no plan bears that
// word.
it.each([
  [['padel', 'all', 'padel'], 'all', ['all']],
  [['padel', 'all', 'padel'], 'padel', ['padel', 'padel']],
  [['padel', 'Padel', undefined], 'all', ['padel', 'Padel', undefined]],
  [['padel', 'all'], 'pickleball', []],
])('of plans for %j the tab %s shows %j', (sports, tab, shown) => {
  const plans = sports.map(sport_type => ({ sport_type }) as ListedPlan);
  expect(forSport(plans, tab).map(({ sport_type }) => sport_type)).toEqual(shown);
});
