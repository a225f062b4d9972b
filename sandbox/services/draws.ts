// Drawing a category, and reading, changing and publishing its draw.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { bracketOf } from '../draws/bracket.ts';
import { courtsOf, courtsShown, keptCourts, slotsShown } from '../draws/courts.ts';
import { fixturesPdf } from '../draws/fixturesPdf.ts';
import { awaitsKnockout, drawKnockout } from '../draws/qualifiers.ts';
import { arrangement, rearrange } from '../draws/rearrange.ts';
import { draws, fixtures, fixtureWith, groups, hasBothTeams, type Fixture } from '../draws/records.ts';
import {
  categoryWith,
  organises,
  ownTournament,
  refuseAsNoOrganiser,
  refuseAsUnpublished,
  seesDraw,
} from '../draws/rights.ts';
import { schedule, scheduleRequest } from '../draws/schedule.ts';
import { shownIn } from '../draws/shown.ts';
import { operation, refuse } from '../operation.ts';
import { categories, tournaments, tournamentWith } from '../tournaments.ts';

/**
 * Both fields are optional, and inStage turns each one given into a condition. With neither, the
 * condition is empty and the whole category is meant.
 */
export const ofStage = z.object({
  group_id: z.string().optional(),
  match_type: z.literal('Knockout').optional(),
});

// One group's matches, the knockout's, or all.
export const inStage = ({ group_id, match_type }: z.infer<typeof ofStage>): Partial<Fixture> => ({
  ...(group_id && { group_id }),
  ...(match_type && { stage: 'knockout' }),
});

/**
 * The shape shared by most calls below: which tournament, which category, and perhaps which part
 * of it.
 */
const ofCategory = ofStage.extend({ tournament_id: z.string(), category_id: z.string() });
type OfCategory = z.infer<typeof ofCategory>;

/**
 * Gathers what the calls need about a category. It is looked up together with the tournament's id,
 * so that the two belong together. The draw may be undefined, and each caller decides what that
 * means.
 */
function asked({ tournament_id, category_id, ...stage }: OfCategory) {
  return {
    tournament: tournamentWith(tournament_id),
    category: categoryWith({ _id: category_id, tournament_id }),
    draw: draws.get(category_id),
    // A function rather than a list, so calls that need only the draw or the category don't read
    // the fixtures.
    matches: () => fixtures.list({ category_id, ...inStage(stage) }),
  };
}

/**
 * Lets an undrawn category through on purpose: there is nothing to hide yet, and the caller gives
 * its own answer, such as an empty list or the 409 below.
 */
function readable(user: User, query: OfCategory) {
  const found = asked(query);
  return !found.draw || seesDraw(user, found.tournament, found.category) ? found : refuseAsUnpublished();
}

const refuseAsUndrawn = () => refuse(409, 'This category has not been drawn yet.');

/**
 * Laid over a match to take out what tells who plays: names, score and referee. It has to be
 * spread after the match, or the real values would win.
 */
const nameless = { team1: { name1: '' }, team2: { name1: '' }, match_score: [], match_referee: undefined };

export const drawOperations = [
  operation({
    call: 'POST main schedule-v2/create',
    status: 201,
    body: scheduleRequest,
    // The tournament has to be the user's own, and the category is looked up within it only for
    // the check; its result isn't used.
    answer({ user, body }) {
      const tournament = ownTournament(user, body.tournament_id);
      categoryWith({ _id: body.category_id, tournament_id: tournament._id });
      return schedule(tournament, body);
    },
  }),
  // Until it is published, players only learn that there is a draw.
  operation({
    call: 'GET main matches',
    query: ofCategory,
    answer({ user, query }) {
      const { tournament, category, draw, matches } = asked(query);
      // An organiser sees an empty list and can go on to draw the category, while others are
      // refused.
      if (!draw) return organises(user, tournament) ? [] : refuseAsNoOrganiser();
      const hasNames = seesDraw(user, tournament, category);
      // Knockout matches are answered as a bracket, which is told whether it may show names. A
      // group draw gives its bracket only when the request asks for the knockout; otherwise its
      // matches come as a plain list.
      if (query.match_type || draw.format === 'knockout' || draw.format === 'NRT')
        return bracketOf(draw, hasNames);
      const shown = matches().map(shownIn(tournament._id).match);
      // The match keeps its other fields, so players can see that and what is planned before they
      // learn who plays.
      return hasNames ? shown : shown.map(match => ({ ...match, ...nameless }));
    },
  }),
  operation({
    call: 'GET main schedule-v2/list-of-groups',
    query: ofCategory,
    // The category is looked up through asked even though only its id is needed, so one that
    // doesn't belong to the tournament isn't answered.
    answer: ({ query }) =>
      groups
        .list({ category_id: asked(query).category._id })
        .map(({ _id, group_name }) => ({ _id, group_name })),
  }),
  operation({
    call: 'GET main matches/edit-draw',
    query: ofCategory,
    answer({ user, query }) {
      const { tournament, matches } = readable(user, query);
      // Only matches with both teams and no result can be moved. The pencil shows for an
      // organiser, and only while at least one such match is left.
      const toPlay = matches().filter(match => hasBothTeams(match) && !match.isPlayed);
      return {
        response: toPlay.map(shownIn(tournament._id).row),
        pencil_icon_visible: organises(user, tournament) && toPlay.length > 0,
      };
    },
  }),
  operation({
    call: 'PATCH main matches/update-draw',
    body: arrangement,
    // The request names no tournament, so it is found through the fixture in the first row, and
    // the user has to own that tournament before anything is rearranged.
    answer({ user, body }) {
      rearrange(ownTournament(user, fixtureWith(body[0]!._id).tournament_id), body);
      return { message: 'Draw updated' };
    },
  }),
  operation({
    call: 'GET main matches/download-fixture',
    query: ofCategory,
    // An undrawn category passes readable, so it is caught here: a file without matches would be
    // of no use.
    answer({ user, query }) {
      const { tournament, category, draw, matches } = readable(user, query);
      return draw ? fixturesPdf(tournament, category, matches()) : refuseAsUndrawn();
    },
  }),
  operation({
    call: 'PATCH main category/update-category-publish/:category',
    query: z.object({ is_published: z.stringbool() }),
    // The same call publishes and withdraws. The value arrives as text, and stringbool reads
    // "false" as false, where a plain coercion would make any non-empty text true. Without a draw
    // there is nothing to publish, and the category stays unchanged.
    answer({ user, params, query }) {
      const { _id, tournament_id } = categoryWith({ _id: params.category });
      ownTournament(user, tournament_id);
      return draws.get(_id) ? categories.change(_id, query) : refuseAsUndrawn();
    },
  }),
  operation({
    call: 'GET main matches/check-group-match-completed',
    query: ofCategory,
    // A category without a draw answers false rather than with an error.
    answer({ query }) {
      const { draw } = asked(query);
      return { proced_to_konckout: draw !== undefined && awaitsKnockout(draw) };
    },
  }),
  operation({
    call: 'POST main matches/schedule-ko-for-groups',
    status: 201,
    body: ofCategory,
    // Ownership is checked before the draw is looked at, so someone else isn't told whether the
    // category has been drawn.
    answer({ user, body }) {
      ownTournament(user, body.tournament_id);
      drawKnockout(asked(body).draw ?? refuseAsUndrawn());
      return { message: 'Matches created' };
    },
  }),
  operation({
    call: 'GET main matches/list-of-slots',
    query: z.object({ tournament_id: z.string(), date: z.iso.date(), category_id: z.string().optional() }),
    answer: ({ query }) => slotsShown(tournamentWith(query.tournament_id), query.date, query.category_id),
  }),
  operation({
    call: 'GET main tournament-v2/get-courts',
    query: z.object({ tournament_id: z.string() }),
    answer: ({ query }) => courtsShown(tournamentWith(query.tournament_id)),
  }),
  // The request names no tournament: it is the one among the user's own that has these courts.
  operation({
    call: 'PATCH main tournament-v2/update-courts',
    body: z.array(z.object({ _id: z.string(), name: z.string().trim().min(1, 'A court needs a name.') })),
    answer({ user, body }) {
      // Gathers the courts of each tournament the user runs. An id outside this list is refused in
      // the loop, which is how ownership is checked here.
      const own = tournaments.list({ user_id: user._id }).flatMap(courtsOf);
      for (const { _id, name } of body) {
        // The whole court is written back with only its name replaced, so its other fields have to
        // be copied from the one found.
        keptCourts.put({ ...(own.find(court => court._id === _id) ?? refuseAsNoOrganiser()), name });
      }
      return { message: 'Courts updated successfully' };
    },
  }),
];
