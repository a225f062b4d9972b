import type { ApiResult } from '../../../services/apiResult';

// What the services say of a partner who has entered already, put right.
export function inOurWords<Answer>(answer: ApiResult<Answer>): ApiResult<Answer> {
  const isTaken = !answer.ok && answer.message === 'Player You Inviting already in the List';
  return isTaken ? { ...answer, message: 'Player you inviting already in the list.' } : answer;
}
