import { CancelledError, type QueryKey } from '@tanstack/react-query';

import { answered, OUTCOME_UNKNOWN, ownFault, type ApiResult, type Failed } from '../services/apiResult';
import { answers } from '../store/answers';
import { afterDrawing } from '../ui/afterDrawing';

// A service function, or one of our own around it that stands outside every component.
export interface Load<Args extends unknown[], Answer> {
  (...args: Args): Promise<ApiResult<Answer>>;
  writes?: false; // a POST that only asks says so in its row
}

// A build renames functions, so they are told apart by a number. No answer outlives the run that gave the numbers.
const numbers = new Map<unknown, number>();

// Where the answer to a call is kept. With fewer arguments it stands for all calls that begin with them.
export function keyOf<Args extends unknown[]>(
  load: Load<Args, unknown>,
  ...args: NoInfer<Partial<Args>>
): QueryKey {
  if (!numbers.has(load)) numbers.set(load, numbers.size);
  return [numbers.get(load), ...args];
}

// After a change. An answer that is still on its way may be older than the change: it is dropped.
export async function askAgain(queryKey: QueryKey) {
  await answers.cancelQueries({ queryKey });
  await answers.invalidateQueries({ queryKey });
}

// After a press, for what it names. A refusal often means that somebody else was quicker; only a press that never left the
// phone changes nothing and teaches nothing.
export function askAfter(answer: ApiResult<unknown>, changes: readonly QueryKey[]) {
  if (answer.ok || answer.status || answer.code === OUTCOME_UNKNOWN) {
    changes.forEach(key => void askAgain(key));
  }
}

// The query library wants a rejection where our functions answer a failure. The press that asks is answered first.
export async function answerOf<Answer>(load: () => Promise<ApiResult<Answer>>): Promise<Answer> {
  const answer = await afterDrawing().then(load).catch(ownFault);
  if (!answer.ok) throw answer;
  return answer.data ?? (null as Answer);
}

// Asks outside a component: shares the request of those who show the answer, and renews it for them. One that a change has
// made old on its way is asked for once more.
export const renewed = <Args extends unknown[], Answer>(
  load: Load<Args, Answer>,
  ...args: NoInfer<Args>
): Promise<ApiResult<Answer>> =>
  answers.fetchQuery({ queryKey: keyOf(load, ...args), queryFn: () => answerOf(() => load(...args)) }).then(
    data => answered(data),
    (failure: Failed | CancelledError) =>
      failure instanceof CancelledError ? renewed(load, ...args) : failure,
  );
