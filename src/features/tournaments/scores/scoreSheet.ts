// A tournament match's sets while they are entered. '-' stands for a side that nobody has touched.
import { openSet, setsOf } from '../../../rules/sets';
import { sportOf } from '../../../rules/sports';
import type { SetScore } from '../../../services/matches';
import type { TournamentMatch } from '../../../services/tournamentMatches';

// The saved sets, and empty ones up to three.
export const newSheet = (saved: SetScore[] = []): SetScore[] => [
  ...setsOf(saved),
  ...[openSet, openSet, openSet].slice(saved.length),
];

// Two digits at most, and none count as 0. Games have no 0 in front.
export function validateScore(typed: string, sport: string | undefined) {
  const digits = typed.replace(/\D/g, '').slice(0, 2) || '0';
  return sportOf(sport).counts === 'games' ? String(Number(digits)) : digits;
}

// Every set counts: one that was not played is entered as 0 to 0. All of them can't be.
export function isFilled(sheet: SetScore[]) {
  const sides = sheet.flatMap(({ score1, score2 }) => [score1, score2]);
  return !sides.includes('-') && sides.some(games => Number(games) > 0);
}

export const isCroatia = ({ category_league_formate }: TournamentMatch) =>
  category_league_formate === 'croatia';

export const isLocked = ({ match_status }: TournamentMatch) => match_status === 'Completed';

export const takesMoreSets = (saved: SetScore[] = []) => saved.length > 2;

// '07' and '7' are one score, and a set that was not played is none.
export const gamesIn = (sets: SetScore[] = []) =>
  sets
    .map(({ score1, score2 }) => `${Number(score1) || 0}-${Number(score2) || 0}`)
    .filter(games => games !== '0-0')
    .join(', ');

export const isSameScore = (one: SetScore[] | undefined, other: SetScore[] | undefined) =>
  gamesIn(one) === gamesIn(other);
