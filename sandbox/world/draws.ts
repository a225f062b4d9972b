// Tournaments with teams in them: "Lakeview" waits for its draws, "Harvest" is under way. Both are dated
// behind the events that can still be entered, so that these lead the list.
import { daysLater, indiaDay, indiaInstant } from '../clock.ts';
import { courtsOf, keptCourts } from '../draws/courts.ts';
import { fixtures, fixtureWith } from '../draws/records.ts';
import { saveCroatiaPoints, saveCroatiaScore } from '../draws/scores.ts';
import { tournamentWith } from '../tournaments.ts';
import { personId } from './people.ts';
import { drawAndPublish, enterTeams, matchId, playMatches, setsOf } from './play.ts';
import { categoryId, school, seedTournament, tournamentId, type SeededTournament } from './tournaments.ts';

interface Field {
  teams: number;
  /**
   * Runs once the teams are entered. Without it the category is left undrawn.
   */
  sinceThen?: (categoryId: string) => void;
}

interface Seeded extends Omit<SeededTournament, 'categories' | 'prizes'> {
  Single?: Field;
  Doubles?: Field;
  hours?: [from: string, until: string]; // of its only day
}

// The first two teams are seeded, so the first player has no bye among seven. The organiser doesn't play, and the
// second player comes last: she referees.
const players = [5, 4, 1, 15, 6, 7, 8, 9, 10, 11, 12, 13, 14, 2].map(personId);
/**
 * A pair is a player and the one seven places on: 5 with 9, 4 with 10, and at the end 8 with 2.
 * That makes seven pairs and fourteen single players at most; a larger `teams` would quietly get
 * no more than these.
 */
const entrants = {
  Single: players.map(player => [player]),
  Doubles: players.slice(0, 7).map((player, at) => [player, players[at + 7]!]),
};

/**
 * Takes the number now and the category later, so that a row in `seeds` can hold the finished
 * step. Drawing comes first, because it makes the matches that are then played.
 */
const played = (matches: number) => (category: string) => {
  drawAndPublish(category);
  playMatches(category, matches);
};

/**
 * Four teams in a round robin have 4 × 3 / 2 = 6 matches. Five are played, and the sixth is left
 * for person 2, who isn't among those four.
 */
function withReferee(category: string) {
  played(5)(category);
  fixtures.change(matchId(category, 6), { referee_id: personId(2) });
}

/**
 * Scores and points are saved in separate calls, the score first. `match` looks the fixture up on
 * each call, so the points start from what the score has left. The second match is a walkover,
 * with 6-0 6-0 and a third set of 0-0.
 */
function croatia(category: string) {
  drawAndPublish(category, { league_formate: 'croatia', frequency_date: ['Wednesday', 'Saturday'] });
  const match = (number: number) => fixtureWith(matchId(category, number));
  saveCroatiaScore(match(1), setsOf('6-4 3-6 7-5'), { match_complete: true });
  saveCroatiaPoints(match(1), { team1: 3, team2: 1 });
  saveCroatiaScore(match(2), setsOf('6-0 6-0 0-0'), { match_complete: true, walkover_status: 'uninformed' });
  saveCroatiaPoints(match(2), { team1: 3, team2: 0 });
}

const eight = { teams: 8 };

/**
 * `inDays` also sets the order of the dates; all those with play in them share day 20.
 */
const seeds: Seeded[] = [
  { tournament_name: 'Lakeview Knockout', inDays: 26, Single: eight, Doubles: { teams: 7 } },
  { tournament_name: 'Lakeview Round Robin', inDays: 28, tournament_formate: 'round robin', Single: eight },
  { tournament_name: 'Lakeview NRT', inDays: 30, tournament_formate: 'NRT', Single: eight },
  {
    tournament_name: 'Lakeview Groups',
    inDays: 32,
    tournament_formate: 'group+ko',
    Single: { teams: 10 },
    Doubles: { teams: 7 },
  },
  { tournament_name: 'Lunch Hour Knockout', inDays: 34, hours: ['12:00', '13:00'], Single: eight },
  { tournament_name: 'Lakeview League', inDays: 35, days: 56, tournament_formate: 'league', Single: eight },
  { tournament_name: 'Harvest Knockout', inDays: 20, Doubles: { teams: 7, sinceThen: played(2) } },
  {
    tournament_name: 'Harvest Round Robin',
    inDays: 20,
    tournament_formate: 'round robin',
    Single: { teams: 4, sinceThen: withReferee },
  },
  {
    tournament_name: 'Harvest Groups',
    inDays: 20,
    tournament_formate: 'group+ko',
    tournament_referee_ids: [personId(3)],
    Single: { teams: 6, sinceThen: played(5) },
    Doubles: { teams: 6, sinceThen: played(6) },
  },
  {
    tournament_name: 'Harvest League',
    inDays: 20,
    days: 28,
    tournament_formate: 'league',
    Doubles: { teams: 4, sinceThen: croatia },
  },
  {
    tournament_name: 'Harvest NRT',
    inDays: 20,
    tournament_formate: 'NRT',
    Single: { teams: 8, sinceThen: played(4) },
  },
];

export function seedDraws(now: Date) {
  for (const { Single, Doubles, hours, ...own } of seeds) {
    const id = tournamentId(own.tournament_name);
    // Keeps the kinds that the row has, Single before Doubles, each with its field's own settings.
    const kinds = (['Single', 'Doubles'] as const).flatMap(kind => {
      const field = { Single, Doubles }[kind];
      return field ? { kind, ...field } : [];
    });
    // Without `hours` both stay undefined and are not spread below. With them, both fall on the
    // day `inDays`, so `hours` fits a tournament of one day only.
    const [start_date, end_date] = (hours ?? []).map(time =>
      indiaInstant(indiaDay(daysLater(now, own.inDays)), time).toISOString(),
    );
    seedTournament(
      {
        prizes: [5000],
        slot_time_in_min: 60,
        popup_venue_details: { ...school, venue_court_count: 4 },
        categories: kinds.map(({ kind }) => ({ category_name: ['Open', kind], fee: 0 })),
        ...(hours && { start_date, end_date }),
        ...own,
      },
      now,
    );
    // The tournament has to be stored before its courts can be worked out from it.
    const tournament = tournamentWith(id);
    if (kinds.some(({ sinceThen }) => sinceThen)) {
      // Renames the second court and keeps its other fields. This needs a venue of at least two
      // courts; there are four here.
      keptCourts.put({
        ...courtsOf(tournament)[1]!,
        name: 'Sri Chamarajendra Wodeyar Memorial Championship Centre Court',
      });
    }
    for (const { kind, teams, sinceThen } of kinds) {
      // The name must be the two parts of `category_name` above with a space between them, or the
      // id leads to another category.
      const category = categoryId(own.tournament_name, `Open ${kind}`);
      enterTeams(category, entrants[kind].slice(0, teams), 2);
      sinceThen?.(category);
    }
  }
}
