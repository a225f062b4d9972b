import type { Facility } from '../../services/clubs';
import { distanceText, isBookable, knownClubs, numbersOf, searchClubs, shortText, sportsOf } from './club';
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

it('writes distances and numbers, and knows the sports', () => {
  expect([1234, 0, null, undefined].map(distance => distanceText(club({ distance })))).toEqual([
    '1.2 km',
    '0.0 km',
    '',
    '',
  ]);
  expect(
    [['+91804'], ['+91804', 0], ['+91804', ''], ['1', '2', '3'], undefined].map(mobileno =>
      numbersOf(club({ mobileno })).join(' / '),
    ),
  ).toEqual(['+91804', '+91804', '+91804', '1 / 2', '']);
  expect(['Padel', 'pickleball', 'All', undefined].map(sport_type => sportsOf(club({ sport_type })))).toEqual(
    [['padel'], ['pickleball'], ['padel', 'pickleball'], ['padel', 'pickleball']],
  );
});

it('cuts long descriptions between their tags', () => {
  const short = `<p>${'x'.repeat(150)}</p>`;
  expect(shortText(short)).toBe(short);
  expect(shortText(`<b>${'word  '.repeat(60)}</b>`)).toBe(`${'word '.repeat(40)} ...`);
  expect(shortText(`<style>b{}</style>${'x'.repeat(197)}&amp;${'y'.repeat(9)}`)).toBe(
    `${'x'.repeat(197)} ...`,
  );
});

it('opens the map on the streets around, or on the nearest club', () => {
  const here = { latitude: 12.97, longitude: 77.59 };
  const at = (latitude: number) => [{ id: '1', title: '', position: { latitude, longitude: 77.59 } }];
  expect(regionAround(here, at(12.971)).latitudeDelta).toBe(0.015);
  expect(regionAround(here, at(13.07)).latitudeDelta).toBeGreaterThan(0.2);
  expect(regionAround(here, []).latitudeDelta).toBe(0.015);
});
