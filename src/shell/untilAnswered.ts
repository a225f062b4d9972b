import type { Like } from '../rules/fitting';
import { answered, type ApiResult, type Failed } from '../services/apiResult';
import { notes, type Note } from '../store/notes';
import { store } from '../store/store';

// What money or a decided round hangs on is noted on the device first, and asked for until the services have answered.
// Repeating it must change nothing.
export function keptUntilAnswered<Kept extends Note>(
  name: string,
  about: (note: Kept) => string,
  like: Like<Kept>,
) {
  const kept = notes(name, about, like);
  return {
    ...kept,

    // Nothing, when the session has ended or a later note about the same thing has taken over.
    async settle<Answer>(note: Kept, ask: () => Promise<ApiResult<Answer>>) {
      const answer = await untilAnswered<Answer | void>(note.userId, async () =>
        kept.has(note) ? ask() : answered(),
      );
      if (!answer || !kept.has(note)) return undefined;
      kept.forget(note);
      return answer;
    },
  };
}

const firstWait = 1000;
const longestWait = 30_000;

// An ended session or too many requests say nothing about what was asked.
const isRefusal = ({ status = 0 }: Failed) =>
  status >= 400 && status < 500 && status !== 401 && status !== 429;

// A failure is a refusal that stands for a while. Nothing comes back when the session has ended: the same user's next one
// goes on.
export async function untilAnswered<Answer>(
  userId: string,
  ask: () => Promise<ApiResult<Answer>>,
  onDelay?: () => void,
): Promise<ApiResult<Answer> | undefined> {
  for (let wait = firstWait; ; wait = Math.min(2 * wait, longestWait)) {
    if (store.getState().UserInfo.user?._id !== userId) return undefined;
    const answer = await ask();
    if (answer.ok || (wait === longestWait && isRefusal(answer))) return answer;
    onDelay?.();
    await new Promise(resolve => setTimeout(resolve, wait));
  }
}
