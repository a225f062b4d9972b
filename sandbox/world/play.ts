// Entering, drawing and playing, as the demo world's tournaments have done it.
import { indiaDay, indiaTime } from '../clock.ts';
import { courtsOf } from '../draws/courts.ts';
import { weekdays } from '../draws/hours.ts';
import { sendWinnersOn } from '../draws/knockout.ts';
import { draws, fixtures } from '../draws/records.ts';
import { categoryWith } from '../draws/rights.ts';
import { schedule, scheduleRequest } from '../draws/schedule.ts';
import { lockScore } from '../draws/scores.ts';
import { seededId } from '../store.ts';
import { categories, teams, tournamentWith } from '../tournaments.ts';

/**
 * Numbers start at 1. The words team and match in the seeds keep the first team and the first
 * match of a category from sharing an id.
 */
export const teamId = (categoryId: string, number: number) => seededId(`team ${number} of ${categoryId}`);

export const matchId = (categoryId: string, number: number) => seededId(`match ${number} of ${categoryId}`);

// Free of charge. The first `seeds` of them are seeded in their order.
export function enterTeams(category_id: string, entrants: string[][], seeds = 0) {
  // The category must be stored already: the tournament is read from it rather than passed in.
  const { tournament_id } = categoryWith({ _id: category_id });
  // With two seeds among four entrants the seedings are 1, 2, null and null. The first player of a
  // team becomes its user, so an empty team is not allowed. Numbering restarts at 1 with each
  // call, so a second call for the same category would use the same ids again.
  entrants.forEach((players_ids, at) =>
    teams.put({
      _id: teamId(category_id, at + 1),
      tournament_id,
      category_id,
      user_id: players_ids[0]!,
      players_ids,
      seeding: at < seeds ? at + 1 : null,
      state: 'entered',
      price: { fee: 0, discount: 0, payable: 0 },
    }),
  );
}

// What the schedule form of any format would send: all courts, the tournament's own days.
export function usualRequest(category_id: string) {
  const tournament = tournamentWith(categoryWith({ _id: category_id }).tournament_id);
  const [start, end] = [new Date(tournament.start_date), new Date(tournament.end_date)];
  // Fields for different formats stand side by side here. The points need the teams to be entered
  // first, as their count sets the number of rounds: 5 teams give log2 of about 2.3, rounded up to
  // 3 rounds worth 50, 100 and 150. With one team or none the list is empty.
  return {
    tournament_id: tournament._id,
    category_id,
    start_date: indiaDay(start),
    start_time: indiaTime(start),
    end_date: indiaDay(end),
    end_time: indiaTime(end),
    court_start_time: '08:00',
    court_end_time: '18:00',
    tournament_slots_duration: 60,
    court_ids: courtsOf(tournament).map(({ _id }) => _id),
    rr_points_per_match: 2,
    league_formate: 'round robin',
    team_vs_team_count: 1,
    frequency: 'Weekly',
    frequency_date: weekdays,
    league_start_time: '08:00',
    league_end_time: '18:00',
    groups_count: 2,
    advanced_teams_count: 2,
    confirmation: true,
    winners_points_data: Array.from(
      { length: Math.ceil(Math.log2(teams.count({ category_id }))) },
      (_, at) => ({
        _id: at + 1,
        round: at + 1,
        points: 50 * (at + 1),
      }),
    ),
  };
}

export function drawAndPublish(categoryId: string, terms: object = {}) {
  // The given terms come last and so override the usual ones. Parsing the result puts it through
  // the same schema as a request.
  const request = scheduleRequest.parse({ ...usualRequest(categoryId), ...terms });
  schedule(tournamentWith(request.tournament_id), request);
  // Published after the schedule is made, so a schedule that throws leaves the category as it was.
  categories.change(categoryId, { is_published: true });
}

// '6-4 3-6 7-5'
export const setsOf = (score: string) =>
  score.split(' ').map(set => ({ score1: set.split('-')[0]!, score2: set.split('-')[1]! }));

/**
 * Each has three sets, with 0-0 filling up a match decided in two. The first side wins the first,
 * third and fourth of these, the second side the other two, so both sides get winners.
 */
const scores = ['6-4 6-3 0-0', '4-6 7-5 3-6', '6-2 3-6 7-6', '6-1 6-4 0-0', '5-7 2-6 0-0'];

// The category's first matches, each with its round's report.
export function playMatches(category_id: string, count: number) {
  // The list is taken once, before any score is locked, so matches added along the way are not
  // played.
  const matches = fixtures.list({ category_id }, { limit: count });
  matches.forEach(({ _id, stage, round }, at) => {
    // Scores repeat after the fifth match: the sixth, at index 5, gets 5 % 5 = 0, the first score
    // again. The fixture is fetched anew by id instead of using the listed copy, which dates from
    // before the earlier scores.
    lockScore(fixtures.get(_id)!, setsOf(scores[at % scores.length]!));
    // Runs after the score is locked, because winners can be sent on only from a match that has
    // one. Other stages skip it.
    if (stage === 'knockout') sendWinnersOn(draws.get(category_id)!, round);
  });
}
