// The organiser's new arrangement of matches: judged as a whole, and taken whole or not at all.
import { z } from 'zod';

import { refuse } from '../operation.ts';
import { tellMoved } from '../tournamentNotices.ts';
import { fullNameOf, named, type KeptTournament } from '../tournaments.ts';
import { courtsOf, keptCourts, untilItsEnd } from './courts.ts';
import { draws, fixtures, hasBothTeams, teamsOf, type Fixture } from './records.ts';
import { categoryWith } from './rights.ts';
import { shownIn } from './shown.ts';
import { playersOf, takenAlong } from './timetable.ts';

/**
 * A time such as '18:30' after its date becomes '…T18:30:00.000Z': the digits are taken as UTC and
 * no zone is added or subtracted. An empty string passes through unchanged and stands for a match
 * without a time.
 */
const instant = z
  .string()
  .transform(time => time && `${time.replace(' ', 'T')}:00.000Z`)
  .pipe(z.literal('').or(z.iso.datetime('A time must be written "YYYY-MM-DD HH:mm".')));

export const arrangement = z
  .array(
    z.object({
      _id: z.string(),
      team1: z.string(),
      team2: z.string(),
      start_time: instant,
      end_time: instant,
      courtId: z.string(),
    }),
  )
  .min(1, 'There is no match to change.');

// The matches between which teams can change places.
const poolOf = ({ category_id, stage, group_id, round }: Fixture) =>
  [category_id, stage === 'knockout' ? round : group_id].join();

/**
 * A croatia match can carry points or an unfinished score while isPlayed is still false, so the
 * mere presence of its croatia part counts as a beginning.
 */
const hasBegun = ({ match_score, croatia }: Fixture) => match_score.length > 0 || croatia !== undefined;

export function rearrange(tournament: KeptTournament, rows: z.infer<typeof arrangement>) {
  const before = new Map(fixtures.list({ tournament_id: tournament._id }).map(match => [match._id, match]));
  // Pools come from the stored matches, not from the new rows, so a row can't make a team entitled
  // by naming it. Round 2 of a knockout in category c1 has the key 'c1,2'.
  const pools = Map.groupBy(before.values(), poolOf);
  const courts = courtsOf(tournament);
  const { teamName } = shownIn(tournament._id);

  // The row is spread over the stored match, so stage, round, group and number stay as they were
  // and the request replaces just teams, times and court.
  const changed = rows.map(({ courtId, ...row }) => {
    const match = before.get(row._id) ?? refuse(404, 'There is no such match.');
    const court =
      courts.find(({ _id }) => _id === courtId) ?? refuse(400, 'This tournament has no such court.');
    return { ...match, ...row, court_id: keptCourts.put(court)._id };
  });
  // A later entry of a Map replaces an earlier one with the same id, so this is the whole
  // tournament as it would stand, each match once.
  const after = [...new Map([...before, ...changed.map(match => [match._id, match] as const)]).values()];

  // Rows have no numbers on the screen, so a match is also told by its teams.
  function nameOf({ match_number, category_id, team1, team2 }: Fixture) {
    const where =
      category_id === changed[0]?.category_id ? '' : ` of ${fullNameOf(categoryWith({ _id: category_id }))}`;
    return `Match ${match_number}${where} (${teamName(team1)} vs ${teamName(team2)})`;
  }

  // Gives the first reason against a single match, or something falsy if there is none. What has
  // happened is read from the stored match, what is wished from the new one.
  function ownFault(match: Fixture) {
    const was = before.get(match._id)!;
    const entitled = pools.get(poolOf(was))!.flatMap(teamsOf);
    if (was.isPlayed) return `${nameOf(was)} has been played meanwhile.`;
    if (!hasBothTeams(was)) return `The teams of ${nameOf(was)} are not known yet.`;
    // The joined ids keep their order, so even a swap of team1 and team2 is refused here: a score
    // already entered belongs to its sides.
    if (hasBegun(was) && teamsOf(was).join() !== teamsOf(match).join())
      return `${nameOf(was)} has begun: its teams can't change.`;
    if (match.team1 === match.team2) return `${nameOf(match)}: a team can't play against itself.`;
    if (teamsOf(match).some(team => !entitled.includes(team)))
      return `${nameOf(match)} has a team that doesn't play in this ${was.group_id ? 'group' : 'round'}.`;
    // A match that never had a time may stay without one, for then the empty old time comes back
    // as no fault. One that had a time can't lose it.
    if (!match.start_time) return was.start_time && `${nameOf(match)} needs a time.`;
    // Both times are ISO strings of the same form, so comparing them as text compares them in
    // time. Equal times are refused too.
    if (match.end_time <= match.start_time) return `${nameOf(match)} must end after it starts.`;
  }

  // Expects matches that have passed ownFault, and gives the rest of a sentence that starts with
  // both their names.
  function clash(match: Fixture, other: Fixture) {
    const isSameRound =
      match.stage === 'knockout' && other.stage === 'knockout' && poolOf(match) === poolOf(other);
    // Within a knockout round a team may appear once, whatever the times are, so this comes before
    // the test for overlap.
    const twice = isSameRound && teamsOf(match).find(team => teamsOf(other).includes(team));
    if (twice) return `are in the same round, and ${teamName(twice)} can't play both`;
    // Touching is no overlap: a match that ends at 10:00 leaves the court free for one that starts
    // at 10:00. A match with empty times leaves here as well, since any start is at or after an
    // empty end.
    if (match.start_time >= other.end_time || other.start_time >= match.end_time) return undefined;
    if (match.court_id === other.court_id) return 'are on the same court at the same time';
    // Players are compared and not teams, because one person can play in several teams of
    // different categories.
    const others = playersOf(teamsOf(other));
    const player = playersOf(teamsOf(match)).find(id => others.includes(id));
    return player && `are at the same time, and ${named(player).fullName} can't play both`;
  }

  for (const match of changed) {
    const fault = ownFault(match);
    if (fault) refuse(409, fault);
  }
  // Two matches that both stay as they were are not compared, so an old clash elsewhere doesn't
  // block this change.
  for (const match of changed) {
    for (const other of after) {
      const fault = other._id !== match._id && clash(match, other);
      if (fault) refuse(409, `${nameOf(match)} and ${nameOf(other)} ${fault}.`);
    }
  }
  // Who has fewer matches than before leaves them to somebody who has more.
  for (const team of changed.flatMap(teamsOf)) {
    const [had, has] = [[...before.values()], after].map(
      matches => matches.filter(match => teamsOf(match).includes(team)).length,
    );
    if (had !== has) refuse(409, `${teamName(team)} would play ${has} matches instead of ${had}.`);
  }
  // takenAlong is handed the draw and its hours but not the new rows, so these are put into the
  // store before it is called.
  changed.forEach(fixtures.put);
  // The Set has each category once, however many of its matches were moved.
  const behind = [...new Set(changed.map(({ category_id }) => category_id))].flatMap(id => {
    const draw = draws.get(id)!;
    return (
      takenAlong(draw, untilItsEnd(tournament, draw.hours)) ??
      refuse(
        409,
        'There is no time left for the knockout matches behind this. Please choose an earlier slot.',
      )
    );
  });
  behind.forEach(fixtures.put);
  tellMoved(tournament, before, [...changed, ...behind]);
}
