import type { ApiResult } from '../services/apiResult';
import { keyOf, type Load } from './keys';
import { answers } from '../store/answers';

interface Steps<Table, Answer> {
  edit: (newest: Table) => Table;
  write: (edited: Table) => Promise<ApiResult<Answer>>;
}

// The services take only whole tables: they get back the one that they have now with the edits over it, not the one that
// was looked at. What they have taken shows, also when it can't be loaded again.
export async function saveWhole<Args extends unknown[], Table, Answer>(
  load: Load<Args, Table>,
  args: NoInfer<Args>,
  { edit, write }: Steps<NoInfer<Table>, Answer>,
): Promise<ApiResult<Answer>> {
  const newest = await load(...args);
  if (!newest.ok) return newest;
  const edited = edit(newest.data);
  const answer = await write(edited);
  if (answer.ok) answers.setQueriesData({ queryKey: keyOf(load, ...args) }, edited);
  return answer;
}
