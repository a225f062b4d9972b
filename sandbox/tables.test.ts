/*
 * Tests league tables, corrections and the NRT leaderboard through the calls that a client would
 * make, while reaching into the collections to set up or lock scores. All tests share one
 * in-memory store, which is opened once and given a freshly built world before each test, so none
 * depends on what another changed. Most go the same way: read a table, change something, then read
 * it again and compare.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { LeaderboardRow, StandingsRow } from '../src/services/tournamentMatches.ts';
import { draws, fixtures, groups, teamsOf } from './draws/records.ts';
import { lockScore } from './draws/scores.ts';
import { player } from './player.testing.ts';
import { closeStore, openStore } from './store.ts';
import { categories } from './tournaments.ts';
import { categoryId, tournamentId } from './world/tournaments.ts';
import { buildWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;
let organiser: Player, rohan: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  buildWorld();
  [organiser, rohan] = [player('9000000003'), player('9000000001')];
});

/**
 * Binds a category's ids to a reader for its tables. The route picks the kind of table, extra
 * parameters join the query, and the organiser asks unless someone else is named.
 */
function categoryOf(tournament: string, name = 'Open Single') {
  const ids = { category_id: categoryId(tournament, name), tournament_id: tournamentId(tournament) };
  const read = async <Row = StandingsRow>(route = '', more = {}, as = organiser) =>
    (await as.ask<Row[]>(`GET 3001 league-table${route}?${new URLSearchParams({ ...ids, ...more })}`)).data;
  return { ...ids, read };
}

const save = (rows: object[], as = organiser) => as.ask('PATCH 3001 league-table/update_standings', rows);
const pointsOf = (rows: StandingsRow[], team?: string) => rows.find(({ id }) => id === team)!.points!;

test('a score locked during a save is no correction, and counts on top of one', async () => {
  const { category_id, read } = categoryOf('Harvest Round Robin');
  const last = fixtures.find({ category_id, isPlayed: false })!;
  // Read before the score is locked, so the rows sent later carry figures that are already out of
  // date.
  const seen = await read();
  assert.ok(seen.every(row => row.in_progress_rank));

  lockScore(last, [{ score1: '6', score2: '3' }]);
  const sent = seen.map(row => (row.id === last.team1 ? { ...row, points: 20.5 } : row));
  // Saving twice must give the same result: the correction is measured against the figures carried
  // in the rows, not against the current table, so it does not grow.
  assert.deepEqual([(await save(sent)).code, (await save(sent)).code], ['SUCCESS', 'SUCCESS']);

  const rows = await read();
  // The correction is 20.5 less the old computed points. Adding it to the new computed points,
  // which include the win, gives 20.5 plus one win.
  assert.deepEqual(
    [rows[0]!.id, rows[0]!.points],
    [last.team1, 20.5 + draws.get(category_id)!.pointsPerMatch],
  );
  // The sent rows still held the old number of matches. Had that been taken for a correction, the
  // two teams of the last match would not show 3.
  assert.ok(rows.every(row => row.matchesPlayed === 3 && !row.in_progress_rank));
});

test('only the organiser corrects, only whole tables, only with numbers', async () => {
  const { read } = categoryOf('Harvest Round Robin');
  const rows = await read();
  // In turn: a player who is not the organiser, a table with its first row missing, and points
  // that are no number. The second read shows that no attempt left a trace.
  const statuses = [
    await save(rows, rohan),
    await save(rows.slice(1)),
    await save(rows.map(row => ({ ...row, points: null }))),
  ].map(({ status }) => status);
  assert.deepEqual(statuses, [403, 409, 400]);
  assert.deepEqual(await read(), rows);
});

test('players get no names and figures of a table that is not published', async () => {
  const { category_id, read } = categoryOf('Harvest Groups');
  const group_id = groups.find({ category_id })!._id;
  categories.change(category_id, { is_published: false });
  for (const route of ['', '/get_leaderboard']) {
    const rows = await read(route, { group_id }, rohan);
    assert.equal(rows.length, 3);
    // Rows still come, but a name may only be empty and points may not be a number. The pattern
    // looks for a word character after a name's opening quote and for a digit after points.
    assert.doesNotMatch(JSON.stringify(rows), /[nN]ame":"\w|points":\d/);
  }
});

test('a croatia team has the points that were entered for it', async () => {
  const { category_id, read } = categoryOf('Harvest League', 'Open Doubles');
  const [played, open] = [true, false].map(isPlayed => fixtures.find({ category_id, isPlayed })!);
  const before = pointsOf(await read('/get-crotia-ranking'), played!.team1);
  const points = { team1: played!.croatia!.points!.team1 + 7, team2: 0 };
  // The open fixture gets the same points as the played one, but only played matches count, so the
  // team rises by exactly 7.
  for (const { _id, croatia } of [played!, open!]) fixtures.change(_id, { croatia: { ...croatia, points } });
  assert.equal(pointsOf(await read('/get-crotia-ranking'), played!.team1), before + 7);
});

test("the knockout takes the groups' best as they were corrected", async () => {
  const { category_id, tournament_id, read } = categoryOf('Harvest Groups', 'Open Doubles');
  const rows = await read('', { group_id: groups.find({ category_id })!._id });
  // Giving each team its rank as points turns the group upside down: the first gets 1 and the last
  // gets the most. The former leader must then miss the knockout and the former last must reach
  // it.
  await save(rows.map(row => ({ ...row, points: row.rank })));
  await organiser.ask('POST 3001 matches/schedule-ko-for-groups', { category_id, tournament_id });
  const qualified = fixtures.list({ category_id, stage: 'knockout' }).flatMap(teamsOf);
  assert.deepEqual([qualified.includes(rows[0]!.id), qualified.includes(rows.at(-1)!.id)], [false, true]);
});

test('NRT totals follow the rounds, the corrections and the columns', async () => {
  const { category_id, read } = categoryOf('Harvest NRT');
  const next = fixtures.find({ category_id, round: 2 })!;
  const board = () => read<LeaderboardRow>('/get_leaderboard');
  // Sends the full list of rounds. The _id is the round's number and stays the same when its name
  // changes, as when round 1 becomes QF.
  const worth = (...rounds: [_id: number, round: string, points: number][]) =>
    organiser.ask(`PATCH 3001 category/update-winners-points-data?id=${category_id}`, {
      winners_points_data: rounds.map(([_id, round, points]) => ({ _id, round, points })),
    });
  // Sends every team's columns, with the points for next.team1 and 0 for all others.
  const enter = async (...columns: [round: string, points: number][]) =>
    organiser.ask(
      'PATCH 3001 league-table/update_round_wised_points',
      (await board()).map(({ _id }) => ({
        _id,
        round_wised_points: columns.map(([round, points]) => ({
          round,
          points: _id === next.team1 ? points : 0,
        })),
      })),
    );
  // Each step builds on the one before, so their order matters. Entering 5 for the unwon round 2
  // stores a difference of 5, and winning it at 100 gives 105, then 205 once it is worth 200. The
  // second column named 2 is the organiser's own and stays at 1.5. In the last step F and the own
  // column are not sent, so both disappear.
  const steps: [() => unknown, string][] = [
    [() => {}, '1:50 2:0 3:0 = 50'],
    [() => worth([1, 'QF', 70], [2, '2', 100], [3, '3', 150]), 'QF:70 2:0 3:0 = 70'],
    [() => enter(['QF', 70], ['2', 5], ['3', 0], ['2', 1.5]), 'QF:70 2:5 3:0 2:1.5 = 76.5'],
    [() => lockScore(next, [{ score1: '6', score2: '3' }]), 'QF:70 2:105 3:0 2:1.5 = 176.5'],
    [() => worth([2, '2', 200], [3, 'F', 300]), '2:205 F:0 2:1.5 = 206.5'],
    [() => enter(['2', 205]), '2:205 = 205'],
  ];
  for (const [step, expected] of steps) {
    await step();
    const { round_wised_points = [], points } = (await board()).find(({ _id }) => _id === next.team1)!;
    const columns = round_wised_points.map(({ round, points }) => `${round}:${points}`);
    assert.equal(`${columns.join(' ')} = ${points}`, expected);
  }
  assert.equal((await board())[0]!._id, next.team1);
});
