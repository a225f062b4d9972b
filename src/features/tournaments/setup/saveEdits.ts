import { answered, type ApiResult } from '../../../services/apiResult';
import { getCategory, getTournamentDetail, updateTournament } from '../../../services/tournaments';
import { saveWhole } from '../../../shell/saveWhole';
import { idOf } from './categories/categoryValues';
import type { TournamentFormValues } from './formValues';
import { editOf } from './requests';

// Venue, contact, prizes and the list of categories go whole.
export const saveEdits = (id: string, entries: Partial<TournamentFormValues>, addedIds: string[]) =>
  saveWhole(getTournamentDetail, [id], {
    async write({ tournament }): Promise<ApiResult<unknown>> {
      const edit = editOf(tournament, entries);
      const unused = addedIds.length > 0 ? await getCategory() : answered([]);
      if (!unused.ok) return unused;
      const joining = unused.data.filter(category => addedIds.includes(idOf(category)));
      if (joining.length > 0) {
        edit.tournament_category_ids = [...(tournament.category_details ?? []), ...joining].map(idOf);
      }
      return Object.keys(edit).length > 0 ? updateTournament(id, edit) : answered();
    },
  });
