import { answered, type ApiResult } from '../../../../services/apiResult';
import { deleteCategory, getCategory } from '../../../../services/tournaments';
import { askAgain, keyOf } from '../../../../shell/keys';
import { idOf } from './categoryValues';

// Categories that were made for an edit that is given up: the organiser's next tournament would get them. One that the
// tournament has by now, as after a lost answer, stays.
export async function deleteUnused(ids: string[]): Promise<ApiResult<void>> {
  if (ids.length === 0) return answered();
  const unused = await getCategory();
  if (!unused.ok) return unused;
  const made = unused.data.map(idOf).filter(id => ids.includes(id));
  const deleted = await Promise.all(made.map(id => deleteCategory(id)));
  void askAgain(keyOf(getCategory));
  return deleted.find(answer => !answer.ok) ?? answered();
}
