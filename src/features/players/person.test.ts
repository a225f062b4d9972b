/*
 * Checks the search over a whole list and the reading of a level from its JSON text.
 */
import { levelOf, searchPlayers } from './person';

/**
 * The second has no email: a search for "undefined" must not find her by the missing field.
 */
const players = [
  { _id: '1', firstname: 'Ananya', lastname: 'Iyer', email: 'ananya@example.com' },
  { _id: '2', firstname: 'Priya', lastname: 'Nair' },
];

test.each([
  ['', ['1', '2']],
  ['ananya iyer ', ['1']],
  ['NAIR', ['2']],
  ['@example', ['1']],
  ['undefined', []],
])('a search for "%s"', (text, ids) => {
  expect(searchPlayers(players, text).map(({ _id }) => _id)).toEqual(ids);
});

// 'null' is valid JSON, but reading a label from it throws, which must also end in undefined.
test.each([
  ['{"label":"Amateur"}', 'Amateur'],
  ['Amateur', undefined],
  ['null', undefined],
  [undefined, undefined],
])('the level in %s', (skill_level, level) => expect(levelOf({ skill_level })).toBe(level));
