import type { Team } from '../../../services/tournaments';
import type { ScheduleValues } from './scheduleValues';

interface GroupNumbers {
  groups: string;
  teamsPerGroup: string; // '' where the teams can't be split like this
  qualifying: string;
  tooSmall?: string; // the words for groups of fewer than two
}

// Those that aren't qualified are left out of the groups.
export const countQualified = (teams: Team[]) => teams.filter(({ seeding }) => seeding !== 0).length;

// What the three fields show for so many teams. An odd team is left out of the division: the service finds it a group.
export function groupNumbers(
  teams: number,
  typed: Pick<ScheduleValues, 'groups' | 'qualifying'>,
): GroupNumbers {
  const pairs = Math.floor(teams / 2);
  const { groups = String(pairs), qualifying = pairs ? '1' : '' } = typed;
  if (teams <= 2) return { groups, teamsPerGroup: pairs ? '2' : '', qualifying };
  const size = (2 * pairs) / Number(groups);
  if (size >= 2)
    return { groups, teamsPerGroup: size < Infinity ? String(Math.round(size)) : '', qualifying };
  const tooSmall = `Min 2 team required per group ${teams % 2 ? 'current' : 'currently'} value is ${size.toFixed(2)}`;
  return { groups, teamsPerGroup: '', qualifying, tooSmall };
}
