// The score while it is entered.
import { sportOf } from '../../../rules/sports';
import type { Match, SetScore } from '../../../services/matches';
import { placeMatchSeats, scoreOf, teamSeats } from '../matchView';

export type Side = keyof SetScore;

// Points have two digits. Games end at 7.
export function validateScore(typed: string, game: string | undefined) {
  const digits = typed.replace(/\D/g, '');
  if (sportOf(game).counts === 'points') return digits.slice(0, 2);
  return digits && String(Math.min(Number(digits.slice(-1)), 7));
}

// As the service takes it: '-' for a side that is not entered.
export const sheetToSave = (sets: SetScore[]) =>
  sets.map(({ score1, score2 }) => ({ score1: score1 || '-', score2: score2 || '-' }));

export const hasHalfSet = (sets: SetScore[]) =>
  sets.some(({ score1, score2 }) => (score1 === '-') !== (score2 === '-'));

// Sets that were never played don't count.
export const playedSets = (sets: SetScore[]) =>
  sets.filter(({ score1, score2 }) => score1 !== '-' || score2 !== '-');

// '11-4, 8-11', or '-' while none is entered
export const scoreWords = (match: Pick<Match, 'match_score'> = {}) =>
  playedSets(scoreOf(match))
    .map(({ score1, score2 }) => `${score1}-${score2}`)
    .join(', ') || '-';

export function checkPlayers(match: Match) {
  const seats = placeMatchSeats(match);
  return teamSeats(match)
    .flat()
    .every(at => seats[at]);
}
