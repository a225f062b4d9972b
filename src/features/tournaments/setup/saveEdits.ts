import { answered, type ApiResult } from '../../../services/apiResult';
import { getTournamentDetail, updateTournament } from '../../../services/tournaments';
import { saveWhole } from '../../../shell/saveWhole';
import { idOf } from './categories/categoryValues';
import { joiningIds } from './categories/joiningIds';
import type { TournamentFormValues } from './formValues';
import { editOf } from './requests';

// Venue, contact, prizes and the list of categories go whole.
export const saveEdits = (id: string, entries: Partial<TournamentFormValues>, addedIds: string[]) =>
  saveWhole(getTournamentDetail, [id], {
    async write({ tournament }): Promise<ApiResult<unknown>> {
      const edit = editOf(tournament, entries);
      const joining = await joiningIds(tournament, addedIds);
      if (!joining.ok) return joining;
      if (joining.data.length > 0) {
        edit.tournament_category_ids = [...tournament.category_details.map(idOf), ...joining.data];
      }
      return Object.keys(edit).length > 0 ? updateTournament(id, edit) : answered();
    },
  });
