// Who meets whom, and in which round.
import { seededId } from '../store.ts';
import type { KeptTeam } from '../tournaments.ts';
import type { Fixture, KeptGroup } from './records.ts';

export type Pairing = Pick<Fixture, 'stage' | 'group_id' | 'round' | 'place' | 'team1' | 'team2'>;

// The seeds in their order, then the others by lot. The lot is cast with the teams' ids, which nobody chooses: so the
// demo world's draws come out the same every time.
export function inDrawOrder(teams: Pick<KeptTeam, '_id' | 'seeding'>[]) {
  const unseeded = teams.length + 1;
  return teams
    .map(({ _id, seeding }) => ({
      _id,
      seed: seeding && seeding >= 1 && seeding <= teams.length ? seeding : unseeded,
      lot: seededId(`lot of ${_id}`),
    }))
    .sort((one, other) => one.seed - other.seed || one.lot.localeCompare(other.lot))
    .map(({ _id }) => _id);
}

// One team keeps its seat while the others move round the table. With an odd number, who faces the empty seat rests.
function everyPairOnce(teams: string[]) {
  const [fixed, ...moving] = teams.length % 2 ? [undefined, ...teams] : teams;
  return moving.map((_, turn) => {
    const seats = [fixed, ...moving.slice(turn), ...moving.slice(0, turn)];
    return seats
      .slice(0, seats.length / 2)
      .map((team1, at) => ({ team1, team2: seats.at(-1 - at) }))
      .filter(({ team1 }) => team1 !== undefined);
  });
}

type Round = Pick<Pairing, 'group_id' | 'team1' | 'team2'>[];

const numbered = (stage: Pairing['stage'], rounds: Round[]): Pairing[] =>
  rounds.flatMap((pairs, at) => pairs.map((pair, place) => ({ stage, round: at + 1, place, ...pair })));

// When they meet again they change sides.
export function leaguePairings(teams: string[], meetings: number) {
  const there = everyPairOnce(teams);
  const back = there.map(pairs => pairs.map(({ team1, team2 }) => ({ team1: team2, team2: team1 })));
  return numbered('league', Array.from({ length: meetings }, (_, at) => (at % 2 ? back : there)).flat());
}

// 'A' to 'Z', then 'AA'.
const letters = (at: number): string =>
  (at < 26 ? '' : letters(Math.floor(at / 26) - 1)) + String.fromCharCode(65 + (at % 26));

// Dealt like cards, so that the seeds stand apart and the sizes differ by one at most.
export const dealtGroups = (category_id: string, teams: string[], count: number): KeptGroup[] =>
  Array.from({ length: count }, (_, group) => ({
    _id: seededId(`Group ${letters(group)} of ${category_id}`),
    category_id,
    group_name: `Group ${letters(group)}`,
    teams: teams.filter((_, at) => at % count === group),
  }));

// The groups play their rounds side by side.
export function groupPairings(groups: KeptGroup[]) {
  const rounds: Round[] = [];
  for (const { _id: group_id, teams } of groups) {
    everyPairOnce(teams).forEach((pairs, at) =>
      (rounds[at] ??= []).push(...pairs.map(pair => ({ ...pair, group_id }))),
    );
  }
  return numbered('group', rounds);
}
