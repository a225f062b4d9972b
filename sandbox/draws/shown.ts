// Matches as the services answer them.
import type {
  CroatiaMatchCard,
  FixtureRow,
  FixtureTeam,
  MatchTeam,
  TournamentMatch,
} from '../../src/services/tournamentMatches.ts';
import { indiaDay, indiaInstant, minutes } from '../clock.ts';
import { personOf } from '../people.ts';
import { categories, fullNameOf, named, teams, tournamentWith } from '../tournaments.ts';
import { blank } from '../world/blank.ts';
import { keptCourts } from './courts.ts';
import { spanOf } from './hours.ts';
import { fixtures, groups, type Fixture, type Side } from './records.ts';

/**
 * Asks has and not get, so that an id for which nothing was found is remembered too and not looked
 * up again. What is remembered doesn't follow later changes in the store.
 */
function remembered<Value>(lookUp: (id: string) => Value) {
  const known = new Map<string, Value>();
  return (id: string) => {
    if (!known.has(id)) known.set(id, lookUp(id));
    return known.get(id) as Value;
  };
}

const undecided = 'TBD';

// A knockout's match comes with three empty sets, any other with none.
const emptySets = Array.from({ length: 3 }, () => ({ score1: '-', score2: '-' }));

/**
 * The position is the number of rounds still to come: 0 for the final, 1 for the semi finals, 2
 * for the quarter finals.
 */
const lastRounds = ['Final', 'Semi Final', 'Quarter Final'];

// For one answer, however many matches it has: each name is looked up once.
export function shownIn(tournamentId: string) {
  const tournament = tournamentWith(tournamentId);
  // Takes the first of the tournament's referees, or undefined if it has none.
  const [chiefReferee] = (tournament.tournament_referee_ids ?? []).map(named);
  const categoryOf = remembered(categories.get);
  const courtName = remembered(id => keptCourts.get(id)?.name ?? '');
  const groupName = remembered(id => groups.get(id)?.group_name);
  const playersOf = remembered(id => (teams.get(id)?.players_ids ?? []).map(named));
  // Reads the round of the newest knockout match instead of searching for the highest, so it
  // relies on the final being stored last.
  const finalRound = remembered(
    category_id =>
      fixtures.list({ category_id, stage: 'knockout' }, { newestFirst: true, limit: 1 })[0]?.round,
  );

  // An unknown team has name1 alone, and that is how teamName comes to a plain 'TBD'. A team with
  // one player gets blank for the second.
  function team(id?: string): MatchTeam {
    if (!id) return { name1: undecided };
    const [first, second] = playersOf(id);
    return {
      name1: first?.fullName ?? '',
      image1: first?.profile_url ?? blank,
      name2: second?.fullName ?? blank,
      image2: second?.profile_url ?? blank,
    };
  }

  function roundName({ stage, category_id, round }: Fixture) {
    // With a final in round 4, round 3 has 1 left and is the 'Semi Final', while round 1 has 3
    // left, beyond the list, and is called 'Round 1'. Other stages get -1, a position no array
    // has, and so end at their number as well.
    const left = stage === 'knockout' ? (finalRound(category_id) ?? 0) - round : -1;
    return lastRounds[left] ?? `Round ${round}`;
  }

  function match(kept: Fixture): TournamentMatch {
    const { _id, category_id, group_id, stage, round, match_number, start_time, match_score } = kept;
    const category = categoryOf(category_id);
    const { start, end } = spanOf(kept);
    // For a match without a group. One with a group shows the group's name instead, so 'Knockout'
    // also marks the later part of a tournament with groups.
    const type = stage === 'knockout' ? 'Knockout' : tournament.tournament_formate;
    return {
      _id,
      tournament_name: tournament.tournament_name,
      tournament_mode: tournament.tournament_mode,
      match_mode: tournament.tournament_mode,
      sport_name: tournament.sport_name,
      category_id,
      category_name: category ? fullNameOf(category) : '',
      category_above: category?.above || blank,
      category_under: category?.under || blank,
      category_league_formate: category?.league_formate ?? blank,
      match_type: group_id ? groupName(group_id) : type,
      match_number,
      round,
      round_name: roundName(kept),
      booking_date: start_time && indiaInstant(indiaDay(new Date(start)), '00:00').toISOString(),
      start_time,
      slot_duration: (end - start) / minutes,
      court_details: courtName(kept.court_id),
      team1: team(kept.team1),
      team2: team(kept.team2),
      match_score: stage === 'knockout' && !kept.isPlayed ? emptySets : match_score,
      match_status: kept.isPlayed ? 'Completed' : 'Scheduled',
      winner: kept.winner ?? blank,
      chief_referee: chiefReferee ?? blank,
      match_referee: kept.referee_id ? named(kept.referee_id) : blank,
    };
  }

  // An unknown team becomes an empty id, which finds no players and which team answers with 'TBD'.
  // So the row keeps its full shape while a knockout waits for its winners.
  function rowTeam(team_id = ''): FixtureTeam {
    const [first, second] = playersOf(team_id);
    const { name1, image1, name2, image2 } = team(team_id);
    return {
      team_id,
      players: {
        player1_id: first?._id ?? '',
        player1_name: name1,
        player1_image: image1,
        player2_id: second?._id ?? blank,
        player2_name: name2,
        player2_image: image2,
      },
    };
  }

  // Carries the ids of match, teams and court beside their names: these are what an arrangement
  // has to send back.
  const row = ({ _id, team1, team2, start_time, end_time, court_id }: Fixture): FixtureRow => ({
    match_id: _id,
    team1players: rowTeam(team1),
    team2players: rowTeam(team2),
    courtWithSlots: { start_time, end_time, court_id, court_name: courtName(court_id) },
  });

  // 'Rohan Mehta & Priya Nair'
  function teamName(id?: string) {
    const { name1, name2 } = team(id);
    return name2 ? `${name1} & ${name2}` : name1;
  }

  // All four share the same remembered names, so a caller with many matches should call shownIn
  // once and use its result for all of them.
  return { team, teamName, match, row };
}

/**
 * For a single match: each call starts with nothing remembered, so a list would look up the same
 * names again and again.
 */
export const matchShown = (match: Fixture) => shownIn(match.tournament_id).match(match);

export function croatiaCard(kept: Fixture): CroatiaMatchCard {
  const { _id, category_id, category_name, sport_name, match_score } = matchShown(kept);
  // The defaults step in for undefined alone, so a match_complete of false stays false. A match
  // nobody has scored yet has no croatia part and gets blanks.
  const { match_complete = blank, walkover_status = blank, points } = kept.croatia ?? {};
  // Works per side, and a side whose team is unknown or not found gives an empty list.
  const players = (side: Side) =>
    (teams.get(kept[side] ?? '')?.players_ids ?? [])
      .map(personOf)
      .map(({ firstname, profile_url }) => ({ firstname, profile_uri: profile_url ?? blank }));
  // Both teams' points are shown or neither, and since the object is tested and not the number, 0
  // points are shown as 0.
  return {
    _id,
    category_id,
    category_name,
    sport_name,
    round: kept.round,
    match_score,
    match_complete,
    walkover: Boolean(walkover_status),
    walkover_status,
    team1_players_details: players('team1'),
    team2_players_details: players('team2'),
    team1_match_stats: points ? { points: points.team1 } : blank,
    team2_match_stats: points ? { points: points.team2 } : blank,
  };
}
