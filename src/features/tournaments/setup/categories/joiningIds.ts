import { answered, type ApiResult } from '../../../../services/apiResult';
import { getCategory, type Category } from '../../../../services/tournaments';
import { idOf } from './categoryValues';

// The categories that were made for a stored tournament, and are neither its own yet nor gone.
export async function joiningIds(
  { category_details }: { category_details: Category[] },
  addedIds: string[],
): Promise<ApiResult<string[]>> {
  if (addedIds.length === 0) return answered([]);
  const unused = await getCategory();
  if (!unused.ok) return unused;
  const [own, free] = [category_details, unused.data].map(list => list.map(idOf));
  return answered(addedIds.filter(id => free!.includes(id) && !own!.includes(id)));
}
