/*
 * Builds the table column that shows a team. One mapping from the flat leaderboard row feeds both
 * the badge in the cell and the plain name, so the two speak of the same players.
 */
import type { LeaderboardRow } from '../../../services/tournamentMatches';
import { TeamBadge, teamName } from '../TeamBadge';
import type { Column } from './TableRow';

type TeamRow = Pick<LeaderboardRow, 'team1Name' | 'team2Name' | 'imageTeam1' | 'imageTeam2'>;

const teamOf = (row: TeamRow) => ({
  name1: row.team1Name,
  name2: row.team2Name,
  image1: row.imageTeam1,
  image2: row.imageTeam2,
});

export const nameOfTeam = (row: TeamRow) => teamName(teamOf(row));

export const teamColumn = (look: 'row' | 'board', width: number): Column<TeamRow> => ({
  key: 'team',
  title: 'Teams',
  width,
  isAtLeft: true,
  draw: row => <TeamBadge team={teamOf(row)} look={look} />,
});
