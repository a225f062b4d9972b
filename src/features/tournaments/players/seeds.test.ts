import type { Team } from '../../../services/tournaments';
import { inOrder, orderBySeed, seedsToSend } from './seeds';

const teams = Object.entries({ a: undefined, b: 2, c: 5, d: 100, e: undefined }).map(
  ([registration_id, seeding]) => ({ registration_id, seeding }) as Team,
);

test.each([
  [{}, 'bcdae'],
  [{ a: '3', b: '0', c: '1' }, 'bcade'],
  [{ b: '', e: '10' }, 'cedab'],
  [{ a: '002' }, 'abcde'],
])('with %j typed the teams stand %s', (typed, order) => {
  expect(orderBySeed(teams, typed).join('')).toBe(order);
});

test('every team is sent as it stands: an emptied seed as null, one that never was not at all', () => {
  const sent = seedsToSend(inOrder(teams, ['c', 'gone', 'b', 'a']), { b: '', c: '007' });
  expect(JSON.parse(JSON.stringify(sent))).toEqual([
    { _id: 'c', seeding: 7 },
    { _id: 'b', seeding: null },
    { _id: 'a' },
    { _id: 'd', seeding: 100 },
    { _id: 'e' },
  ]);
});
