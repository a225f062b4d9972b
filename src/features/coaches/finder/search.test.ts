/*
 * Checks how a filter becomes a query string, and how programmes are sorted by distance.
 */
import { getCoachProgramFilter, type CoachingProgram } from '../../../services/coaching';
import { nearestFirst, noFilter, searchOf, type Filter } from './search';

// The city stands in the query even when empty; the other fields are missing unless they narrow
// something. The sport 'all' counts as none.
test.each<[Partial<Filter>, string]>([
  [{}, 'city='],
  [{ city: '', sport: 'all' }, 'city='],
  [{ city: 'New Delhi' }, 'city=New Delhi'],
  [{ facility: 'f1' }, 'city=&facility=f1'],
  [{ languages: ['English', 'Tamil'] }, 'city=&language=English,Tamil'],
  [{ sport: 'pickleball' }, 'city=&sport_type=Pickleball'],
  [
    { sport: 'padel', coach: 'c1', languages: ['Hindi'], facility: 'f1', city: 'Mumbai' },
    'city=Mumbai&facility=f1&language=Hindi&coach=c1&sport_type=Padel',
  ],
])('%j asks for %s', async (choices, query) => {
  // No request leaves the test: fetch is replaced, and the address it was called with is what gets
  // checked.
  const asked = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  await getCoachProgramFilter(searchOf({ ...noFilter, ...choices }));
  expect(decodeURIComponent(String(asked.mock.lastCall?.[0]).split('?')[1] ?? '')).toBe(query);
});

test('the nearest club comes first with its programmes in their order, one without a position last', () => {
  // Chennai's position is given as strings, the others as numbers, since both forms must sort
  // alike.
  const at = (_id: string, location?: object) => ({ _id, facility: { location } }) as CoachingProgram;
  const chennai = { lat: '13.08', lon: '80.27' };
  const programs = [
    at('nowhere'),
    at('Delhi', { lat: 28.6, lon: 77.2 }),
    at('Chennai 2', chennai),
    at('Mysuru', { lat: 12.3, lon: 76.6 }),
    at('Chennai 1', chennai),
  ];
  const sorted = nearestFirst(programs, { latitude: 12.97, longitude: 77.59 });
  expect(sorted.map(({ _id }) => _id)).toEqual(['Mysuru', 'Chennai 2', 'Chennai 1', 'Delhi', 'nowhere']);
});
