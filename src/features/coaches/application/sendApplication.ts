/*
 * Sends a coach application in two stages that the caller runs in order: onceUploaded waits for
 * the media and checks the result, then sendApplication posts the entries it handed back.
 */
import { answered, type ApiResult } from '../../../services/apiResult';
import { ApplytoBeCoach } from '../../../services/coaching';
import { uploaded } from '../../../shell/upload';
import { applicationOf, mediaNames, problemsWith, type Entries } from './application';

const wentWrong = 'Something went wrong';

// Whole or not at all: the entries as they are once no upload runs.
export async function onceUploaded(entered: Entries): Promise<ApiResult<Entries>> {
  const ended = await Promise.all(mediaNames.map(async medium => [medium, await uploaded(entered[medium])]));
  const entries: Entries = { ...entered, ...Object.fromEntries(ended) };
  // Checked after the wait, because what an upload ended with can itself be a problem. The first
  // one found becomes the message.
  const [problem] = Object.values(problemsWith(entries));
  return problem ? { ok: false, code: 'NOT_UPLOADED', message: problem } : answered(entries);
}

export async function sendApplication(userId: string, entries: Entries): Promise<ApiResult<void>> {
  const answer = await ApplytoBeCoach(applicationOf(userId, entries));
  // A message that already is the general one passes unchanged, so that it doesn't stand there
  // twice.
  return answer.ok || answer.message === wentWrong
    ? answer
    : { ...answer, message: `${wentWrong}\n${answer.message}` };
}
