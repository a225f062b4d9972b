import type { Facility } from '../../services/clubs';
import { distanceText, isBookable, knownClubs, searchClubs, shortText, sportsOf } from './club';
import { regionAround } from './onMap';

const club = (fields: Partial<Facility> = {}): Facility => ({ _id: '1', name: 'Baseline', ...fields });
const now = new Date('2025-03-14T12:00:00+05:30');

it.each([
  ['Baseline', undefined, true],
  ['Baseline', '2025-03-14T11:59:00+05:30', true],
  ['Baseline', '2025-03-14T12:01:00+05:30', false],
  ['Baseline', 'soon', false],
  ['Testing', undefined, false],
  ['testing', undefined, true],
  ['Testing Grounds', undefined, true],
])('%s, activated %s, is listed: %s', (name, activation_date, isListed) =>
  expect(knownClubs([club({ name, activation_date })], { now })).toHaveLength(isListed ? 1 : 0),
);

it('shows the test club to testers', () =>
  expect(knownClubs([club({ name: 'Testing' })], { now, seesTests: true })).toHaveLength(1));

it.each([
  ['', 'ABC'],
  ['bengal', 'AB'],
  ['LAKE', 'B'],
  [' bengaluru ', 'AB'],
  ['hill road', 'C'],
  ['tennis', ''],
])('a search for "%s" finds %s', (text, names) => {
  const clubs = [
    club({ name: 'A', city: 'Bengaluru' }),
    club({ name: 'B', city: 'Bengaluru', address: 'Lakeside' }),
    club({ name: 'C', address: 'Hill Road' }),
  ];
  expect(
    searchClubs(clubs, text)
      .map(({ name }) => name)
      .join(''),
  ).toBe(names);
});

it.each([
  ['2025-03-15T23:59:00+05:30', false],
  ['2025-03-16T00:00:00+05:30', false],
  ['2025-03-16T00:00:01+05:30', true],
])('a club that opens on 17 March is bookable at %s: %s', (moment, expected) =>
  expect(isBookable(club({ acceptance_date: '2025-03-16T18:30:00.000Z' }), new Date(moment))).toBe(expected),
);

it('writes distances and knows the sports', () => {
  expect([1234, 0, undefined].map(distance => distanceText(club({ distance })))).toEqual([
    '1.2 km',
    '0.0 km',
    '',
  ]);
  expect(['Padel', 'pickleball', 'All', undefined].map(sport_type => sportsOf(club({ sport_type })))).toEqual(
    [['padel'], ['pickleball'], ['padel', 'pickleball'], ['padel', 'pickleball']],
  );
});

const words = (count: number) => Array(count).fill('racket').join(' ');

it.each([
  ['a short text stays', `<p>${words(28)}</p>`, `<p>${words(28)}</p>`],
  ['the cut is between words', words(40), `${words(28)} ...`],
  ['paragraphs stay', `<p>Hi.</p><p>${words(40)}</p>`, `<p>Hi.</p><p>${words(28)} ...`],
  ['none is begun in vain', `<p>${words(28)}</p><p>rackets</p>`, `<p>${words(28)} ...`],
  ['styles do not count', `<style>${words(40)}</style>Hi`, `<style>${words(40)}</style>Hi`],
  ['one endless word', `<b>${'x'.repeat(300)}`, `<b>${'x'.repeat(200)} ...`],
])('the beginning of a description: %s', (_, whole, short) => expect(shortText(whole)).toBe(short));

it.each([
  ['no club', [], 0],
  ['a club around the corner', [0.001], 0],
  ['the three nearest', [0.2, -0.05, 0.01, 0.1], 0.1],
  ['not those of other cities', [0.05, 3, 9], 0.05],
  ['the nearest, however far', [9, 3], 3],
])('the map opens on %s, clear of its edges', (_, offsets, farthest) => {
  const here = { latitude: 12.97, longitude: 77.59 };
  const markers = offsets.map(east => ({
    id: '',
    title: '',
    position: { ...here, longitude: 77.59 + east },
  }));
  expect(regionAround(here, markers).longitudeDelta).toBeCloseTo(Math.max(0.0121, farthest * 3.5));
});
