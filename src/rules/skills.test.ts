/*
 * Checks that the first record of the asked sport wins, whatever its capitals: pickleball finds
 * the singles level because it stands before the doubles one, and a left-out sport means padel.
 */
import { getUserSkillLevelRatingByGame } from './skills';

const padel = { sport_type: 'padel', rating: 3.5 };
const singles = { sport_type: 'Pickleball', single: true, rating: 2 };
const doubles = { sport_type: 'pickleball', single: false, rating: 4 };
const skills = [singles, padel, doubles];

it.each([
  ['Padel', skills, padel],
  [undefined, skills, padel],
  ['pickleball', skills, singles],
  ['tennis', skills, undefined],
  ['padel', [], undefined],
  ['padel', undefined, undefined],
  ['padel', null, undefined],
])('%s', (sport, list, skill) => expect(getUserSkillLevelRatingByGame(sport, list)).toBe(skill));
