/*
 * Turns leaderboard rows into a table with a column for each round, for reading and for editing
 * alike. entriesOf lines up each team's entries with the layout's columns, and the key that it
 * gives an entry is the table's column key, under which typed text is kept too. The caller owns
 * the edits: the layout, the typed cells and onType come in as props, and nothing is stored here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LeaderboardRow } from '../../../services/tournamentMatches';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import { entriesOf, type BoardEdits, type RoundColumn } from './boardEdits';
import { ScoreTable, type ScoreTableProps } from './ScoreTable';
import type { Column } from './TableRow';
import { nameOfTeam, teamColumn } from './teamColumn';
import { figureText } from './typedCells';

interface Props extends Pick<ScoreTableProps<LeaderboardRow>, 'rows' | 'typed' | 'onType'> {
  /**
   * The typed texts are left out here because they reach ScoreTable by themselves, through the
   * prop `typed`.
   */
  layout: Omit<BoardEdits, 'typed'>;
  /**
   * `place` counts the columns from 1, in the order shown.
   */
  actionOf?: (column: RoundColumn, place: number) => ReactNode;
}

interface Line extends LeaderboardRow {
  entries: RoundColumn[];
}

/**
 * Typed cells are looked up by this id, so it has to be the one that editedBoard uses, the row's
 * _id.
 */
const idOf = ({ _id }: Line) => _id;

export const pointsText = ({ points }: LeaderboardRow) => `${figureText(points)} Pts`;

/**
 * About 8 a letter and never under 60: a name of 10 letters gets 88, one of 3 gets 60. A round
 * that is no string counts as 8 letters and gets 72.
 */
const widthOf = ({ round }: RoundColumn) =>
  Math.max(60, 8 * (typeof round === 'string' ? round.length : 8) + 8);

// Each team's points round by round. The head follows the first row.
export function RoundsBoard({ rows, layout, actionOf, ...others }: Props) {
  const { began, added, removed } = layout;
  const lines = rows.map(row => ({
    ...row,
    entries: entriesOf(row.round_wised_points ?? [], { began, added, removed }),
  }));
  // With no rows there is no head to follow, and the table has no round columns.
  const rounds = (lines[0]?.entries ?? []).map((column, at): Column<Line> => {
    const action = actionOf?.(column, at + 1);
    return {
      key: column.key,
      title: String(column.round ?? ''),
      width: widthOf(column) + (action ? space.xl : 0),
      // Found by key and not by position: a team's entries may stand in another order than the
      // first row's, and two columns may share a name.
      text: ({ entries }) => figureText(entries.find(({ key }) => key === column.key)?.points),
      field: { isNumber: true, maxLength: 4 },
      action,
    };
  });
  // The leading mark goes to the row that stands first, whatever its rank says, so the rows have
  // to come in order.
  const columns: Column<Line>[] = [
    { key: 'rank', title: 'Rank', width: 48, draw: row => <Rank of={row} leads={row === lines[0]} /> },
    teamColumn('board', 100),
    ...rounds,
    { key: 'total', title: 'Total Points', width: 72, isStrong: true, text: pointsText },
  ];
  return (
    <ScoreTable
      name="Leaderboard"
      columns={columns}
      rows={lines}
      idOf={idOf}
      nameOf={nameOfTeam}
      {...others}
    />
  );
}

const Rank = ({ of, leads }: { of: LeaderboardRow; leads: boolean }) => (
  <View style={[styles.rank, leads && styles.leading]}>
    <Text look="strong" style={styles.figure}>
      {of.rank}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  rank: {
    minWidth: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite,
  },
  leading: { backgroundColor: Colors.active },
  figure: { fontFamily: Fonts.semiBold },
});
