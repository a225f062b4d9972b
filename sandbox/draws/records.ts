// What is kept of a drawn category: how it was planned, its groups and its matches.
import type { TournamentFormat } from '../../src/services/events.ts';
import type { SetScore } from '../../src/services/matches.ts';
import type { LeagueSchedule } from '../../src/services/tournamentMatches.ts';
import { refuse } from '../operation.ts';
import { collection } from '../store.ts';

// When matches can be played.
export interface Hours {
  from: string; // an instant
  until: string;
  opens: string; // 'HH:mm' in India, on each day between them
  closes: string;
  slot: number; // minutes
  days?: Pick<LeagueSchedule, 'frequency' | 'frequency_date'>; // of a league
}

// A category has one, under its own id, from the moment it is drawn.
export interface Draw {
  _id: string;
  tournament_id: string;
  format: TournamentFormat;
  hours: Hours;
  teams: string[]; // all who take part, the seeds first
  pointsPerMatch: number;
  isCroatia: boolean;
  qualifiers?: number; // of each group
  knockout?: Knockout; // after groups only once its teams are known
}

export interface Knockout {
  rounds: number;
  byes: { place: number; team: string }[]; // the places of the first round that have no match
  champion?: string;
}

export interface KeptGroup {
  _id: string;
  category_id: string;
  group_name: string;
  teams: string[];
}

export const sides = ['team1', 'team2'] as const;
export type Side = (typeof sides)[number];

// A match of a tournament. Each has its time and court from the start, also while its teams are unknown.
export interface Fixture {
  _id: string;
  tournament_id: string;
  category_id: string;
  stage: 'league' | 'group' | 'knockout'; // a round robin is a league here
  group_id?: string;
  round: number; // from 1, anew for the knockout after groups
  place: number; // in its round, from 0: the winners of 0 and 1 meet at 0
  match_number: number; // in its category, from 1
  team1?: string;
  team2?: string;
  start_time: string; // empty while it has none
  end_time: string;
  court_id: string;
  referee_id?: string;
  match_score: SetScore[];
  isPlayed: boolean; // it counts: locked or, in a croatia league, complete or a walkover
  winner?: Side; // of a played one that is no draw
  croatia?: {
    match_complete?: boolean;
    walkover_status?: 'informed' | 'uninformed'; // only of a walkover
    points?: Record<Side, number>;
  };
}

export const draws = collection<Draw>('draws', 'tournament_id');
export const groups = collection<KeptGroup>('drawGroups', 'category_id');
export const fixtures = collection<Fixture>('fixtures', 'tournament_id', 'category_id', 'group_id');

export const isDrawn = (categoryId: string) => draws.get(categoryId) !== undefined;

export const closedByDraw = 'This category has been drawn: no team can enter or leave it.';

export function refuseIfDrawn(categoryId: string) {
  if (isDrawn(categoryId)) refuse(409, closedByDraw);
}

export const fixtureWith = (id: string) => fixtures.get(id) ?? refuse(404, 'There is no such match.');

export const teamsOf = (fixture: Pick<Fixture, Side>) => sides.flatMap(side => fixture[side] ?? []);

export const hasBothTeams = (fixture: Fixture) => teamsOf(fixture).length === 2;

export const winnerOf = (fixture: Fixture) => fixture.winner && fixture[fixture.winner];
