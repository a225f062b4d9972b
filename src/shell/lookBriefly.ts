import type { ApiResult } from '../services/apiResult';
import { quietly } from '../services/client';

const longest = 3000;

// Nothing, if the answer is a failure or takes long.
export async function briefly<Answer>(look: Promise<ApiResult<Answer>>): Promise<Answer | undefined> {
  const tooLate = new Promise<undefined>(resolve => setTimeout(resolve, longest));
  const answer = await Promise.race([look, tooLate]);
  return answer?.ok ? answer.data : undefined;
}

// For a look that only guards a write: one that fails or takes long answers nothing, and holds nothing back.
export function lookBriefly<Answer>(look: Promise<ApiResult<Answer>>) {
  void quietly(() => look);
  return briefly(look);
}
