import type { ApiResult } from '../services/apiResult';

const waits = [1000, 2000, 3000]; // the last one is repeated
const givenUpAfter = 5 * 60_000;

// Was a write carried out whose answer never came? It may still be at work, so one "no" proves nothing. Without a
// connection this waits for one. Undefined: nobody could tell.
export async function lookUp<Answer>(
  look: () => Promise<ApiResult<Answer>>,
  isDone: (answer: Answer) => boolean,
): Promise<boolean | undefined> {
  const end = Date.now() + givenUpAfter;
  for (let looks = 0, denials = 0; Date.now() < end; looks++) {
    const answer = await look();
    if (answer.ok && isDone(answer.data)) return true;
    if (answer.ok && ++denials === 3) return false;
    if (!answer.ok && answer.status && answer.status < 500) return undefined;
    await new Promise(resolve => setTimeout(resolve, waits[looks] ?? waits.at(-1)));
  }
}
