import type { ApiResult } from '../../../services/apiResult';
import { getCategory, getTournamentDetail, updateTournament } from '../../../services/tournaments';
import { idOf } from './categories/categoryValues';
import type { TournamentFormValues } from './formValues';
import { editOf } from './requests';

// The tournament is read first: what another phone has changed meanwhile must not be sent back as it was.
export async function saveEdits(
  id: string,
  entries: Partial<TournamentFormValues>,
  addedIds: string[],
): Promise<ApiResult<unknown>> {
  const [detail, unused] = await Promise.all([
    getTournamentDetail(id),
    addedIds.length > 0 ? getCategory() : undefined,
  ]);
  if (!detail.ok) return detail;
  if (unused?.ok === false) return unused;

  const { tournament } = detail.data;
  const edit = editOf(tournament, entries);
  const joining = unused?.data.filter(category => addedIds.includes(idOf(category))) ?? [];
  if (joining.length > 0) {
    edit.tournament_category_ids = [...(tournament.category_details ?? []), ...joining].map(idOf);
  }
  return Object.keys(edit).length > 0 ? updateTournament(id, edit) : detail;
}
