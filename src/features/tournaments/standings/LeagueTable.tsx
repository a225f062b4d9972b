import { StyleSheet, View } from 'react-native';

import { standingsFile, type StandingsRow } from '../../../services/tournamentMatches';
import { FieldsWait } from '../../../ui/FieldFrame';
import { edge, space } from '../../../ui/theme';
import { Beside } from '../ByCategory';
import { maySeeDraw, type OfCategory } from '../draw/useDraw';
import { FileButtons } from '../FileButtons';
import { EditButton } from '../SquareButton';
import { figures } from './corrections';
import { groupsNotPublished, LoadedTable } from './LoadedTable';
import { ProgressMark } from './ProgressMark';
import { ScoreTable } from './ScoreTable';
import type { Column } from './TableRow';
import { nameOfTeam, teamColumn } from './teamColumn';
import { figureText } from './typedCells';
import { useStandings } from './useStandings';

const columns: Column<StandingsRow>[] = [
  { key: 'rank', title: 'Ranks', width: 48, isStrong: true, text: ({ rank }) => String(rank ?? '') },
  teamColumn('row', 130),
  ...figures.map(([key, title]) => ({
    key,
    title,
    width: 58,
    isStrong: key === 'points',
    text: (row: StandingsRow) => figureText(row[key]),
    field: { isNumber: true, accepts: key === 'setsPlayed' ? /^-?\d*\.?\d*$/ : undefined },
  })),
];

const idOf = ({ id }: StandingsRow) => id;

// The standings of a category or of one of its groups. The organiser may overwrite any figure.
export function LeagueTable({ groupId, ...of }: OfCategory & { groupId?: string }) {
  const { tournament, category, isOrganiser } = of;
  const { table, session, edit, type, save } = useStandings(of, groupId);
  const loadFile = () => standingsFile(category.category_id, tournament._id, groupId);
  const rows = table.data ?? [];
  const hasRows = rows.length > 0;
  const hasTools = isOrganiser && hasRows;

  return (
    <FieldsWait value={session.isSaving}>
      {hasTools && (
        <Beside>
          <EditButton of="standings" session={session} onEdit={edit} onSave={save} />
        </Beside>
      )}
      <View style={styles.bar}>
        {hasRows && <ProgressMark isFinal={!rows.some(row => row.in_progress_rank === true)} />}
        {hasTools && <FileButtons load={loadFile} prefix="Standing_outcome_" />}
      </View>
      <LoadedTable
        of={table}
        name="The standings"
        notice={!maySeeDraw(of) && (groupId ? groupsNotPublished : 'Standings Not Published Yet')}
      >
        {rows => (
          <ScoreTable
            name="Standings"
            columns={columns}
            rows={rows}
            idOf={idOf}
            nameOf={nameOfTeam}
            typed={session.edits}
            onType={type}
          />
        )}
      </LoadedTable>
    </FieldsWait>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 28,
    marginTop: space.m,
    paddingHorizontal: edge,
  },
});
