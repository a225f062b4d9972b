import type { ApiResult } from '../../../services/apiResult';
import { ApplytoBeCoach } from '../../../services/coaching';
import { uploaded } from '../../../shell/upload';
import { applicationOf, mediaNames, problemsWith, type Entries } from './application';

const wentWrong = 'Something went wrong';

// Whole or not at all: it waits for the uploads that still run.
export async function sendApplication(userId: string, entered: Entries): Promise<ApiResult<void>> {
  const ended = await Promise.all(mediaNames.map(async medium => [medium, await uploaded(entered[medium])]));
  const entries: Entries = { ...entered, ...Object.fromEntries(ended) };
  const [problem] = Object.values(problemsWith(entries));
  if (problem) return { ok: false, code: 'NOT_UPLOADED', message: problem };

  const answer = await ApplytoBeCoach(applicationOf(userId, entries));
  return answer.ok || answer.message === wentWrong
    ? answer
    : { ...answer, message: `${wentWrong}\n${answer.message}` };
}
