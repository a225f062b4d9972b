/*
 * Shows the points for winning each round and lets an organiser rename, revalue or remove rounds.
 * The rows are the loaded rounds less those removed in the session, and typed texts are laid over
 * them by ScoreTable until a save. Removal goes through the editor and not the session, because
 * the leaderboard's column has to go as well.
 */
import type { WinnerPointsRound } from '../../../../services/tournaments';
import { Section } from '../../../../ui/Section';
import { EditButton } from '../../SquareButton';
import { ScoreTable } from '../ScoreTable';
import { roundName } from '../plannedPoints';
import type { Column } from '../TableRow';
import { figureText, withCell } from '../typedCells';
import { RemoveButton } from './RemoveButton';
import { keptRounds, noRoundEdits, roundId } from './roundEdits';
import type { PointsEditor } from './usePointsEditor';

interface Props {
  rounds: WinnerPointsRound[];
  editor: PointsEditor;
  mayEdit: boolean;
}

// What a winner of each round earns.
export function RoundsSection({ rounds, editor, mayEdit }: Props) {
  const { tableSession: session, isSaving, isRemovable, removeRound } = editor;
  // Outside of editing there are no edits, and all rounds are shown.
  const rows = keptRounds(rounds, session.edits?.removed ?? []);
  const columns: Column<WinnerPointsRound>[] = [
    {
      key: 'round',
      title: 'Round',
      width: 100,
      // While editing, this text is the field's content, so it has to be the stored name and not
      // the one made for display.
      text: entry => (session.isEditing ? String(entry.round ?? '') : roundName(entry)),
      field: { maxLength: 3 },
    },
    {
      key: 'points',
      title: 'Points',
      width: 100,
      isStrong: true,
      text: ({ points }) => figureText(points),
      field: { isNumber: true, maxLength: 4 },
    },
  ];
  const removal: Column<WinnerPointsRound> = {
    key: 'removal',
    title: '',
    width: 44,
    // The place is counted among the rows still there. With 3 rounds needed out of 5, the fourth
    // and fifth can go; once the fourth is gone, the fifth moves up to place 4 and can still go.
    // For the others this gives false, which leaves the cell blank.
    draw: entry =>
      isRemovable(rows.indexOf(entry) + 1) && (
        <RemoveButton of={`round ${roundName(entry)}`} onPress={() => removeRound(entry)} />
      ),
  };
  const toggle = (
    <EditButton
      of="points"
      session={session}
      onEdit={() => session.begin(noRoundEdits)}
      onSave={() => isSaving || session.save()}
    />
  );
  // The removal column depends on the loaded rounds and not on the rows left, so it does not
  // vanish, and shift the table, when the last removable round is taken out.
  return (
    <Section title="Points" action={mayEdit && toggle}>
      <ScoreTable
        name="Points"
        columns={session.isEditing && isRemovable(rounds.length) ? [...columns, removal] : columns}
        rows={rows}
        idOf={roundId}
        nameOf={roundName}
        typed={session.edits?.typed}
        onType={(...cell) => session.change(edits => ({ ...edits, typed: withCell(edits.typed, ...cell) }))}
      />
    </Section>
  );
}
