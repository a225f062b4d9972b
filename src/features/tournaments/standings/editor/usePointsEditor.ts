/*
 * Loads the round table and the leaderboard of a category and gives each an edit session of its
 * own. The round table has two sources: the schedule form's plan, which is only handed back in
 * memory, or the category stored by the service. The sessions are tied in two places: a removed
 * round takes its leaderboard column along, and once a stored round table is saved, pending
 * leaderboard edits are saved after it.
 */
import { answered, type ApiResult } from '../../../../services/apiResult';
import { getLeaderBoard, updateLeaderBoardPoint } from '../../../../services/tournamentMatches';
import { getCategoryName, updatePointsTable, type WinnerPointsRound } from '../../../../services/tournaments';
import { keyOf } from '../../../../shell/keys';
import { useServiceQuery, type Loading } from '../../../../shell/load';
import { saveWhole } from '../../../../shell/saveWhole';
import { showToast } from '../../../../ui/toasts';
import { useTeams } from '../../teams';
import { useEditSession } from '../../useEditSession';
import { boardEditsOf, editedBoard, isEdited, named, withoutColumn, type BoardEdits } from '../boardEdits';
import { calculateRounds, planPoints, usePlannedPoints } from '../plannedPoints';
import { editedRounds, roundId, type RoundEdits } from './roundEdits';

export interface PointsOf {
  tournamentId: string;
  categoryId: string;
  isForForm: boolean; // the table is the schedule form's, and goes out with that
}

const say = (text2: string) => showToast({ type: 'success', text1: 'Quillo', text2, time: 4000 });

// The two tables of the points editor, each with its own editing.
export function usePointsEditor({ tournamentId, categoryId, isForForm }: PointsOf) {
  const teams = useTeams(tournamentId, categoryId);
  // It is 0 until the teams have come, which below means that no round can be removed.
  const teamCount = teams.data?.length ?? 0;
  const planned = usePlannedPoints(categoryId, teamCount);
  const category = useServiceQuery(getCategoryName, [categoryId], { when: !isForForm });
  // The plan borrows the loading state of the teams, since its rounds depend on their number, and
  // has no data before they do. A stored category without a points table counts as an empty one.
  const table: Loading<WinnerPointsRound[]> = isForForm
    ? { ...teams, data: teams.data && planned }
    : { ...category, data: category.data && (category.data.winners_points_data ?? []) };
  const board = useServiceQuery(getLeaderBoard, [categoryId, tournamentId]);
  // Both sessions name this key among their changes, as new round points alter the leaderboard
  // too.
  const boardKey = keyOf(getLeaderBoard, categoryId, tournamentId);

  const boardSession = useEditSession({
    send: (edits: BoardEdits) => saveBoard(categoryId, tournamentId, edits),
    changes: [boardKey],
    addsUp: true,
    done: () => say('Leaderboard updated'),
  });

  // Nothing is sent: the plan is replaced at once, and the answer is a success, so that the
  // session can treat it like any other save.
  async function handBack(edits: RoundEdits): Promise<ApiResult<void>> {
    planPoints(categoryId, teamCount, editedRounds(planned, edits));
    return answered();
  }

  // The leaderboard follows only once the service has worked it out anew: it would undo the new points.
  function tableSaved() {
    say('Updated');
    // A session that was opened but holds no changes is not sent. The save is not awaited here.
    if (boardSession.edits && isEdited(boardSession.edits)) void boardSession.save();
  }

  // The form's variant has no `done`, so handing back the plan neither shows a message nor sends
  // the leaderboard.
  const tableSession = useEditSession<RoundEdits>(
    isForForm
      ? { send: handBack, changes: [] }
      : {
          send: edits => saveTable(categoryId, edits),
          changes: [keyOf(getCategoryName, categoryId), boardKey],
          done: tableSaved,
        },
  );

  // Its column goes with it.
  function removeRound(entry: WinnerPointsRound) {
    // The round is only marked; it leaves the table when the session is saved.
    tableSession.change(edits => ({ ...edits, removed: [...edits.removed, roundId(entry)] }));
    const boardEdits = boardSession.edits ?? boardEditsOf(board.data ?? []);
    // Names may repeat, so the column is found by its turn among equals: the second round called B
    // belongs to the second column called B. `entry` must be the very object from the table's
    // data, because indexOf compares by identity.
    const column = named(boardEdits.began, entry.round)[named(table.data ?? [], entry.round).indexOf(entry)];
    // A round that has no column on the leaderboard goes alone.
    if (!column) return;
    // The session begins with the same edits in which the column was found, so that its key fits
    // them.
    if (!boardSession.isEditing) boardSession.begin(boardEdits);
    boardSession.change(edits => withoutColumn(edits, column.key));
  }

  // The rounds that the teams need stay, and all of them while the teams are unknown.
  const needed = calculateRounds(teamCount);
  // Places count from 1: with 3 rounds needed, place 3 stays and place 4 can go.
  const isRemovable = (place: number) => needed > 0 && place > needed;

  return {
    table,
    board,
    tableSession,
    boardSession,
    isSaving: tableSession.isSaving || boardSession.isSaving,
    removeRound,
    isRemovable,
  };
}

export type PointsEditor = ReturnType<typeof usePointsEditor>;

/**
 * The edits are worked into the category that saveWhole passes in, and only the points table of
 * the result is written.
 */
const saveTable = (categoryId: string, edits: RoundEdits) =>
  saveWhole(getCategoryName, [categoryId], {
    edit: category => ({
      ...category,
      winners_points_data: editedRounds(category.winners_points_data ?? [], edits),
    }),
    write: ({ winners_points_data = [] }) => updatePointsTable(categoryId, winners_points_data),
  });

/**
 * Edits are merged by editedBoard into the rows that saveWhole passes in, not those on the screen,
 * so points earned in the meantime are kept.
 */
const saveBoard = (categoryId: string, tournamentId: string, edits: BoardEdits) =>
  saveWhole(getLeaderBoard, [categoryId, tournamentId], {
    edit: rows => editedBoard(rows, edits),
    // Only the id and the points by round go out; rank and total are left out of what is sent.
    write: rows =>
      updateLeaderBoardPoint(rows.map(({ _id, round_wised_points }) => ({ _id, round_wised_points }))),
  });
