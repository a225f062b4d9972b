/*
 * Checks the rules of entering without a screen or a server: what is still missing, what is sent,
 * and what it costs. Most cases build choices, turn them into an entry with `entryOf` and look at
 * what the next step makes of it. The last two tables cover categories of tournaments, which have
 * their own price and their own way to tell singles from doubles.
 */
import { send } from '../../../services/client';
import type { Coupon } from '../../../services/clubs';
import type { EventCategory } from '../../../services/events';
import { entryOf, noChoices, problemWith, withCategory, type Choices } from './choices';
import { priceEntry, priceRequest } from './entryPrice';
import { entryRequest } from './entryPurchase';
import { isPlayedAlone, teamPrice } from './teamEntry';

// Jest lifts this above the imports, so the price functions already load with the fake `send`.
jest.mock('../../../services/client', () => ({ send: jest.fn() }));

/**
 * The number counts the main category too: `fee(3)` leaves two more to choose. It is a string,
 * which `entryOf` converts.
 */
const fee = (covers: number) => ({
  name: `for ${covers}`,
  base_price: 1,
  no_of_free_registration: String(covers),
});
/**
 * The empty `base_price` makes `entryOf` treat the singles category as having no packages.
 */
const left = [
  { _id: 'doubles', match_type: ['Doubles'], packages: [fee(1), fee(3), fee(9)] },
  { _id: 'singles', match_type: ['Singles'], packages: [{ base_price: '' }] },
  { _id: 'untyped' },
] as EventCategory[];
/**
 * Each is the change that choosing the category makes. Only `singles` sets `isSolo`, so the other
 * two still need a partner.
 */
const [doubles, singles, untyped] = left.map(withCategory);
/**
 * Has no `_id`, and so counts as invited rather than picked from the list.
 */
const zoya = { name: 'Zoya', phone: '9845012345' };

const entry = (choices: Partial<Choices> = {}, categories?: EventCategory[]) =>
  entryOf({ ...noChoices(categories !== undefined), ...choices }, categories);

// The order of the checks shows here: `untyped` has no partner either, but its match type is
// reported first. With `fee(3)` and one extra, 3 - 1 - 1 = 1 is still free. With `fee(9)` and two
// extras 6 are free, yet no category is left to add, so the entry may go.
test.each<[Partial<Choices> | undefined, string | undefined]>([
  [{}, 'Please select category'],
  [{ categoryId: 'entered meanwhile' }, 'Please select category'],
  [untyped, 'Please select match type'],
  [doubles, 'Please select a player.'],
  [{ ...doubles, partner: zoya }, undefined],
  [{ ...doubles, packageAt: 1, extraIds: ['singles'] }, 'Please select 1 more free category'],
  [{ ...doubles, packageAt: 2, extraIds: ['singles', 'untyped'], isSolo: true }, undefined],
  [singles, undefined],
])('%j: %s', (choices, problem) => expect(problemWith(entry(choices, left))).toBe(problem));

test('a partner goes only with a team, and the main category goes first', () => {
  const sent = (choices: Partial<Choices>) =>
    entryRequest({ tournament_id: 'e', user_id: 'u' }, entry({ partner: zoya, ...choices }, left), '3540.00');
  expect(sent({ ...doubles, packageAt: 1, extraIds: ['untyped', 'singles'] })).toMatchObject({
    ...zoya,
    team: true,
    partner_from: 'invite',
    selected_package: { name: 'for 3' },
    selected_category: ['doubles', 'untyped', 'singles'],
    total_amount: '3540.00',
  });
  // The partner is still among the choices, but `entryOf` hides him or her while `isSolo` is set,
  // so no phone number goes out.
  expect(sent({ ...singles })).toMatchObject({ team: false, partner_id: '', partner_edit: 1 });
  expect(sent({ ...singles })).not.toHaveProperty('phone');
});

test.each(['NaN', '', undefined, '-1'])(
  'a payable amount of %j is no price, and the other one counts',
  async payable_amount_doubles => {
    // Leaves out `payable_amount_doubles`, which each case supplies itself.
    const others =
      'singles_price doubles_price singles_gst doubles_gst singles_sub_total doubles_sub_total payable_amount_singles';
    const figures = Object.fromEntries(others.split(' ').map(name => [name, '354.00']));
    const price = (more: object) => {
      jest.mocked(send).mockResolvedValue({ ok: true, status: 200, data: { ...figures, ...more } });
      return priceEntry(priceRequest('e', entry()));
    };
    // A real 0 is a price and makes the entry free; only what isn't a plain figure counts as none.
    expect(await price({ payable_amount_doubles: 0 })).toMatchObject({ data: { two: { grandtotal: 0 } } });
    expect(await price({ payable_amount_doubles })).toMatchObject({
      data: { one: { grandtotal: '354.00' }, two: undefined },
    });
  },
);

// Services may answer a pair's price for it, and one may be sold without a price of its own.
test.each([
  [3540, undefined, 3540],
  ['3540', undefined, '3540'],
  [undefined, undefined, '7080.00'],
  ['', undefined, '7080.00'],
  [0, undefined, '7080.00'],
  [3540, { coupon_name: 'EVENT20' }, '7080.00'],
])('a package of ₹%j with the coupon %j costs two players ₹%s', async (discount, coupon, payable) => {
  // A discount above 0 replaces both `total` and `grandtotal`, in the type it came in. Empty, 0 or
  // missing, or with a coupon applied, the service's 7080.00 stands.
  const packages = [{ ...fee(3), discount }];
  const chosen = { ...noChoices(true), categoryId: 'doubles', isSolo: false, coupon: coupon as Coupon };
  const category = { _id: 'doubles', match_type: ['Doubles'], packages } as EventCategory;
  const figures = ['price', 'gst', 'sub_total'].map(name => [`doubles_${name}`, '7080.00']);
  const data = { ...Object.fromEntries(figures), payable_amount_doubles: '7080.00' };
  jest.mocked(send).mockResolvedValue({ ok: true, status: 200, data });
  expect(await priceEntry(priceRequest('e', entryOf(chosen, [category])))).toMatchObject({
    data: { two: { total: payable, grandtotal: payable } },
  });
});

// Fee and GST make 118000 paise. 12.5 percent takes off 14750, a fixed 200 takes off 20000, and a
// fixed 5000 is capped at the whole sum.
test.each([
  [undefined, 1180_00],
  [{ percentage: 12.5 }, 1032_50],
  [{ percentage: 200, is_fixed: true }, 980_00],
  [{ percentage: 5000, is_fixed: true }, 0],
])("a tournament's category with the coupon %j costs %i paise", (coupon, total) => {
  const fees = { registration_fee: { per_team: 1000 }, registration_fee_gst: { per_team_gst: 180 } };
  expect(teamPrice(fees as never, coupon as Coupon).total).toBe(total);
});

// The first text that names a way of playing decides: 'Single' settles it before 'Double Trouble'
// is read. 'Single Elimination' names none, as a word follows, and a text with both singles and
// doubles is not played alone.
test.each([
  [['Open', 'Single'], 'Double Trouble', true],
  [['Open', 'Singles'], '', true],
  [['Open'], "Men's Singles (U-15)", true],
  [['Open'], 'Mens single', true],
  [['Open'], 'Single Elimination', false],
  [['Mens', 'Doubles'], 'Single Day', false],
  [['Seniors'], 'Singles and Doubles', false],
  [['Seniors'], 'Saturday', false],
])('a category %j named "%s" is played alone: %s', (category_name, ui_name_for_tournament, isAlone) =>
  expect(isPlayedAlone({ category_name, ui_name_for_tournament })).toBe(isAlone),
);
