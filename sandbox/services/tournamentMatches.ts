// A tournament's matches: their lists, referees and scores.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { sendWinnersOn } from '../draws/knockout.ts';
import { draws, fixtures, hasBothTeams, teamsOf, type Fixture } from '../draws/records.ts';
import {
  categoryWith,
  matchToRead,
  matchToScore,
  mayScore,
  refuseAsNoReferee,
  seesDraw,
} from '../draws/rights.ts';
import {
  lockScore,
  refuseUnlessCroatia,
  saveCroatiaPoints,
  saveCroatiaScore,
  sets,
} from '../draws/scores.ts';
import { croatiaCard, matchShown, shownIn } from '../draws/shown.ts';
import { operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { tellReferees } from '../tournamentNotices.ts';
import { categories, teams, tournamentWith } from '../tournaments.ts';
import { inStage, ofStage } from './draws.ts';

/**
 * The stage filters are shared with the draws, and the tournament is added as a required field.
 */
const ofTournament = ofStage.extend({ tournament_id: z.string() });
type OfTournament = z.infer<typeof ofTournament>;

// The earliest first.
const listed = ({ tournament_id, ...stage }: OfTournament, belongs: (match: Fixture) => boolean) =>
  fixtures
    .list({ tournament_id, ...inStage(stage) })
    .filter(belongs)
    .sort((one, other) => one.start_time.localeCompare(other.start_time))
    .map(shownIn(tournament_id).match);

/**
 * The visible categories are worked out once, and the function returned compares ids. That keeps
 * seesDraw to one call per category, however many matches are listed.
 */
function seenBy(user: User, tournament_id: string) {
  const tournament = tournamentWith(tournament_id);
  const seen = categories.list({ tournament_id }).filter(category => seesDraw(user, tournament, category));
  return ({ category_id }: Fixture) => seen.some(({ _id }) => _id === category_id);
}

/**
 * Zero is allowed and so are fractions, since nothing here asks for a whole number.
 */
const points = z.number('Points must be a number.').min(0, 'Points must be 0 at least.');

/**
 * Calls on a single match fetch it through matchToRead when they show it and through matchToScore
 * when they change it. A new call should pick the one that fits, because there is no further check
 * of rights in the handlers.
 */
export const tournamentMatchOperations = [
  operation({
    call: 'GET main matches/matchlist',
    query: ofTournament,
    // The tournament id comes from the query here, and seenBy looks it up before any match is
    // listed.
    answer: ({ user, query }) => listed(query, seenBy(user, query.tournament_id)),
  }),
  operation({
    call: 'GET main matches/mymatches/:tournament',
    query: ofStage,
    // A match is the player's own when one of its teams has them among its players. It must also
    // lie in a category whose draw they may see, so having a team is not enough by itself.
    answer({ user, params: { tournament: tournament_id }, query }) {
      const isSeen = seenBy(user, tournament_id);
      const own = teams.list({ tournament_id }).filter(({ players_ids }) => players_ids.includes(user._id));
      return listed(
        { tournament_id, ...query },
        match => isSeen(match) && own.some(({ _id }) => teamsOf(match).includes(_id)),
      );
    },
  }),
  operation({
    call: 'GET main matches/get-update-score',
    query: ofTournament,
    // A match with an open place has nothing to score yet, so it stays off the list until both
    // teams are known.
    answer({ user, query }) {
      const tournament = tournamentWith(query.tournament_id);
      return listed(query, match => hasBothTeams(match) && mayScore(user, tournament, match));
    },
  }),
  operation({
    call: 'GET main matches/:match',
    answer: ({ user, params }) => matchShown(matchToRead(user, params.match)),
  }),
  operation({
    call: 'PATCH main matches/:match',
    body: z.object({ match_status: z.literal('Completed'), match_score: sets }),
    // Completed is the one status accepted, so this call cannot reopen a match or save a
    // half-played score. The rights are settled by matchToScore before lockScore receives the
    // match.
    answer: ({ user, params, body }) =>
      matchShown(lockScore(matchToScore(user, params.match), body.match_score)),
  }),
  operation({
    call: 'PATCH main matches/update-match-referee/:match',
    body: z.object({ match_referee: z.string() }),
    // Whoever may score the match may also hand it to another referee.
    answer({ user, params, body }) {
      const match = matchToScore(user, params.match);
      const referee = users.get(body.match_referee) ?? refuse(404, 'There is no such player.');
      // The lists are those before and after the change: a match without a referee gives [] and
      // [new id]. The notice is sent while match still holds the former referee, and the change is
      // stored afterwards.
      tellReferees(
        tournamentWith(match.tournament_id),
        [match.referee_id ? [match.referee_id] : [], [referee._id]],
        { from: user._id, matches: [match] },
      );
      return matchShown(fixtures.change(match._id, { referee_id: referee._id }));
    },
  }),
  operation({
    call: 'POST main matches/complete',
    body: z.object({ tournament_id: z.string(), category_id: z.string(), round: z.coerce.number().int() }),
    // The tournament and the category must belong together, and draws are looked up by the
    // category's id.
    answer({ user, body: { tournament_id, category_id, round } }) {
      const tournament = tournamentWith(tournament_id);
      const draw = draws.get(categoryWith({ _id: category_id, tournament_id })._id);
      // One match in the category that the user may score is enough, even if it lies in another
      // round.
      const isReferee = fixtures.list({ category_id }).some(match => mayScore(user, tournament, match));
      // A missing draw and a missing right get the same refusal. The arguments are evaluated
      // first, so sendWinnersOn runs only with a draw.
      sendWinnersOn(draw && isReferee ? draw : refuseAsNoReferee(), round);
      return { message: 'Round checked' };
    },
  }),
  operation({
    call: 'GET main matches/get-crotia-match-card/:match',
    // The answer is a list, though it holds a single card.
    answer({ user, params }) {
      const match = matchToRead(user, params.match);
      refuseUnlessCroatia(match);
      return [croatiaCard(match)];
    },
  }),
  operation({
    call: 'PATCH main matches/update-crotaia-match/:match',
    body: z.object({
      match_score: sets,
      match_complete: z.boolean(),
      walkover: z.boolean().optional(),
      walkover_status: z.enum(['informed', 'uninformed']).default('informed'),
    }),
    answer({ user, params, body: { match_score, match_complete, walkover, walkover_status } }) {
      // walkover_status has a default and is therefore filled in even for a normal match, so it is
      // passed on only when walkover is true. With walkover left out, ending is just {
      // match_complete }.
      const ending = { match_complete, ...(walkover && { walkover_status }) };
      return croatiaCard(saveCroatiaScore(matchToScore(user, params.match), match_score, ending));
    },
  }),
  operation({
    call: 'PATCH main matches/update-crotia-points/:match',
    body: z.object({ team1_points: points, team2_points: points }),
    // The two fields are renamed to the team1 and team2 that saveCroatiaPoints takes.
    answer: ({ user, params, body: { team1_points: team1, team2_points: team2 } }) =>
      croatiaCard(saveCroatiaPoints(matchToScore(user, params.match), { team1, team2 })),
  }),
];
