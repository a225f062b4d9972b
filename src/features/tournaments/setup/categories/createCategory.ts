import { OUTCOME_UNKNOWN, type ApiResult } from '../../../../services/apiResult';
import {
  getCategory,
  postCategory,
  type Category,
  type CategoryRequest,
} from '../../../../services/tournaments';
import { changesTo } from '../../../../shell/form';
import { lookUp } from '../../../../shell/lookUp';
import { categoryValuesOf } from './categoryValues';

// One that stands there as it is typed was made by a press whose answer was lost, perhaps before a restart.
export async function createCategory(request: CategoryRequest): Promise<ApiResult<Category>> {
  const typed = categoryValuesOf(request);
  let made: Category | undefined;
  function isMade(list: Category[]) {
    made = list.find(one => Object.keys(changesTo(typed, categoryValuesOf(one))).length === 0);
    return made !== undefined;
  }

  const before = await getCategory();
  if (!before.ok) return before;
  if (isMade(before.data) && made) return { ...before, data: made };

  const { above, under } = request;
  const answer = await postCategory({ ...request, above: above || undefined, under: under || undefined });
  if (!answer.ok && answer.code === OUTCOME_UNKNOWN) await lookUp(getCategory, isMade);
  return made ? { ...before, data: made } : answer;
}
