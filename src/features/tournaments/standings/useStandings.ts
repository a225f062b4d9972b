import { getPoints, getPointsCroatia, updateStandingsData } from '../../../services/tournamentMatches';
import { keyOf } from '../../../shell/keys';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { useAsPublished, type OfCategory } from '../draw/useDraw';
import { useEditSession } from '../useEditSession';
import { corrected, faultIn } from './corrections';
import type { OnType } from './TableRow';
import { withCell, type TypedCells } from './typedCells';

// The table of a category or of one of its groups, and the organiser's corrections to it.
export function useStandings(of: OfCategory, groupId?: string) {
  const { tournament, category } = of;
  const load = category.league_formate === 'croatia' && !groupId ? getPointsCroatia : getPoints;
  const which: Parameters<typeof load> = [category.category_id, tournament._id, groupId];
  const table = useAsPublished(load, of, groupId);

  const session = useEditSession({
    send: (typed: TypedCells) =>
      saveWhole(load, which, { edit: rows => corrected(rows, typed), write: updateStandingsData }),
    changes: [keyOf(load, ...which)],
    addsUp: true,
    done: message => successToast(message || 'Standings updated'),
  });

  // Apart from the session, which is another with each key: only the row that is typed in is drawn again.
  const { change } = session;
  const type: OnType = (...cell) => change(typed => withCell(typed, ...cell));

  function save() {
    const fault = faultIn(table.data ?? [], session.edits ?? {});
    if (fault) errorToast(fault);
    else void session.save();
  }

  return { table, session, edit: () => session.begin({}), type, save };
}
