// What referees enter.
import { z } from 'zod';

import type { SetScore } from '../../src/services/matches.ts';
import { refuse } from '../operation.ts';
import { draws, fixtures, hasBothTeams, type Fixture, type Side } from './records.ts';

const games = z.string().regex(/^\d{1,2}$/, 'Each set needs a number for both teams.');

// A set that was not played is 0 to 0.
export const sets = z
  .array(z.object({ score1: games, score2: games }))
  .refine(all => all.some(({ score1, score2 }) => Number(score1) || Number(score2)), 'No set has a score.');

/**
 * Counts sets, not games: 21-5, 19-21 and 19-21 give 1 - 1 - 1 = -1, so team2 wins although team1
 * has more games. A set of 0 to 0 adds nothing, and an even count gives undefined, a draw.
 */
function winnerBy(score: SetScore[]): Side | undefined {
  const lead = score.reduce((sum, { score1, score2 }) => sum + Math.sign(Number(score1) - Number(score2)), 0);
  if (lead !== 0) return lead > 0 ? 'team1' : 'team2';
}

/**
 * Going through Number makes '07' and '7' the same, so that a repeated score is recognised however
 * it was typed.
 */
const written = (score: SetScore[]) => score.map(one => `${Number(one.score1)}-${Number(one.score2)}`).join();

export function refuseUnlessCroatia({ category_id }: Fixture) {
  if (!draws.get(category_id)?.isCroatia) refuse(400, 'This is no match of a croatia league.');
}

// For good. The same score again is answered as before, so that a lost answer does no harm.
export function lockScore(match: Fixture, match_score: SetScore[]) {
  if (draws.get(match.category_id)?.isCroatia) refuse(400, 'A croatia match has a score card of its own.');
  if (!hasBothTeams(match)) refuse(409, 'The teams of this match are not known yet.');
  // Comes before the winner is worked out, so a played match is never written again: it is
  // returned as it is or refused.
  if (match.isPlayed) {
    const isSame = written(match.match_score) === written(match_score);
    return isSame ? match : refuse(409, 'Another score has been locked for this match.');
  }
  const winner = winnerBy(match_score);
  // A draw is fine in a league or a group, but a knockout needs somebody for its next round.
  if (!winner && match.stage === 'knockout') refuse(400, 'A knockout match needs a winner.');
  return fixtures.change(match._id, { match_score, winner, isPlayed: true });
}

type Ending = Omit<NonNullable<Fixture['croatia']>, 'points'>;

/**
 * Can be repeated, also after completion: each save works out isPlayed and the winner anew. Until
 * the match is complete or a walkover there is no winner, even with a lead in sets. Points entered
 * earlier are carried over, since the ending has none.
 */
export function saveCroatiaScore(match: Fixture, match_score: SetScore[], ending: Ending) {
  refuseUnlessCroatia(match);
  const isPlayed = ending.match_complete === true || ending.walkover_status !== undefined;
  const winner = isPlayed ? winnerBy(match_score) : undefined;
  const croatia = { ...ending, points: match.croatia?.points };
  return fixtures.change(match._id, { match_score, isPlayed, winner, croatia });
}

/**
 * The counterpart of saveCroatiaScore: it keeps the ending and replaces the points, and leaves
 * isPlayed and winner alone.
 */
export function saveCroatiaPoints(match: Fixture, points: Record<Side, number>) {
  refuseUnlessCroatia(match);
  return fixtures.change(match._id, { croatia: { ...match.croatia, points } });
}
