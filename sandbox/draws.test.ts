/*
 * Sends the sandbox the requests of an organiser, a referee and a player, and checks how draws are
 * made, rearranged, scored and published. Before each test the clock is set and a demo world is
 * built on it, so dates and match numbers can be written out. The category helper binds one
 * category's ids to the requests about it, and its rows can be changed and sent back through
 * rearrange. Some tests also reach into the stores, to prepare a state or to show that a refusal
 * changed nothing.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';

import type { Tournament } from '../src/services/events.ts';
import type {
  BracketLevel,
  CroatiaMatchCard,
  FixtureRow,
  FixtureUpdate,
  TournamentMatch,
  TournamentSlot,
} from '../src/services/tournamentMatches.ts';
import type { TournamentCourt } from '../src/services/tournaments.ts';
import { indiaMoment, indiaTime, setClock } from './clock.ts';
import { courtsOf } from './draws/courts.ts';
import { draws, fixtures, fixtureWith, groups, teamsOf } from './draws/records.ts';
import { player } from './player.testing.ts';
import { notifications } from './services/notifications.ts';
import { closeStore, openStore } from './store.ts';
import { categories, teams, tournaments, tournamentWith } from './tournaments.ts';
import { personId } from './world/people.ts';
import { enterTeams, matchId, setsOf, teamId, usualRequest } from './world/play.ts';
import { categoryId, tournamentId } from './world/tournaments.ts';
import { buildWorld, renewWorld } from './world/world.ts';

type Player = ReturnType<typeof player>;
/**
 * The third organises the tournaments and is the default for what organisers do; the second
 * referees one match of the demo world, and the first just plays.
 */
let rohan: Player, ananya: Player, vikram: Player;

before(() => openStore(':memory:'));
after(() => closeStore());
beforeEach(() => {
  // The clock comes first, since the world's dates follow from it. The players come last, as they
  // belong to the world just built.
  setClock(new Date('2030-06-01T10:00:00+05:30'));
  buildWorld();
  rohan = player('9000000001');
  ananya = player('9000000002');
  vikram = player('9000000003');
});

/**
 * Gives the requests about one category, found by the tournament's name and by Single or Doubles.
 * Nothing is asked until one of the functions is called.
 */
function category(name: string, kind = 'Single') {
  const ids = { tournament_id: tournamentId(name), category_id: categoryId(name, `Open ${kind}`) };
  // Both ids go along with every query, also where a route needs just one of them.
  const get = <Data>(who: Player, route: string, more: Record<string, string> = {}) =>
    who.ask<Data>(`GET 3001 ${route}?${new URLSearchParams({ ...ids, ...more })}`);
  const match = (number: number) => matchId(ids.category_id, number);
  return {
    ...ids,
    get,
    match,
    // A test names only the terms that differ from the usual request.
    draw: (terms = {}, who = vikram) =>
      who.ask('POST 3001 schedule-v2/create', { ...usualRequest(ids.category_id), ...terms }),
    publish: (who = vikram) =>
      who.ask(`PATCH 3001 category/update-category-publish/${ids.category_id}?is_published=true`, {}),
    numbers: async (who: Player, route: string) =>
      (await get<TournamentMatch[]>(who, route)).data.map(({ match_number }) => match_number),
    // Scores are written as team 1's games against team 2's, set by set; 0-0 stands for a set that
    // was not played.
    lock: (number: number, score = '6-4 6-4 0-0', who = vikram) =>
      who.ask<TournamentMatch>(`PATCH 3001 matches/${match(number)}`, {
        match_status: 'Completed',
        match_score: setsOf(score),
      }),
    report: (round: number, who = vikram) => who.ask('POST 3001 matches/complete', { ...ids, round }),
    drawKnockout: (who = vikram) => who.ask('POST 3001 matches/schedule-ko-for-groups', ids),
    // Each level's first names.
    async levels(who = vikram) {
      const { data } = await get<BracketLevel[]>(who, 'matches', { match_type: 'Knockout' });
      // Levels are keyed from Level1 while the array counts from 0. An empty name stays an empty
      // text.
      return data.map((level, at) => level[`Level${at + 1}`]!.map(({ name1 }) => name1.split(' ')[0]));
    },
    // The draw as the organiser's edit view gives it, already in the form that rearrange sends, so
    // a test can change a few fields and send it back.
    async rows() {
      const { data } = await get<{ response: FixtureRow[] }>(vikram, 'matches/edit-draw');
      return data.response.map(updateOf);
    },
  };
}

/**
 * Turns 2030-07-03T03:30:00.000Z into 2030-07-03 03:30, the form in which an arrangement gives its
 * times; without a time the text is empty.
 */
const inUtc = (time = '') => time.slice(0, 16).replace('T', ' ');

const updateOf = ({ match_id, team1players, team2players, courtWithSlots }: FixtureRow): FixtureUpdate => ({
  _id: match_id,
  team1: team1players.team_id,
  team2: team2players.team_id,
  start_time: inUtc(courtWithSlots.start_time),
  end_time: inUtc(courtWithSlots.end_time),
  courtId: courtWithSlots.court_id,
});

const rearrange = (rows: FixtureUpdate[], who = vikram) => who.ask('PATCH 3001 matches/update-draw', rows);

const detailOf = async (who: Player, id: string) =>
  (await who.ask<{ tournament_details: Tournament[] }>(`GET 3001 tournament-v2/${id}`)).data
    .tournament_details[0]!;

test('a draw that is refused says why and leaves nothing; only a want of time says "extend"', async () => {
  // Where the terms are empty, the tournament itself is the reason: too few teams, drawn already
  // or too little time.
  const cases: [tournament: string, terms: object, why: RegExp][] = [
    ['Lakeview Knockout', { start_date: '' }, /when the tournament starts/],
    ['Lunch Hour Knockout', { end_time: '12:00' }, /end after it starts/],
    ['Lakeview Knockout', { court_end_time: '07:00' }, /close after they open/],
    ['Lakeview Knockout', { court_ids: [] }, /at least one court/],
    ['Lakeview Knockout', { court_ids: ['of another tournament'] }, /no such court/],
    ['Garden City Knockout', {}, /at least two teams/],
    ['Harvest NRT', {}, /drawn already/],
    ['Lakeview Round Robin', { rr_points_per_match: null }, /must be a number/],
    ['Lakeview League', { team_vs_team_count: 0 }, /at least once/],
    ['Lakeview League', { frequency: 'Monthly' }, /not those of this frequency/],
    ['Lakeview League', { league_start_time: '19:00', league_end_time: '22:00' }, /courts are closed/],
    ['Lakeview Groups', { groups_count: 6 }, /needs at least two teams/],
    ['Lakeview Groups', { groups_count: 2.5 }, /whole number/],
    ['Lakeview Groups', { advanced_teams_count: 0 }, /must qualify/],
    ['Lakeview Groups', { groups_count: 3, advanced_teams_count: 4 }, /Only 3 teams/],
    ['Lunch Hour Knockout', {}, /extend/],
    ['Lakeview Groups', { court_end_time: '08:30' }, /extend/],
  ];
  // Takes in all that a draw writes, so a refusal that left half a draw behind would show.
  const kept = () => [draws.list(), fixtures.list(), groups.list(), categories.list()];
  const atFirst = kept();
  for (const [name, terms, why] of cases) {
    const { message } = await category(name).draw(terms);
    assert.match(message, why);
    // Checks both ways: the word has to be there when time is short, and must not be there for
    // another reason.
    assert.equal(message.includes('extend'), why.source === 'extend');
  }
  // Without confirmation the request only tells how the groups would be dealt, here ten teams as
  // 4, 3 and 3. The last check shows that this writes nothing either.
  const preview = await category('Lakeview Groups').draw({ groups_count: 3, confirmation: false });
  assert.deepEqual(
    preview.data,
    Object.entries({ A: 4, B: 3, C: 3 }).map(([name, no_of_teams]) => ({
      group: `Group ${name}`,
      no_of_teams,
    })),
  );
  assert.deepEqual(kept(), atFirst);
});

test('a match gives up its slot to one whose player is busy later, so that the day is enough', async () => {
  // The tournament's teams are replaced by teams of one, so that one person can enter both
  // categories.
  const [singles, doubles] = [category('Lakeview Knockout'), category('Lakeview Knockout', 'Doubles')];
  teams.remove({ tournament_id: singles.tournament_id });
  const alone = (...numbers: number[]) => numbers.map(number => [personId(number)]);
  enterTeams(doubles.category_id, alone(2, 9));
  enterTeams(singles.category_id, alone(1, 2, 4, 5), 4);
  const { court_ids, start_date } = usualRequest(singles.category_id);
  // Drawn first, so that person 2 is already busy from 09:00 when the singles look for their
  // times.
  await doubles.draw({ start_time: '09:00', court_ids: [court_ids[0]] });
  // One court until 11:00 has to hold all three singles, so there is no spare slot to escape to.
  await singles.draw({ end_date: start_date, end_time: '11:00', court_ids: [court_ids[1]] });
  // Match 2 has gone ahead of match 1. The second 1 is the one match of the doubles, which this
  // list of the tournament shows as well.
  assert.deepEqual(await singles.numbers(vikram, `matches/matchlist`), [2, 1, 1, 3]);
});

test('with courts that never close, the night is for what fits nowhere else', async () => {
  // Seven rounds of four matches, from 08:00 until 18:00 on the next day.
  const cases: [terms: object, courts: number, firstAndLast: string[]][] = [
    [{}, 2, ['08:00', '17:00']],
    [{}, 1, ['05:00', '22:00']],
    [{ start_time: '09:30', end_time: '16:00' }, 4, ['09:30', '14:30']],
    [{ start_time: '18:00', end_time: '14:00' }, 4, ['08:00', '21:00']],
    [{ start_time: '22:00', end_time: '06:30' }, 4, ['00:01', '22:00']],
  ];
  for (const [terms, courts, firstAndLast] of cases) {
    // A category can be drawn only once, so each case needs a new world, and with it a new
    // organiser.
    buildWorld();
    vikram = player('9000000003');
    const table = category('Lakeview Round Robin');
    const { court_ids, end_date: date } = usualRequest(table.category_id);
    const allDay = { court_start_time: '00:01', court_end_time: '23:59' };
    await table.draw({ ...allDay, ...terms, court_ids: court_ids.slice(0, courts) });
    const starts = fixtures
      .list({ category_id: table.category_id })
      .map(one => indiaTime(new Date(one.start_time)));
    // These are times on the clock without their day: the earliest and the latest at which any
    // match starts, not the first and the last match.
    assert.deepEqual([starts.toSorted()[0], starts.toSorted().at(-1)], firstAndLast);
    // The list of slots must offer the time of the last match too, even where that is outside the
    // usual hours.
    const slots = await table.get<TournamentSlot[]>(vikram, 'matches/list-of-slots', { date });
    assert.ok(slots.data.some(({ display_time }) => display_time === starts.at(-1)));
  }
});

test('a smaller venue loses its courts, but for those that have matches', async () => {
  const cup = category('Lakeview NRT');
  const courts = () => courtsOf(tournamentWith(cup.tournament_id));
  // Only the third court gets matches, so the second has nothing that would keep it.
  const [first, , third] = courts();
  await vikram.ask('PATCH 3001 tournament-v2/update-courts', courts());
  await cup.draw({ court_ids: [third?._id] });
  tournaments.change(cup.tournament_id, { popup_venue_details: { venue_court_count: 1 } });
  // With room for one court the first stays by its number and the third because of its matches.
  assert.deepEqual(courts(), [first, third]);
});

test('players learn only that there is a draw, until it is published', async () => {
  const [pairs, table] = [category('Lakeview Knockout', 'Doubles'), category('Lakeview Round Robin')];
  // Before there is a draw the organiser sees an empty list, a player is told that it is not
  // theirs to see, and publishing is refused.
  assert.deepEqual((await pairs.get(vikram, 'matches')).data, []);
  assert.equal((await pairs.get(rohan, 'matches')).message, 'You are not the organizer of this tournament');
  assert.equal((await pairs.publish()).status, 409);
  await pairs.draw();
  await table.draw();

  const mine = `matches/mymatches/${pairs.tournament_id}`;
  for (const drawn of [pairs, table]) {
    const { data } = await drawn.get<unknown[]>(rohan, 'matches');
    assert.ok(data.length > 0);
    // Searches the whole answer as text, so a name or picture would be found in whatever field it
    // slipped through.
    assert.doesNotMatch(JSON.stringify(data), /Rohan|Arjun|pictures/);
  }
  // The lists come back empty, while the routes about a single draw or match refuse outright with
  // 403.
  for (const route of ['matches/matchlist', mine]) assert.deepEqual(await pairs.numbers(rohan, route), []);
  for (const route of ['matches/edit-draw', 'matches/download-fixture', `matches/${pairs.match(1)}`]) {
    assert.equal((await pairs.get(rohan, route)).status, 403);
  }

  await pairs.publish();
  // Seven teams make six matches: three in the first round, then two, then one.
  assert.deepEqual(await pairs.numbers(rohan, 'matches/matchlist'), [1, 2, 3, 4, 5, 6]);
  assert.equal((await pairs.numbers(rohan, mine)).length, 1);
  const [first, second] = await pairs.levels(rohan);
  // The best team has a bye: its opponent in the first level is empty, and it stands in the second
  // level already, beside places still to be decided.
  assert.deepEqual(
    [first?.slice(0, 2), second],
    [
      ['Arjun', ''],
      ['Arjun', 'TBD', 'TBD', 'TBD'],
    ],
  );
  // Only the first round can be edited, as the later matches still wait for their teams.
  assert.equal((await pairs.rows()).length, 3);
});

test("what is the organiser's or a referee's is nobody else's", async () => {
  const [undrawn, table] = [category('Lakeview NRT'), category('Harvest Round Robin')];
  const [league, complete] = [category('Harvest League', 'Doubles'), category('Harvest Groups', 'Doubles')];
  const [court] = courtsOf(tournamentWith(table.tournament_id));
  const rows = await table.rows();
  const croatia = { match_score: setsOf('6-0'), match_complete: true, team1_points: 1, team2_points: 0 };
  const appoint = (who: Player) =>
    who.ask(`PATCH 3001 matches/update-match-referee/${table.match(6)}`, { match_referee: ananya.id });
  // Whether the referee may do it stands beside each request. Match 1 and match 6 show that the
  // right is for the match a referee was appointed to, not for the whole category.
  const cases: [ask: (who: Player) => Promise<{ status: number }>, mayReferee: boolean][] = [
    [who => undrawn.draw({}, who), false],
    [who => undrawn.publish(who), false],
    [who => rearrange(rows, who), false],
    [who => complete.drawKnockout(who), false],
    [who => who.ask('PATCH 3001 tournament-v2/update-courts', [{ ...court, name: 'Centre' }]), false],
    [who => who.ask(`PATCH 3001 matches/update-crotaia-match/${league.match(3)}`, croatia), false],
    [who => who.ask(`PATCH 3001 matches/update-crotia-points/${league.match(3)}`, croatia), false],
    [who => table.lock(1, '6-4 6-3 0-0', who), false],
    [who => table.lock(6, '6-4 6-3 0-0', who), true],
    [who => table.report(3, who), true],
    [appoint, true],
  ];
  for (const [ask, mayReferee] of cases) {
    // The three ask one after the other and the organiser comes last, so a refusal that had
    // changed something could spoil the request that must succeed.
    const statuses = [await ask(rohan), await ask(ananya), await ask(vikram)].map(({ status }) => status);
    // Successes differ in their status, 200 or 201, so they are made alike before comparing.
    assert.deepEqual(
      statuses.map(status => (status < 300 ? 'done' : status)),
      [403, mayReferee ? 'done' : 403, 'done'],
      String(ask),
    );
  }
  const toScore = (who: Player) => table.numbers(who, 'matches/get-update-score');
  assert.deepEqual([await toScore(rohan), await toScore(ananya)], [[], [6]]);
  // A referee of the whole tournament gets all six matches to score, not just one.
  tournaments.change(table.tournament_id, { tournament_referee_ids: [rohan.id] });
  assert.deepEqual(await toScore(rohan), [1, 2, 3, 4, 5, 6]);
});

test('an arrangement is taken whole or not at all, and a refusal names its matches', async () => {
  const [singles, pairs] = [category('Lakeview Knockout'), category('Lakeview Knockout', 'Doubles')];
  await pairs.draw();
  await singles.draw();
  const [one, two, three] = (await pairs.rows()) as [FixtureUpdate, FixtureUpdate, FixtureUpdate];
  const [single] = await singles.rows();
  const slotOf = ({ start_time, end_time, courtId }: FixtureUpdate) => ({ start_time, end_time, courtId });
  // A court that is free at that time, so that the clash further down comes from a shared player
  // and not from the court.
  const freeCourt = usualRequest(pairs.category_id).court_ids[3]!;
  // Two matches exchange a team and their slots. Either row alone would clash with the other match
  // as it stands, so this passes only if both are judged together.
  const exchanged = [
    { ...one, team2: two.team2, ...slotOf(two) },
    { ...two, team2: one.team2, ...slotOf(one) },
  ];
  // The rows are judged as they would stand afterwards: match 3 collides with match 2, since match
  // 2 has just taken over the slot of match 1.
  const cases: [rows: FixtureUpdate[], why: RegExp][] = [
    [[{ ...one, team2: one.team1 }], /Match 1 .*against itself/],
    [[{ ...one, team2: two.team1 }], /Match 1 .* and Match 2 .*same round/],
    [[{ ...one, team2: teamId(pairs.category_id, 1) }], /Match 1 .*doesn't play in this round/],
    [[...exchanged, { ...three, ...slotOf(one) }], /Match 2 .* and Match 3 .*same court/],
    [
      [{ ...single!, ...slotOf(one), courtId: freeCourt }],
      /of Open Doubles .*same time, and .* can't play both/,
    ],
    [[{ ...one, end_time: one.start_time }], /end after it starts/],
    [[{ ...one, start_time: '', end_time: '' }], /needs a time/],
    [[{ ...one, start_time: '2030-06-31 10:00' }], /must be written/],
    [[{ ...one, _id: pairs.match(6) }], /not known yet/],
  ];
  const atFirst = fixtures.list();
  for (const [rows, why] of cases) assert.match((await rearrange(rows)).message, why);
  // Even where some rows of a refused request were in order, none of them may have been stored.
  assert.deepEqual(fixtures.list(), atFirst);

  const arranged = [...exchanged, { ...three, courtId: freeCourt }];
  await rearrange(arranged);
  assert.deepEqual(await pairs.rows(), arranged);
  await pairs.lock(3);
  // The old rows would move match 3 back to its first court, but it has a score by now, so the
  // whole request is refused.
  assert.match((await rearrange([one, two, three])).message, /Match 3 .*played meanwhile/);
});

test('in a round robin no team gets more matches than it had, and none loses any', async () => {
  const table = category('Lakeview Round Robin');
  const [court] = usualRequest(table.category_id).court_ids; // so that no two are at the same time
  await table.draw({ court_ids: [court], court_start_time: '00:01', court_end_time: '23:59' });
  const [one, two] = (await table.rows()) as [FixtureUpdate, FixtureUpdate];
  // Match 1 takes a team from match 2 and gives none back. With eight teams each has seven
  // matches, so that team would now have eight.
  const { message } = await rearrange([{ ...one, team1: two.team1 }]);
  assert.match(message, /^\w+ .* would play 8 matches instead of 7\.$/);
  // Exchanging the two teams leaves each with seven matches, and is accepted.
  assert.equal(
    (
      await rearrange([
        { ...one, team1: two.team1 },
        { ...two, team1: one.team1 },
      ])
    ).status,
    200,
  );
});

test("slots and courts tell what is taken, and a league's slots keep to its days", async () => {
  const lunch = category('Lunch Hour Knockout');
  const { court_ids, start_date: date } = usualRequest(lunch.category_id);
  const assigned = async () =>
    (await lunch.get<TournamentCourt[]>(vikram, 'tournament-v2/get-courts')).data.map(one => one.is_assigned);
  // One digit for each court, 1 if it is taken at that time.
  const booked = async (of: typeof lunch, date: string) =>
    (await of.get<TournamentSlot[]>(vikram, 'matches/list-of-slots', { date })).data.map(
      ({ display_time, courts }) => `${display_time} ${courts.map(one => Number(one.is_booked)).join('')}`,
    );
  await lunch.draw({ end_time: '16:00', court_ids: court_ids.slice(0, 2) });
  // Eight teams play 4, 2 and 1 matches on two courts: two hours for the first round, one for the
  // second, and the final alone at 15:00.
  assert.deepEqual(await booked(lunch, date), ['12:00 1100', '13:00 1100', '14:00 1100', '15:00 1000']);
  assert.deepEqual(await assigned(), [true, false, false, false]);
  assert.deepEqual(await booked(lunch, '2030-07-06'), []);
  // There are no slots on a day after the tournament's end. Once it ends at 09:00 on the 6th, that
  // day has just the hour from 08:00.
  tournaments.change(lunch.tournament_id, { end_date: '2030-07-06T09:00:00+05:30' });
  assert.deepEqual(await booked(lunch, '2030-07-06'), ['08:00 0000']);
  assert.deepEqual(await assigned(), [false, false, false, false]);

  const league = category('Lakeview League');
  await league.draw({ frequency_date: ['Sunday'], league_start_time: '17:00' });
  // The 7th is a Sunday, the one day this league plays on; the 8th has no slots although the
  // league is still running.
  assert.deepEqual(await booked(league, '2030-07-07'), ['17:00 1111']);
  assert.deepEqual(await booked(league, '2030-07-08'), []);
});

test("a locked score is final, and a complete round's report sends its winners on, once", async () => {
  const cup = category('Harvest Knockout', 'Doubles');
  // Match 1 has a score already. Another one is refused, but the same one written as 06-4
  // succeeds, so scores are compared as numbers and locking twice does no harm.
  const cases: [match: number, score: string, why: RegExp][] = [
    [3, '6-4 4-6 0-0', /needs a winner/],
    [3, '0-0 0-0 0-0', /No set/],
    [3, '6-4 NaN-2', /needs a number/],
    [4, '6-4 6-4', /not known yet/],
    [1, '6-0 6-0 0-0', /Another score/],
    [1, '06-4 6-3 0-0', /Success/],
  ];
  for (const [match, score, why] of cases) assert.match((await cup.lock(match, score)).message, why);

  // Match 3 is still open, so this report sends nobody on, as the list of matches to score shows:
  // 4 and 5 are not in it yet.
  await cup.report(1);
  assert.equal((await cup.lock(3, '4-6 6-7 0-0')).data.winner, 'team2');
  assert.deepEqual(await cup.numbers(vikram, 'matches/get-update-score'), [1, 2, 3]);
  await cup.report(1);
  // The edit view now holds these two alone: the first round has been played, and the final has no
  // teams yet.
  const [four, five] = (await cup.rows()) as [FixtureUpdate, FixtureUpdate];
  const exchanged = [
    { ...four, team2: five.team2 },
    { ...five, team2: four.team2 },
  ];
  await rearrange(exchanged);
  // Winners are sent on once. A repeated report would otherwise put the teams back and undo the
  // organiser's exchange.
  await cup.report(1);
  assert.deepEqual(await cup.rows(), exchanged);

  for (const match of [4, 5]) await cup.lock(match);
  await cup.report(2);
  await cup.lock(6);
  await cup.report(3);
  // The last level holds the champion, who gets there only by the report of the final.
  assert.deepEqual((await cup.levels(rohan)).at(-1), ['Arjun']);
});

test('the knockout after groups can be made from the last group match on, once', async () => {
  const open = category('Harvest Groups');
  const mayProceed = async () =>
    (await open.get<{ proced_to_konckout: boolean }>(vikram, 'matches/check-group-match-completed')).data
      .proced_to_konckout;
  // One group match is still open, so the knockout can't be made yet.
  assert.deepEqual([await mayProceed(), (await open.drawKnockout()).status], [false, 409]);
  // A group match may end level at one set each, where a knockout match is refused for want of a
  // winner.
  assert.equal((await open.lock(6, '6-4 4-6 0-0')).status, 200);
  // The last group match makes the knockout possible but does not draw it, so there are no levels
  // yet.
  assert.deepEqual([await mayProceed(), await open.levels(rohan)], [true, []]);
  assert.equal((await open.drawKnockout()).status, 201);
  // Once it is drawn there is nothing left to proceed to, and a second request is refused like one
  // that comes too early.
  assert.deepEqual([await mayProceed(), (await open.drawKnockout()).status], [false, 409]);
});

test('two of one group are kept apart in the first round of the knockout', async () => {
  const ten = category('Lakeview Groups');
  await ten.draw({ groups_count: 3 });
  const { category_id } = ten;
  for (const { match_number } of fixtures.list({ category_id, stage: 'group' })) await ten.lock(match_number);
  await ten.drawKnockout();
  // The place of a team's group in the list is enough here, as it only has to tell one group from
  // another.
  const groupOf = (team: string) =>
    groups.list({ category_id }).findIndex(({ teams }) => teams.includes(team));
  const opening = fixtures.list({ category_id, stage: 'knockout', round: 1 });
  // Two different groups in each opening match; a 1 would mean that two of the same group met.
  assert.deepEqual(
    opening.map(match => new Set(teamsOf(match).map(groupOf)).size),
    [2, 2],
  );
});

test('a croatia match can be saved again, and counts while it is complete or a walkover', async () => {
  const league = category('Harvest League', 'Doubles');
  const id = league.match(1);
  // The same match is saved three times. A walkover counts although the match is not complete, and
  // in the last case its status is dropped, since walkover is false even though a status was sent.
  const cases: [ending: object, counts: boolean, status: string | null][] = [
    [{ match_complete: false }, false, null],
    [{ match_complete: false, walkover: true, walkover_status: 'uninformed' }, true, 'uninformed'],
    [{ match_complete: true, walkover: false, walkover_status: 'uninformed' }, true, null],
  ];
  for (const [ending, counts, status] of cases) {
    await vikram.ask(`PATCH 3001 matches/update-crotaia-match/${id}`, {
      match_score: setsOf('1-6'),
      ...ending,
    });
    const [card] = (await league.get<CroatiaMatchCard[]>(rohan, `matches/get-crotia-match-card/${id}`)).data;
    assert.deepEqual(
      [fixtureWith(id).isPlayed, fixtureWith(id).winner, card?.walkover_status, card?.team1_match_stats],
      [counts, counts ? 'team2' : undefined, status, { points: 3 }],
    );
  }
  // Matches of this league have their own route; a score sent through the ordinary one is refused.
  assert.equal((await league.lock(3)).status, 400);
});

test('a drawn category is closed', async () => {
  const open = category('Lakeview NRT');
  const { tournament_id, category_id } = open;
  await open.draw();
  assert.equal((await detailOf(rohan, tournament_id)).category_details?.[0]?.booking_closed, true);
  const entry = { tournament_id, category_id, coupon: false, coupon_name: '', total_amount: '0' };
  const added = { tournament_id, category_id, registration_type: 'individual', user_ids: [ananya.id] };
  const team = teamId(category_id, 3);
  // Three ways to change who takes part: a player enters, the organiser adds somebody, the
  // organiser removes a team. Any of them would no longer fit the matches already drawn.
  for (const { message } of [
    await ananya.ask('POST 3001 tournament-v2/register-player', { ...entry, players_ids: [ananya.id] }),
    await vikram.ask('POST 3001 tournament-v2/add-player-to-tournament-notification', added),
    await vikram.ask(`DELETE 3001 tournament-v2/delete-user-tournament-registration/${team}`),
  ]) {
    assert.match(message, /has been drawn/);
  }
});

test('what is moved past the knockout takes that along, and who plays reads it once', async () => {
  const open = category('Lakeview Groups');
  const { category_id } = open;
  // Both the notice and the match must show this name, followed by the kind, as Sunday Open
  // Single.
  categories.change(category_id, { ui_name_for_tournament: 'Sunday Open' });
  await open.draw();
  const news = () =>
    notifications
      .list({ user_id: rohan.id })
      .filter(({ title }) => title === 'Your match has moved')
      .map(({ description }) => description);
  // When the knockout's rounds begin, in India.
  const rounds = () =>
    fixtures
      .list({ category_id, stage: 'knockout' })
      .map(({ start_time }) => indiaMoment(new Date(start_time)));
  // Moves the first matches of one team, one for each time given. The text is in UTC up to the
  // hour and the minutes are added here: 2030-07-03 08 becomes 08:30, which is 2:00 pm in India.
  const move = async (...times: string[]) => {
    const rows = (await open.rows()).filter(({ team1, team2 }) =>
      [team1, team2].includes(teamId(category_id, 3)),
    );
    const moved = times.map((time, at) => ({
      ...rows[at]!,
      start_time: `${time}:30`,
      end_time: `${time}:59`,
    }));
    return (await rearrange(moved)).message;
  };
  assert.deepEqual(rounds(), ['Wed 3 Jul, 1:00 pm', 'Wed 3 Jul, 1:00 pm', 'Wed 3 Jul, 2:00 pm']);
  await move('2030-07-03 08');
  // The draw is not published yet, so the players must not hear of the move.
  assert.deepEqual(news(), []);
  await open.publish();
  await move('2030-07-03 09', '2030-07-03 10');
  // The later group match starts at 4:00 pm, so the semi-finals go to 5:00 pm and the final to the
  // next morning.
  assert.deepEqual(rounds(), ['Wed 3 Jul, 5:00 pm', 'Wed 3 Jul, 5:00 pm', 'Thu 4 Jul, 8:00 am']);
  // Two matches moved in one request make one notice, with the times in India.
  assert.deepEqual(news(), [
    'Vikram Shetty has changed the fixtures of Lakeview Groups. ' +
      'Sunday Open Single, match 5: Wed 3 Jul, 3:00 pm, Court 1. ' +
      'Sunday Open Single, match 10: Wed 3 Jul, 4:00 pm, Court 2.',
  ]);
  const { data } = await open.get<TournamentMatch>(rohan, `matches/${open.match(5)}`);
  assert.equal(data.category_name, 'Sunday Open Single');
  // 11:30 in UTC is 5:00 pm on the 4th, too late for the knockout to follow, so the move itself is
  // refused.
  assert.match(await move('2030-07-04 11'), /no time left/);
});

test("the fixtures' file is a PDF with the names, India's times and the courts", async () => {
  const table = category('Harvest Round Robin');
  const [court] = courtsOf(tournamentWith(table.tournament_id));
  // Parentheses enclose texts in a PDF, so those within a name have to be escaped, or the file
  // would break at this court.
  await vikram.ask('PATCH 3001 tournament-v2/update-courts', [{ ...court, name: 'Centre (east)' }]);
  const { text } = await table.get(rohan, 'matches/download-fixture');
  // The names can be searched for directly, as the file keeps its text uncompressed.
  for (const words of ['%PDF-', 'Rohan Mehta', '2030-06-21', '08:00 - 09:00', 'Centre \\(east\\)']) {
    assert.ok(text.includes(words), words);
  }
});

test('on a later day a demo tournament has moved on with all that was edited and played in it', async () => {
  const table = category('Harvest Round Robin');
  await table.lock(6);
  tournaments.change(table.tournament_id, { tournament_name: 'Renamed' });
  // Three days later the tournament has to be three days later too: its day goes from 21 to 24
  // June, while the new name and the score stay.
  setClock(new Date('2030-06-04T10:00:00+05:30'));
  // Moves on the world that is there; building it again would lose both changes.
  renewWorld();
  const { data } = await table.get<TournamentMatch>(rohan, `matches/${table.match(6)}`);
  assert.deepEqual(
    [data.tournament_name, data.match_status, data.start_time],
    ['Renamed', 'Completed', '2030-06-24T04:30:00.000Z'],
  );
  assert.equal(tournamentWith(table.tournament_id).start_date, '2030-06-24T02:30:00.000Z');
});
