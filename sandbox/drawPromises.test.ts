// What every draw promises, over random tournaments that are drawn and then played to their end.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import { courtsOf } from './draws/courts.ts';
import { sendWinnersOn } from './draws/knockout.ts';
import { awaitsKnockout, drawKnockout } from './draws/qualifiers.ts';
import { draws, fixtures, groups, teamsOf, winnerOf, type Draw, type Fixture } from './draws/records.ts';
import { schedule, scheduleRequest } from './draws/schedule.ts';
import { lockScore } from './draws/scores.ts';
import { Refusal } from './operation.ts';
import { closeStore, emptyStore, openStore, transaction } from './store.ts';
import { categories, teams, teamsIn, tournaments, type KeptTournament } from './tournaments.ts';
import { enterTeams, setsOf } from './world/play.ts';

// All runs share one store in memory, which is emptied before each of them.
before(() => openStore(':memory:'));
after(() => closeStore());

/**
 * Run n plays the tournament of the seed firstSeed + n, so a failure can be repeated exactly.
 */
const firstSeed = 20300601;
const runs = 2000;

/**
 * A small generator of repeatable random numbers. Each call moves the state on, so one more call
 * anywhere changes whatever a seed yields after it.
 */
function diceOf(seed: number) {
  let state = Math.imul(seed, 2654435761);
  const between = (least: number, most: number) => {
    // The sum may outgrow 32 bits; the next Math.imul and the >>> 0 below cut it back to them.
    state = Math.imul(state, 1664525) + 1013904223;
    // The fraction lies from 0 to just below 1, so both ends can come up: between(3, 31) gives 29
    // different numbers.
    return least + Math.floor(((state >>> 0) / 2 ** 32) * (most - least + 1));
  };
  // Each item draws a lot and the lots are sorted, which leaves the list that was passed in as it
  // is.
  const shuffled = <One>(all: One[]) =>
    all
      .map(one => ({ one, lot: between(0, 1e6) }))
      .sort((a, b) => a.lot - b.lot)
      .map(({ one }) => one);
  return { between, shuffled, pick: <One>(...all: One[]) => all[between(0, all.length - 1)]! };
}
type Dice = ReturnType<typeof diceOf>;

// Time is counted here as India's clocks show it, in minutes.
const aDay = 1440;
/**
 * India is 330 minutes ahead of UTC, so 02:30 UTC, minute 150 of its day, becomes 480, which is
 * 08:00.
 */
const clockMinutes = (instant: string) => Date.parse(instant) / 60_000 + 330;
/**
 * Puts those minutes into a Date as if they were UTC, so that its UTC methods read India's clock.
 */
const dateAt = (minutes: number) => new Date(minutes * 60_000);
const dayText = (minutes: number) => dateAt(minutes).toISOString().slice(0, 10);
const timeText = (minutes: number) => dateAt(minutes).toISOString().slice(11, 16);
/**
 * In the order of getUTCDay, which counts from Sunday as 0.
 */
const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const range = (length: number) => Array.from({ length }, (_, at) => at);
/**
 * Without this, sort compares numbers as text and puts 10 before 2.
 */
const ascending = (one: number, other: number) => one - other;

function randomTerms({ between, pick, shuffled }: Dice, tournament: KeptTournament, entered: number) {
  const isLeague = tournament.tournament_formate === 'league';
  // The start falls on 27 or 28 January, so a long league runs through February, which has no 30th
  // or 31st for a monthly one.
  const from = Date.UTC(2030, 0, 27 + between(0, 1)) / 60_000 + between(0, 200) * 5;
  const frequency = pick('Weekly', 'ByWeekly', 'Monthly');
  const days = frequency === 'Monthly' ? range(31).map(at => String(at + 1)) : weekdays;
  // No group gets fewer than two teams: seven teams make three groups at most, and then no more
  // than two of each can qualify.
  const groupCount = between(1, Math.floor(entered / 2));
  // Outside a league, the league's hours span the whole day and so limit nothing in stretchesOf.
  return {
    from,
    until: from + between(1, isLeague ? 70 * aDay : pick(aDay / 2, 5 * aDay)),
    court: [pick(1, 360, 480, 545), pick(1080, 1320, 1439)] as const,
    league: isLeague ? ([pick(1, 600, 1020), pick(1200, 1439)] as const) : ([0, aDay] as const),
    slot: between(3, 31) * 5,
    courts: shuffled(courtsOf(tournament).map(({ _id }) => _id)).slice(0, between(1, 4)),
    frequency: isLeague ? frequency : undefined,
    days: shuffled(days).slice(0, between(1, 4)),
    meetings: isLeague ? between(1, 3) : 1,
    groupCount,
    qualifiers: between(1, Math.floor(entered / groupCount)),
  };
}
type Terms = ReturnType<typeof randomTerms>;

/**
 * Every format gets all the fields, also those it has no use for. The end of a full day, minute
 * 1440, is written as 00:00.
 */
const requestOf = (terms: Terms, tournament_id: string, category_id: string) =>
  scheduleRequest.parse({
    tournament_id,
    category_id,
    start_date: dayText(terms.from),
    start_time: timeText(terms.from),
    end_date: dayText(terms.until),
    end_time: timeText(terms.until),
    court_start_time: timeText(terms.court[0]),
    court_end_time: timeText(terms.court[1]),
    league_start_time: timeText(terms.league[0]),
    league_end_time: timeText(terms.league[1]),
    tournament_slots_duration: terms.slot,
    court_ids: terms.courts,
    league_formate: 'round robin',
    frequency: terms.frequency,
    frequency_date: terms.days,
    team_vs_team_count: terms.meetings,
    rr_points_per_match: 2,
    groups_count: terms.groupCount,
    advanced_teams_count: terms.qualifiers,
    confirmation: true,
    winners_points_data: [],
  });

// The stretches of time in which the terms allow play, one for each day.
function stretchesOf({ from, until, court, league, frequency, days }: Terms) {
  const firstDay = Math.floor(from / aDay);
  // The first and the last day both count, hence the + 1.
  return range(Math.floor(until / aDay) - firstDay + 1).flatMap(passed => {
    const midnight = (firstDay + passed) * aDay;
    const date = dateAt(midnight);
    const name = frequency === 'Monthly' ? String(date.getUTCDate()) : weekdays[date.getUTCDay()]!;
    // Weeks are counted from the first day, not from a Monday: days 0 to 6 are played, 7 to 13 are
    // not, and day 14 begins anew.
    if (frequency && (!days.includes(name) || (frequency === 'ByWeekly' && passed % 14 >= 7))) return [];
    // The latest opening and the earliest closing bound the day. The end can come before the
    // start, which leaves no time at all.
    const start = Math.max(from, midnight + court[0], midnight + league[0]);
    return { start, end: Math.min(until, midnight + court[1], midnight + league[1]) };
  });
}

// How many matches each round has, worked out from the number of teams alone.
function roundSizes(format: Draw['format'], count: number, terms: Terms): number[] {
  // Six teams need five rounds of three matches. Five teams also need five, of two matches each,
  // as one team rests in each round.
  const everyPair = (size: number) => range(size - 1 + (size % 2)).map(() => Math.floor(size / 2));
  const knockout = (size: number): number[] => {
    // The largest power of two below the size is what the first round must leave. Six teams play 2
    // matches to leave 4, then 2 and 1; eight play 4, 2 and 1.
    const left = 2 ** (Math.ceil(Math.log2(size)) - 1);
    return size < 2 ? [] : [size - left, ...knockout(left)];
  };
  if (format === 'knockout' || format === 'NRT') return knockout(count);
  if (format !== 'group+ko') return range(terms.meetings).flatMap(() => everyPair(count));
  // Seven teams in three groups are dealt as 3, 2 and 2.
  const each = range(terms.groupCount).map(at => everyPair(Math.ceil((count - at) / terms.groupCount)));
  // The groups play their rounds side by side, and one that has finished adds nothing: groups of
  // 3, 2 and 2 make rounds of 3, 1 and 1 matches.
  const together = range(Math.max(...each.map(({ length }) => length))).map(round =>
    each.reduce((sum, sizes) => sum + (sizes[round] ?? 0), 0),
  );
  return [...together, ...knockout(terms.groupCount * terms.qualifiers)];
}

/**
 * Rounds don't overlap, so a round of five matches on two courts takes three slots. The sum must
 * not exceed the whole slots in the stretches. This holds only while no player or court is taken
 * by another category.
 */
const fitsAlone = (sizes: number[], terms: Terms) =>
  sizes.reduce((sum, size) => sum + Math.ceil(size / terms.courts.length), 0) <=
  stretchesOf(terms).reduce(
    (sum, { start, end }) => sum + Math.max(0, Math.floor((end - start) / terms.slot)),
    0,
  );

function checkTimes(matches: Fixture[], sizes: number[], terms: Terms) {
  const stretches = stretchesOf(terms);
  // Stage and round together tell the first group round from the first knockout round. The groups
  // keep the order in which they first appear, so the matches have to come in order of play.
  const rounds = [...Map.groupBy(matches, ({ stage, round }) => stage + round).values()];
  assert.deepEqual(
    rounds.map(({ length }) => length),
    sizes,
  );
  let roundBefore = 0;
  for (const round of rounds) {
    for (const match of round) {
      const [start, end] = [clockMinutes(match.start_time), clockMinutes(match.end_time)];
      assert.equal(end - start, terms.slot);
      assert.ok(
        stretches.some(one => one.start <= start && end <= one.end),
        'a match is out of hours',
      );
      assert.ok(start >= roundBefore, 'a round starts before the one before it has ended');
      assert.ok(terms.courts.includes(match.court_id));
    }
    // The next round has to wait for the latest end, not for the end of the last match listed.
    roundBefore = Math.max(...round.map(({ end_time }) => clockMinutes(end_time)));
  }
}

/**
 * Names are sorted within each pair and then across the list, so neither the side a team is on nor
 * the order of play matters. With two meetings each pair must occur twice.
 */
function checkPairs(matches: Fixture[], among: string[], meetings: number) {
  const pairs = among.flatMap((one, at) => among.slice(at + 1).map(other => [one, other].sort().join()));
  assert.deepEqual(
    matches.map(match => teamsOf(match).sort().join()).sort(),
    range(meetings)
      .flatMap(() => pairs)
      .sort(),
  );
}

// The best two can meet in the final at the earliest, the best four in the semi-finals, and so on.
function checkSeeds({ knockout }: Draw, matches: Fixture[], seeds: string[]) {
  const { rounds, byes } = knockout!;
  const withBye = byes.map(({ team }) => team);
  // Byes go to the best seeds first. With fewer seeds than byes, only the seeds are checked.
  assert.ok(
    seeds.slice(0, byes.length).every(team => withBye.includes(team)),
    'a seed has no bye',
  );
  // A team's place is that of its bye or of its first match; later matches have places of their
  // own, so the first one found has to count.
  const placeOf = (team: string) =>
    (byes.find(bye => bye.team === team) ?? matches.find(match => teamsOf(match).includes(team)))!.place;
  for (const left of range(rounds).slice(1)) {
    // Shifting a place drops the rounds still to come. With three rounds, the best two are shifted
    // by 1, where places 0 and 1 give 0 and 2 and 3 give 1, so they must differ in half; the best
    // four are not shifted and need places of their own.
    const parts = seeds.slice(0, 2 ** left).map(team => placeOf(team) >> (rounds - 1 - left));
    assert.equal(new Set(parts).size, parts.length, 'two seeds meet too early');
  }
}

/**
 * The first score is a win for team 1, the second for team 2, so either side can go through.
 */
function playOut({ pick }: Dice, category_id: string) {
  for (const { _id, stage, round } of fixtures.list({ category_id })) {
    // The match is read again by its id, since its teams may have been filled in after the list
    // was made.
    lockScore(fixtures.get(_id)!, setsOf(pick('6-4 6-3', '2-6 6-4 5-7')));
    // Winners are sent on after each match, not just at the end of a round, so this also tries
    // rounds that are still incomplete.
    if (stage === 'knockout') sendWinnersOn(draws.get(category_id)!, round);
    else if (stage === 'group' && awaitsKnockout(draws.get(category_id)!))
      drawKnockout(draws.get(category_id)!);
  }
}

// Everybody loses once, but for the champion, and plays no more after that.
function checkKnockout({ knockout }: Draw, matches: Fixture[], entrants: string[]) {
  // Starts with all entrants and strikes out the loser of each match, so the matches must come in
  // order of play. A single entrant has no match and must be the champion.
  const left = new Set(entrants);
  for (const match of matches) {
    assert.ok(
      teamsOf(match).every(team => left.has(team)),
      'a team plays that is out',
    );
    left.delete(teamsOf(match).find(team => team !== winnerOf(match))!);
  }
  assert.deepEqual([...left], [knockout?.champion]);
}

function checkPlayed(draw: Draw, playing: string[], seeds: string[], terms: Terms) {
  const matches = fixtures.list({ category_id: draw._id });
  if (draw.format === 'league' || draw.format === 'round robin')
    return checkPairs(matches, playing, terms.meetings);
  if (draw.format !== 'group+ko') {
    checkSeeds(draw, matches, seeds);
    return checkKnockout(draw, matches, playing);
  }
  const dealt = groups.list({ category_id: draw._id });
  // Comparing the sorted lists shows that each team was dealt into exactly one group.
  assert.deepEqual(dealt.flatMap(({ teams }) => teams).sort(), playing.toSorted());
  const knockout = matches.filter(({ stage }) => stage === 'knockout');
  // One group with one qualifier has no knockout match, so the champion is added by hand.
  const through = [...new Set([...knockout.flatMap(teamsOf), draw.knockout!.champion!])];
  checkKnockout(draw, knockout, through);
  for (const group of dealt) {
    const own = matches.filter(({ group_id }) => group_id === group._id);
    const wins = (some: string[]) =>
      some.map(team => own.filter(match => winnerOf(match) === team).length).sort(ascending);
    checkPairs(own, group.teams, 1);
    // Compares numbers of wins, not teams: where wins are level, this does not judge who should
    // have gone through, only that nobody with fewer wins did.
    assert.deepEqual(
      wins(group.teams.filter(team => through.includes(team))),
      wins(group.teams).slice(-terms.qualifiers),
    );
  }
}

/**
 * Players and courts go through the same map, each with the end of its latest match. Times in one
 * ISO form sort as text, and a match may start at the very minute the last one ended.
 */
function checkNobodyTwice(matches: Fixture[]) {
  const lastEnd = new Map<string, string>();
  for (const match of matches.toSorted((one, other) => one.start_time.localeCompare(other.start_time))) {
    for (const who of [match.court_id, ...teamsOf(match).flatMap(id => teams.get(id)!.players_ids)]) {
      assert.ok((lastEnd.get(who) ?? '') <= match.start_time, `${who} has two matches at once`);
      lastEnd.set(who, match.end_time);
    }
  }
}

// Its categories share their players and their courts, and all are drawn before any is played.
function randomTournament(seed: number) {
  const dice = diceOf(seed);
  const { between, pick, shuffled } = dice;
  const format = pick<Draw['format']>('knockout', 'NRT', 'round robin', 'league', 'group+ko');
  const isKnockout = format === 'knockout' || format === 'NRT';
  // In these formats a team with the seeding 0 stays out of the draw; in the others it plays all
  // the same.
  const asksToQualify = isKnockout || format === 'group+ko';
  const tournament = tournaments.put({
    _id: `tournament ${seed}`,
    user_id: 'organiser',
    tournament_name: 'Random Open',
    tournament_formate: format,
    start_date: '',
    end_date: '',
    venue_type: 'popup',
    popup_venue_details: { venue_court_count: between(1, 5) },
  });
  const outcomes = range(between(1, 3)).map(number => {
    const id = `category ${number} of ${seed}`;
    categories.put({ _id: id, tournament_id: tournament._id, category_name: ['Open'] });
    // Where everybody meets everybody there are fewer teams, as the number of matches grows much
    // faster.
    const [count, size] = [between(2, isKnockout ? 20 : format === 'group+ko' ? 12 : 7), between(1, 2)];
    // Forty players are just enough for the largest case, 20 teams of two. The categories draw on
    // the same forty, which is what makes them clash.
    const players = shuffled(range(40).map(at => `player ${at}`));
    enterTeams(
      id,
      range(count).map(at => players.slice(at * size, (at + 1) * size)),
    );
    const entered = shuffled(teamsIn(id).map(({ _id }) => _id));
    // At least two teams are left to play: of three entered, at most one stays out.
    const out = entered.slice(0, between(0, Math.min(2, count - 2)));
    const seeds = entered.slice(out.length, between(out.length, count));
    out.forEach(team => teams.change(team, { seeding: 0 }));
    seeds.forEach((team, at) => teams.change(team, { seeding: at + 1 }));
    const playing = asksToQualify ? entered.slice(out.length) : entered;

    const terms = randomTerms(dice, tournament, playing.length);
    const sizes = roundSizes(format, playing.length, terms);
    // Has to be read before schedule adds this category's own draw.
    const isAlone = draws.count({ tournament_id: tournament._id }) === 0;
    try {
      schedule(tournament, requestOf(terms, tournament._id, id));
    } catch (error) {
      // A refusal is a fair outcome only if it asks for more time. For the first draw it must also
      // be true that the matches don't fit; later ones can fail because players or courts are
      // busy, which fitsAlone can't judge.
      if (!(error instanceof Refusal)) throw error;
      assert.match(error.message, /extend/);
      assert.ok(!isAlone || !fitsAlone(sizes, terms), 'the matches would have fitted');
      return undefined;
    }
    checkTimes(fixtures.list({ category_id: id }), sizes, terms);
    return { id, playing, seeds, terms };
  });
  const drawn = outcomes.filter(one => one !== undefined);
  for (const { id, playing, seeds, terms } of drawn) {
    playOut(dice, id);
    checkPlayed(draws.get(id)!, playing, seeds, terms);
  }
  // Looks at the whole tournament at once, as a clash between two categories shows in neither of
  // them alone.
  checkNobodyTwice(fixtures.list({ tournament_id: tournament._id }));
  return { drawn: drawn.length, refused: outcomes.length - drawn.length };
}

test('random tournaments keep to their hours, pair their teams rightly and ask nobody twice', () => {
  const outcomes = range(runs).map(run =>
    transaction(() => {
      emptyStore();
      try {
        return randomTournament(firstSeed + run);
      } catch (cause) {
        // Names the seed and keeps the first error as the cause, so that this one tournament can
        // be run again.
        throw new Error(`The tournament of the seed ${firstSeed + run} went wrong`, { cause });
      }
    }),
  );
  // Both ways are taken often enough to tell.
  assert.ok(outcomes.filter(({ drawn }) => drawn > 1).length > runs / 4);
  // At 2000 runs, more than 500 have to draw two categories or more, and more than 200 have to
  // refuse one.
  assert.ok(outcomes.filter(({ refused }) => refused).length > runs / 10);
});
