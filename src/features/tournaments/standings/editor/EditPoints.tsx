/*
 * Opens the points editor for one category of a tournament and shows its two tables, one below the
 * other. TournamentPage brings the tournament, PointsPage settles on the category and on where the
 * round table belongs, and Tables creates the one editor that both sections share. Sharing it
 * matters, because removing a round in the first table also removes its column in the second.
 */
import { useRoute } from '@react-navigation/native';

import { Loaded } from '../../../../shell/Loaded';
import { goBack } from '../../../../shell/navigate';
import { EmptyList } from '../../../../ui/EmptyList';
import { FieldsWait } from '../../../../ui/FieldFrame';
import { Screen } from '../../../../ui/Screen';
import { TournamentPage } from '../../TournamentPage';
import { useCategory } from '../../useCategory';
import type { OfTournament } from '../../useTournament';
import { TableOutline } from '../ScoreTable';
import { BoardSection } from './BoardSection';
import { RoundsSection } from './RoundsSection';
import { usePointsEditor, type PointsOf } from './usePointsEditor';

export interface EditPointsOf {
  id: string; // the tournament
  cat_id?: string; // the chosen one unless told, as after a reload
  type?: 'form' | 'leaderboard'; // who opened it; after a reload the draw tells
}

const title = 'Winners Point Table';
const nothing = <EmptyList message="No Data Found" />;

// What the rounds of an NRT category are worth, and what each team has earned in them.
export default function EditPoints({ id }: Partial<EditPointsOf>) {
  return <TournamentPage id={id} title={title} Page={PointsPage} />;
}

function PointsPage({ tournament, isOrganiser }: OfTournament) {
  // The params are read from the route, as TournamentPage is given just the id; either of these
  // two may be absent.
  const { cat_id, type } = useRoute().params as EditPointsOf;
  const { category } = useCategory(tournament);
  const categoryId = cat_id ?? category?.category_id;
  // The key gives each category a Tables of its own, so edits begun in one are not carried over to
  // another. If nobody told the type, a category that is not yet scheduled counts as the form's.
  return (
    <Screen title={title} onBack={goBack}>
      {categoryId ? (
        <Tables
          key={categoryId}
          tournamentId={tournament._id}
          categoryId={categoryId}
          isForForm={type ? type === 'form' : !category?.scheduled}
          mayEdit={isOrganiser}
        />
      ) : (
        nothing
      )}
    </Screen>
  );
}

function Tables({ mayEdit, ...of }: PointsOf & { mayEdit: boolean }) {
  const editor = usePointsEditor(of);
  const { table, board } = editor;
  // Both have to have answered with an empty list. While one is loading or has failed without
  // data, its length is undefined, and the sections below show that state instead.
  if (table.data?.length === 0 && board.data?.length === 0) return nothing;
  // FieldsWait tells everything inside that a save is running; RemoveButton, for one, is disabled
  // by it. The leaderboard is held back until the first table has stopped loading.
  return (
    <FieldsWait value={editor.isSaving}>
      <Loaded of={table} name="The points" outline={<TableOutline />}>
        {rounds => <RoundsSection rounds={rounds} editor={editor} mayEdit={mayEdit} />}
      </Loaded>
      {!table.isLoading && (
        <Loaded of={board} name="The leaderboard" outline={<TableOutline />}>
          {rows => <BoardSection rows={rows} editor={editor} mayEdit={mayEdit} />}
        </Loaded>
      )}
    </FieldsWait>
  );
}
