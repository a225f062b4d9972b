import type { MatchTeam } from '../../../services/tournamentMatches';
import { firstName } from '../scores/teams';

// Whoever of a team has a name, by its first word.
export const playersOf = (team?: MatchTeam) =>
  [
    { name: team?.name1, picture: team?.image1 },
    { name: team?.name2, picture: team?.image2 },
  ]
    .map(({ name, picture }) => ({ name: firstName(name), picture }))
    .filter(({ name }) => name);
