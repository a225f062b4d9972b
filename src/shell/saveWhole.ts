import { givenUp, type ApiResult, type Failed } from '../services/apiResult';
import { answers } from '../store/answers';
import { pageInUse } from '../ui/layers/navigation';
import { confirm, type Confirmation } from './ask';
import { keyOf, type Load } from './keys';

interface Steps<Whole, Answer> {
  edit?: (newest: Whole) => Whole;
  write: (edited: Whole) => Promise<ApiResult<Answer>>;
  seen?: Whole; // what the player went by
  // Would this replace what somebody else has done since? The question whether it may, or why it can't.
  conflict?: (newest: Whole, seen?: Whole) => Confirmation | Failed | undefined;
}

const changedMeanwhile: Failed = {
  ok: false,
  code: 'CHANGED_MEANWHILE',
  message: 'Nothing was saved: somebody else has changed the same. Please look at it again.',
};

// For every write that sends back what was read earlier: it is read once more, and the edits are laid over that. What the
// services have taken shows, also when it can't be loaded again.
export async function saveWhole<Args extends unknown[], Whole, Answer>(
  load: Load<Args, Whole>,
  args: NoInfer<Args>,
  steps: Steps<NoInfer<Whole>, Answer>,
): Promise<ApiResult<Answer>> {
  const { edit = whole => whole, write, seen, conflict } = steps;
  const show = (whole: Whole) => answers.setQueriesData({ queryKey: keyOf(load, ...args) }, whole);

  const page = pageInUse().at(-1);
  const newest = await load(...args);
  if (!newest.ok) return newest;
  show(newest.data);

  const found = conflict?.(newest.data, seen);
  if (found && 'ok' in found) return found;
  const isHere = () => pageInUse().at(-1) === page; // elsewhere nobody would know what is asked
  // More may change while the question stands.
  if (found && isHere() && (await confirm(found)))
    return saveWhole(load, args, { ...steps, seen: newest.data });
  if (found) return isHere() ? givenUp : changedMeanwhile;

  const edited = edit(newest.data);
  const answer = await write(edited);
  if (answer.ok) show(edited);
  return answer;
}
