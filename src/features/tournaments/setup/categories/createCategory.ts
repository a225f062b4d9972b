import {
  answered,
  NETWORK_UNAVAILABLE,
  OUTCOME_UNKNOWN,
  type ApiResult,
} from '../../../../services/apiResult';
import {
  getCategory,
  postCategory,
  type Category,
  type CategoryRequest,
} from '../../../../services/tournaments';
import { changesTo } from '../../../../shell/form';
import { lookUp } from '../../../../shell/lookUp';
import { isRefusal } from '../isRefusal';
import { categoryValuesOf, idOf } from './categoryValues';

// A press without an answer, perhaps before a restart, may have made the category: then it is listed as it was typed, and
// wasn't listed before. So what was listed is noted.
export async function createCategory(
  request: CategoryRequest,
  listedBefore: string[] | null,
  note: (listed: string[] | null) => void,
): Promise<ApiResult<{ made: Category; listed: Category[] }>> {
  const list = await getCategory();
  if (!list.ok) return list;
  const others = listedBefore ?? list.data.map(idOf);
  const typed = categoryValuesOf(request);
  const madeAmong = (now: Category[]) =>
    now
      .filter(one => !others.includes(idOf(one)))
      .find(one => Object.keys(changesTo(typed, categoryValuesOf(one))).length === 0);

  let made = madeAmong(list.data);
  if (!made) {
    note(others); // before it leaves: the app may end while it waits
    const { above, under } = request;
    const answer = await postCategory({ ...request, above: above || undefined, under: under || undefined });
    if (answer.ok) made = answer.data;
    else {
      if (answer.code === OUTCOME_UNKNOWN) await lookUp(getCategory, now => Boolean((made = madeAmong(now))));
      if (!made) {
        if (isRefusal(answer) || answer.code === NETWORK_UNAVAILABLE) note(null);
        return answer;
      }
    }
  }
  note(null);
  return answered({ made, listed: [...list.data, made] });
}
