/*
 * Puts the leaderboard under a heading and connects its editing to the editor's board session.
 * Typing, adding and removing each pass the session a function that makes new edits from the
 * current ones. RoundsBoard then draws from those edits, so a change is seen at once, while the
 * rows themselves stay as loaded until a save.
 */
import type { LeaderboardRow } from '../../../../services/tournamentMatches';
import { confirm } from '../../../../shell/ask';
import { useLayer } from '../../../../ui/layers/useLayer';
import { Section } from '../../../../ui/Section';
import { EditButton, SquareButton } from '../../SquareButton';
import { boardEditsOf, withColumn, withoutColumn, type RoundColumn } from '../boardEdits';
import { RoundsBoard } from '../RoundsBoard';
import { withCell } from '../typedCells';
import { AddColumnBottomSheet } from './AddColumnBottomSheet';
import { RemoveButton } from './RemoveButton';
import type { PointsEditor } from './usePointsEditor';

interface Props {
  rows: LeaderboardRow[];
  editor: PointsEditor;
  mayEdit: boolean;
}

// What each team has earned in each round, with columns of the organiser's own.
export function BoardSection({ rows, editor, mayEdit }: Props) {
  const { boardSession: session, isSaving, isRemovable } = editor;
  const { isEditing, change } = session;
  const sheet = useLayer();
  // Worked out on each render from the rows shown. Outside of editing it is the layout, and once
  // editing begins it is where the edits start.
  const unedited = boardEditsOf(rows);

  // The edits may change while the question is open, so the removal is applied to those of the
  // moment of the answer and not to those of the press.
  async function remove({ key }: RoundColumn) {
    const isSure = await confirm({
      title: 'Remove Column',
      description: 'Are you sure, you want to Remove?',
      yes: 'Remove',
      look: 'danger',
    });
    if (isSure) change(edits => withoutColumn(edits, key));
  }

  // While a save is running, presses on add and save do nothing: what is being sent must not
  // change under way, nor go out twice.
  const buttons = (
    <>
      {isEditing && <SquareButton icon="plus" label="Add column" onPress={() => isSaving || sheet.open()} />}
      <EditButton
        of="leaderboard"
        session={session}
        onEdit={() => session.begin(unedited)}
        onSave={() => isSaving || session.save()}
      />
    </>
  );
  // During editing the layout is that of the session, whose columns keep the keys that they began
  // with even if newer rows arrive. Typed cells hang on those keys. The arguments of onType go
  // straight into withCell, so their order has to agree.
  return (
    <Section title="Leaderboard" action={mayEdit && buttons}>
      <RoundsBoard
        rows={rows}
        layout={session.edits ?? unedited}
        actionOf={(column, place) =>
          isEditing &&
          isRemovable(place) && <RemoveButton of={`column ${column.round}`} onPress={() => remove(column)} />
        }
        typed={session.edits?.typed}
        onType={(...cell) => change(edits => ({ ...edits, typed: withCell(edits.typed, ...cell) }))}
      />
      <AddColumnBottomSheet
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        onAdd={column => change(edits => withColumn(edits, column))}
      />
    </Section>
  );
}
