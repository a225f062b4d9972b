/*
 * Replays what somebody enters into the category form, step by step, and compares what would be
 * sent or the problem that prevents it. New and stored categories have a table of cases each, and
 * both run through sentAfter, which chains the functions for entering, judging and building the
 * request. A last small table covers the upper ages alone.
 */
import type { Category, CategoryRequest } from '../../../../services/tournaments';
import {
  categoryEditOf,
  categoryRequestOf,
  categoryValuesOf,
  newCategory,
  problemsWith,
  timingsOf,
  upperAges,
  withEntry,
  type CategoryValues,
} from './categoryValues';

type Entry = Partial<CategoryValues>;

/**
 * Returns either the first problem as a string or the request; the tests tell the two apart by the
 * type of what they expect.
 */
function sentAfter(entries: Entry[], stored?: Category) {
  const start = stored ? categoryValuesOf(stored) : newCategory;
  // Each entry is applied to the values left by those before it, because one entry can alter other
  // fields: a word chosen after the fee empties the fee again.
  const typed = entries.reduce<Entry>(
    (now, entry) => ({ ...now, ...withEntry({ ...start, ...now }, entry, !stored) }),
    {},
  );
  const values = { ...start, ...typed };
  // No problem leaves this undefined. The starting fee is passed along because a stored category
  // that was free may stay free, while one that cost something may not be set to '0'.
  const [problem] = Object.values(problemsWith(values, start.fee));
  if (problem) return problem;
  return stored
    ? categoryEditOf(stored, typed, 'me')
    : categoryRequestOf(values, timingsOf({ category_name: [] }), 'me');
}

const fee = { fee: '500' };
/**
 * Used both as the stored ages and as the expected ones.
 */
const ages = { above: 'Above 20', under: 'Under 40' };

// The order of entry matters in these rows. "Under 20" followed by "Above 40" leaves the upper age
// empty, and choosing "Open" after both ages empties both.
test.each<[string, Entry[], Partial<CategoryRequest> | string]>([
  [
    'words in their order',
    [{ ageGroup: 'Seniors' }, { playType: 'Doubles' }, { word: 'Mens' }, fee],
    { category_name: ['Mens', 'Doubles', 'Seniors'] },
  ],
  ['a name alone', [{ name: 'Veterans' }, fee], { category_name: [], ui_name_for_tournament: 'Veterans' }],
  ['no word and no name', [{ name: ' ' }, fee], 'Please choose a word or enter a category name'],
  ['a word after the fee', [fee, { word: 'Mens' }], 'Registration Fees is required'],
  ['a fee of nothing', [{ word: 'Mens' }, { fee: '00' }], 'Registration Fees is required'],
  ['neither maximum nor fee', [{ maximum: '' }], 'Max registration is empty'],
  ['ages', [{ word: 'Mens' }, { under: 'Under 40' }, { above: 'Above 20' }, fee], ages],
  [
    'ages hidden by Open',
    [{ above: 'Above 20' }, { under: 'Under 40' }, { word: 'Open' }, fee],
    { above: '', under: '' },
  ],
  [
    'ages that nobody has',
    [{ word: 'Mens' }, { under: 'Under 20' }, { above: 'Above 40' }, fee],
    { above: 'Above 40', under: '' },
  ],
])('a new category with %s', (_, entries, sent) => {
  // A request needs to contain just the fields its row names, so a row stays about one rule.
  expect(sentAfter(entries)).toEqual(typeof sent === 'string' ? sent : expect.objectContaining(sent));
});

/**
 * The fee is stored in two parts, 846.61 and 152.39 GST, which make the 999 that an edit sends
 * back. Without the GST flag the 846.61 stands alone.
 */
const seniors: Category = {
  category_name: ['Mens', 'Seniors'],
  ...ages,
  max_registration: 8,
  include_gst: true,
  registration_fee: { per_person: 0, per_team: 846.61 },
  registration_fee_gst: { per_person_gst: 0, per_team_gst: 152.39 },
};

// The second column changes the stored category before anything is entered. A word that no chip
// offers, such as "Corporate", is kept and follows the chosen "Mixed".
test.each<[string, Partial<Category>, Entry[], Partial<CategoryRequest> | string]>([
  [
    'gets a play type, and keeps its age group and its fee',
    {},
    [{ playType: 'Single' }],
    {
      category_name: ['Mens', 'Single', 'Seniors'],
      ...ages,
      registration_fee: { per_person: 0, per_team: 999 },
    },
  ],
  ['without GST', { include_gst: false }, [], { registration_fee: { per_person: 0, per_team: 846.61 } }],
  [
    'keeps a word without a chip',
    { category_name: ['Corporate'] },
    [{ word: 'Mixed' }],
    { category_name: ['Mixed', 'Corporate'] },
  ],
  ['needs its fee', {}, [{ fee: '' }], 'Registration Fees is required'],
  [
    'may stay free',
    { registration_fee: { per_person: 0, per_team: 0 }, registration_fee_gst: undefined },
    [{ maximum: '9' }],
    { max_registration: 9 },
  ],
  [
    'costs each person as much as before',
    { include_gst: false, registration_fee: { per_person: 500, per_team: 0 } },
    [{ maximum: '9' }],
    { max_registration: 9, registration_fee: { per_person: 500, per_team: 0 } },
  ],
  ['becomes free by no edit', {}, [{ fee: '0' }], 'Registration Fees is required'],
  ['needs its maximum', {}, [{ maximum: '0' }], 'Max registration is empty'],
])('a stored category %s', (_, stored, entries, sent) => {
  // The later spread wins, so a row can also take a field away by setting it to undefined.
  expect(sentAfter(entries, { ...seniors, ...stored })).toEqual(
    typeof sent === 'string' ? sent : expect.objectContaining(sent),
  );
});

// With no lower age the list starts at "Under 5"; after "Above 60" nothing is left, so there is no
// first element to read.
test.each([
  ['', 'Under 5'],
  ['Above 30', 'Under 35'],
  ['Above 60', undefined],
])('after "%s" the upper ages begin with %s', (above, first) => {
  expect(upperAges(above)[0]?.value).toBe(first);
});
