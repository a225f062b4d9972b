import { answered, type ApiResult } from '../../../../services/apiResult';
import { deleteCategory, getCategory, getTournamentDetail } from '../../../../services/tournaments';
import { askAgain, keyOf } from '../../../../shell/keys';
import { joiningIds } from './joiningIds';

// Categories that were made for an edit that is given up: the organiser's next tournament would get them. One that the
// tournament has by now, as after a lost answer, stays, and so does one that isn't listed: another tournament may have it.
export async function deleteUnused(tournamentId: string, addedIds: string[]): Promise<ApiResult<void>> {
  if (addedIds.length === 0) return answered();
  const stored = await getTournamentDetail(tournamentId);
  const unused = stored.ok ? await joiningIds(stored.data.tournament, addedIds) : stored;
  if (!unused.ok) return unused;
  const deleted = await Promise.all(unused.data.map(id => deleteCategory(id)));
  void askAgain(keyOf(getCategory));
  return deleted.find(answer => !answer.ok) ?? answered();
}
