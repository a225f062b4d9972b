import type { ApiResult } from '../services/apiResult';
import { quietly } from '../services/client';

const longest = 3000;

// For a look that holds nothing back: one that fails or takes long answers nothing.
export async function lookBriefly<Answer>(look: Promise<ApiResult<Answer>>): Promise<Answer | undefined> {
  void quietly(() => look);
  const tooLate = new Promise<undefined>(resolve => setTimeout(resolve, longest));
  const answer = await Promise.race([look, tooLate]);
  return answer?.ok ? answer.data : undefined;
}
