/*
 * Describes what three clubs sell and gives the first player a history of purchases. The table is
 * keyed by club name; plansOf turns a club's short entries into full plans with ids, and seedPlans
 * picks from those by plan name. Passes go through givePlan and moveHours at moments in the past,
 * while memberships are put straight into their collections with dates worked out by hand. The
 * clubs must be stored before seedPlans runs, because it looks two of them up.
 */
import type { Facility } from '../../src/services/clubs.ts';
import type { HourlyPass, IndividualMembership, Membership } from '../../src/services/plans.ts';
import { daysLater, during, now } from '../clock.ts';
import { clubWith } from '../clubs.ts';
import { clubMemberships, individualMemberships } from '../courtPrices.ts';
import { moveHours } from '../passHours.ts';
import { givePlan } from '../planPurchases.ts';
import { seededId } from '../store.ts';
import { blank } from './blank.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';

/**
 * A plan as written in the table below: the three omitted fields are filled in by plansOf, so an
 * entry cannot set its own id or club.
 */
type Seeded<Plan> = Omit<Plan, '_id' | 'facility_id' | 'description'> & {
  /**
   * Left out, the plan gets the common description.
   */
  description?: HourlyPass['description'];
  /**
   * Counted from the moment plansOf runs, so the end of the sale moves along with the clock. -1
   * gives yesterday, a sale that is over; 0 or nothing gives a plan without end_date.
   */
  saleEndsIn?: number; // days
};

/**
 * The table holds partial versions of this, and plansOf reads a missing list as an empty one.
 */
interface ForSale {
  passes: Seeded<HourlyPass>[];
  memberships: Seeded<Membership>[];
  individual: Seeded<IndividualMembership>[];
}

/**
 * Spread first in an entry, so that what follows wins: Long Weekends replaces extra_hours 0 with
 * 2, and Any Game replaces padel with all.
 */
const pass = { discount: 0, hours_included: 10, extra_hours: 0, sport_type: 'padel' };
const membership = { discount: 0, sport_type: 'padel' };

/**
 * The keys must equal the clubs' names letter for letter. A club that is not found here sells
 * nothing, without an error.
 */
const forSale: Record<string, Partial<ForSale>> = {
  'Baseline Padel Club': {
    passes: [
      {
        ...pass,
        name: 'weekday mornings',
        duration: 'monthly',
        price: 4000,
        discount: 3200,
        saleEndsIn: 30,
        description: [
          { name: 'Ten hours on any padel court', active: true },
          { name: 'Rackets and balls', active: true },
          { name: 'Showers and lockers', active: true },
          { name: 'Lessons', active: false },
        ],
      },
      { ...pass, name: 'Ten Hours', duration: 'quarterly', price: 6500 },
      {
        ...pass,
        name: 'Long Weekends',
        duration: '45 Days',
        price: 7999.5,
        discount: 6749.5,
        extra_hours: 2,
      },
    ],
    memberships: [
      { ...membership, name: 'The Whole Year', duration: 'yearly', number_of_days: 365, price: 19200 },
      { ...membership, name: 'One Month', duration: 'monthly', number_of_days: 30, price: 2500 },
      { ...membership, name: 'One Season', duration: 'quarterly', number_of_days: 90, price: 6900 },
    ],
  },
  'Whitefield Racket Park': {
    passes: [
      { ...pass, name: 'Any Game', duration: 'monthly', price: 5000, sport_type: 'all' },
      { ...pass, name: 'Padel Pack', duration: 'monthly', price: 6000, discount: 5400 },
      { ...pass, name: 'Pickle Pack', duration: 'monthly', price: 3000, sport_type: 'pickleball' },
      {
        ...pass,
        name: 'The Opening Weeks Offer for Founding Members and their Guests',
        duration: 'half_quarterly',
        price: 2400,
        saleEndsIn: -1,
        description: blank,
      },
    ],
  },
  'Jayanagar Sports House': {
    passes: [{ ...pass, name: 'Ten Hours', duration: 'quarterly', price: 3500, sport_type: 'all' }],
    individual: [
      { name: 'Regulars', duration: 'quarterly', number_of_days: 90, price: 4500, sessions: 24 },
      { name: 'Early Birds', duration: 'monthly', number_of_days: 30, price: 1200, sessions: 8 },
    ],
  },
};

/**
 * Used for plans of all three kinds unless they bring their own.
 */
const description = [
  { name: 'Courts at every hour', active: true },
  { name: 'Rackets and balls', active: true },
  { name: 'Lessons', active: false },
];

// What a club sells for more than one game.
export function plansOf({ _id, name, logo, image, address }: Facility) {
  // Two fallbacks: an unknown club becomes an empty entry, and then a kind it does not sell
  // becomes an empty list, so the maps below need no checks.
  const { passes = [], memberships = [], individual = [] } = forSale[name] ?? {};
  // The id joins the club's and the plan's names, which keeps Ten Hours of Baseline apart from Ten
  // Hours of Jayanagar. The kind is not part of it, so a club must not give a pass and a
  // membership the same name. The plan is spread last, which lets its own description replace the
  // common one.
  const sold = <Plan extends Pick<Seeded<HourlyPass>, 'name' | 'saleEndsIn'>>({
    saleEndsIn,
    ...plan
  }: Plan) => ({
    _id: seededId(`${name}: ${plan.name}`),
    facility_id: { _id, name, logo, image, address },
    description,
    ...(saleEndsIn && { end_date: daysLater(now(), saleEndsIn).toISOString() }),
    ...plan,
  });
  return {
    passes: passes.map(sold),
    memberships: memberships.map(sold),
    individual: individual.map(sold),
  };
}

/**
 * Throws, so that renaming a plan in the table stops the seeding at once instead of storing a
 * purchase without a plan.
 */
function planWith<Plan extends { name: string }>(plans: Plan[], name: string) {
  const plan = plans.find(plan => plan.name === name);
  if (!plan) throw new Error(`Nobody sells ${name}`);
  return plan;
}

// What the first player has bought.
export function seedPlans(now: Date) {
  const user_id = personId(1);
  const baseline = plansOf(clubWith(clubId('Baseline Padel Club')));
  const jayanagar = plansOf(clubWith(clubId('Jayanagar Sports House')));
  // Counts from the date passed in, which hides the imported clock function of the same name
  // within this function. Negative days lie in the past.
  const inDays = (days: number) => daysLater(now, days).toISOString();

  // The purchase runs inside during, so that code which asks the clock sees the day of buying and
  // not today.
  const buyPass = (_id: string, days: number) =>
    during(daysLater(now, days), () =>
      givePlan({ _id, kind: 'pass', userId: user_id, plan: planWith(jayanagar.passes, 'Ten Hours') }),
    );
  const usedUp = seededId('a used-up pass');
  buyPass(usedUp, -75);
  // The hours add up to -10, just what the pass includes: 1.5 + 2 + 1 - 1 + 2 + 1.5 + 3. The rainy
  // game takes an hour and gives it back a day later under the same id. The days lie between the
  // purchase 75 days ago and the next pass 30 days ago, oldest first.
  const games: [daysAgo: number, hours: number, game: string][] = [
    [72, -1.5, 'first'],
    [66, -2, 'second'],
    [60, -1, 'rainy'],
    [59, 1, 'rainy'],
    [52, -2, 'third'],
    [45, -1.5, 'fourth'],
    [38, -3, 'last'],
  ];
  // The pass has to be bought before this loop, since the moves refer to it by id.
  for (const [daysAgo, hours, game] of games) {
    during(daysLater(now, -daysAgo), () => moveHours(usedUp, hours, seededId(`the ${game} game`)));
  }
  buyPass(seededId('an hourly pass'), -30);

  const regulars = planWith(jayanagar.individual, 'Regulars');
  // Written without givePlan, so the dates must agree with the plan by hand: 30 days gone and 60
  // to come make the 90 of Regulars.
  individualMemberships.put({
    _id: seededId('an individual membership'),
    user_id,
    facility_id: regulars.facility_id,
    imembership_id: regulars,
    imembership_expiry_date: inDays(60),
    createdAt: inDays(-30),
  });
  const oneMonth = planWith(baseline.memberships, 'One Month');
  // Likewise 10 days gone and 20 to come make the 30 of One Month.
  clubMemberships.put({
    _id: seededId('a club membership'),
    user_id,
    facility_id: oneMonth.facility_id,
    membership_id: oneMonth,
    membership_expiry_date: inDays(20),
    createdAt: inDays(-10),
  });
}
