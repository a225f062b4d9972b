// Standings and leaderboards, and the organiser's changes to them.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { Figure } from '../../src/services/tournamentMatches.ts';
import { groups } from '../draws/records.ts';
import { categoryWith, ownCategory, ownTournament, seesDraw } from '../draws/rights.ts';
import { operation, refuse } from '../operation.ts';
import { tablePdf } from '../pdf.ts';
import { changeRoundPoints, leaderboardOf } from '../tables/roundPoints.ts';
import { correct, playersOf, standingsOf } from '../tables/standings.ts';
import { categories, fullNameOf, teams, tournamentWith } from '../tournaments.ts';

/**
 * The order here is the order of the PDF columns. The widths add up to 623, or 769 with the Ranks
 * and Teams columns that the download puts in front. The Record type makes the compiler ask for an
 * entry whenever Figure gains a name.
 */
const columns: Record<Figure, [head: string, width: number]> = {
  points: ['Points', 40],
  matchesPlayed: ['Matches Played', 50],
  matchesWon: ['Matches Won', 50],
  matchesLost: ['Matches Lost', 50],
  matchDifference: ['Match Diff', 39],
  setsPlayed: ['Sets Played', 42],
  setsWon: ['Sets Won', 32],
  setsLost: ['Sets Lost', 32],
  setsDifference: ['Sets Diff', 32],
  gamesPlayed: ['Games Played', 43],
  gamesWon: ['Games Won', 43],
  gamesLost: ['Games Lost', 43],
  gamesDifference: ['Games Diff', 43],
  seeding: ['Seeding', 49],
  head_to_head: ['Head To Head', 35],
};
/**
 * Object.keys and Object.values follow the same order, so the cells built from these names stand
 * under the right heads.
 */
const figureNames = Object.keys(columns) as Figure[];
// A table comes back as it was told, and the second voice has no 0.
const figure = z.preprocess(told => (told === '-' ? 0 : told), z.number());
/**
 * One required number for each name in columns. The update body uses this shape twice, flat in the
 * row and again under computed.
 */
const figures = z.object(
  Object.fromEntries(figureNames.map(name => [name, figure])) as Record<Figure, typeof figure>,
);
/**
 * A round may be named by a word or by a number, so 'Final' and 2 both pass, and an empty word
 * does not.
 */
const label = z.union([z.string().min(1), z.number()]);

const query = z.object({
  category_id: z.string(),
  tournament_id: z.string(),
  group_id: z.string().optional(),
});

/**
 * A group+ko tournament has one table per group, so group_id must be there and name a group of
 * this category. In other formats there is one table per category, and sending a group_id is
 * refused too. Both mistakes end in the same 404.
 */
function tableAskedFor({ category_id, tournament_id, group_id }: z.infer<typeof query>) {
  const category = categoryWith({ _id: category_id, tournament_id });
  const tournament = tournamentWith(tournament_id);
  const group = group_id === undefined ? undefined : groups.get(group_id);
  const hasGroups = tournament.tournament_formate === 'group+ko';
  const isThere = hasGroups ? group?.category_id === category_id : group_id === undefined;
  if (!isThere) refuse(404, 'There is no such table.');
  return { tournament, category, group };
}

// Until it is published, players only learn that there is a table.
function standingsFor(user: User, asked: z.infer<typeof query>) {
  const { tournament, category, group } = tableAskedFor(asked);
  const rows = standingsOf(category._id, group);
  if (seesDraw(user, tournament, category)) return rows;
  // The real team id, the names and the figures are held back. The id is made from the rank, so
  // rank 3 becomes 'row 3', and the number of rows still shows.
  return rows.map(({ rank, in_progress_rank }) => ({
    id: `row ${rank}`,
    rank,
    team1Name: '',
    in_progress_rank,
  }));
}

// A croatia league has only its own ranking.
const table = (call: `GET main ${string}`, isCroatia: boolean) =>
  operation({
    call,
    query,
    // Both calls exist for a category of either kind, and the one that does not fit answers with
    // an empty list instead of an error.
    answer: ({ user, query }) =>
      (categoryWith({ _id: query.category_id }).league_formate === 'croatia') === isCroatia
        ? standingsFor(user, query)
        : [],
  });

// A table goes back whole: each of its rows once, and no other.
function refuseUnlessWhole(sent: string[], kept: string[]) {
  // Sorting makes the order of the rows irrelevant, and toSorted leaves the callers' arrays as
  // they are. A row sent twice is caught as well: a,a does not equal a,b.
  if (String(sent.toSorted()) !== String(kept.toSorted()))
    refuse(409, 'These are not the rows of one table.');
}

export const tableOperations = [
  table('GET main league-table', false),
  table('GET main league-table/get-crotia-ranking', true),

  operation({
    call: 'PATCH main league-table/update_standings',
    body: z.array(z.object({ id: z.string(), ...figures.shape, computed: figures })).min(1),
    // The first row decides which category and group the table belongs to, and the remaining rows
    // are then held against that table.
    answer({ user, body }) {
      const first = body[0]!.id;
      const { _id: category_id } = ownCategory(user, teams.get(first)?.category_id ?? '');
      // Without groups this finds nothing, and standingsOf then gives the table of the whole
      // category.
      const group = groups.list({ category_id }).find(({ teams }) => teams.includes(first));
      refuseUnlessWhole(
        body.map(({ id }) => id),
        standingsOf(category_id, group).map(({ id }) => id),
      );
      // The writing starts after the check, so a table that is not whole changes nothing. forEach
      // also hands over the index and the array, which matters if correct ever takes a second
      // parameter.
      body.forEach(correct);
      return { message: 'Standings updated successfully' };
    },
  }),

  operation({
    call: 'GET main league-table/download-standings',
    query,
    // Seventeen columns need seventeen cells: the rank, the joined names and fifteen figures, with
    // 0 for a figure the row lacks.
    answer({ user, query }) {
      const { category, group } = tableAskedFor(query);
      const { tournament_name } = ownTournament(user, category.tournament_id);
      const names = [fullNameOf(category), group?.group_name];
      return tablePdf({
        title: tournament_name,
        subtitle: `Standings of ${names.filter(Boolean).join(' ')}`,
        columns: [['Ranks', 40], ['Teams', 106], ...Object.values(columns)],
        rows: standingsOf(category._id, group).map(row => [
          row.rank,
          [row.team1Name, row.team2Name].filter(Boolean).join(' & '),
          ...figureNames.map(name => row[name] ?? 0),
        ]),
      });
    },
  }),

  operation({
    call: 'GET main league-table/get_leaderboard',
    query,
    // With a group the answer is the group's standings in the shape of a leaderboard. Rows cut
    // down by standingsFor have no points, which the 'points' in row test turns into null.
    answer({ user, query }) {
      const { category, group } = tableAskedFor(query);
      if (!group) return leaderboardOf(category);
      return standingsFor(user, query).map(row => ({
        _id: row.id,
        rank: row.rank,
        team: playersOf(row.id).map(({ fullName, profile_url }) => ({ name: fullName, image: profile_url })),
        points: 'points' in row ? row.points : null,
      }));
    },
  }),

  operation({
    call: 'PATCH main league-table/update_round_wised_points',
    body: z
      .array(
        z.object({
          _id: z.string(),
          round_wised_points: z.array(z.object({ round: label, points: z.number() })),
        }),
      )
      .min(1),
    // The same guard as for standings, with the category's leaderboard as the table that must come
    // back whole.
    answer({ user, body }) {
      const category = ownCategory(user, teams.get(body[0]!._id)?.category_id ?? '');
      refuseUnlessWhole(
        body.map(({ _id }) => _id),
        leaderboardOf(category).map(({ _id }) => _id),
      );
      for (const { _id, round_wised_points } of body) changeRoundPoints(category, _id, round_wised_points);
      return { message: 'Leaderboard updated successfully' };
    },
  }),

  operation({
    call: 'PATCH main category/update-winners-points-data',
    query: z.object({ id: z.string() }),
    body: z.object({ winners_points_data: z.array(z.object({ _id: label, round: label, points: z.int() })) }),
    // ownCategory is evaluated before the change, so a refusal there leaves the points as they
    // were. The list sent replaces the stored one.
    answer: ({ user, query, body }) => categories.change(ownCategory(user, query.id)._id, body),
  }),
];
