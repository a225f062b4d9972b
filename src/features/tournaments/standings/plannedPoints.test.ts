/*
 * Checks that a numbered round gets an R, also as text.
 */
import { roundName } from './plannedPoints';

it.each([
  [1, 'R1'],
  ['2', 'R2'],
  ['QF', 'QF'],
])('the round %s is called "%s"', (round, name) =>
  expect(roundName({ _id: 1, round, points: 50 })).toBe(name),
);
