import { OUTCOME_UNKNOWN, type ApiResult, type Failed } from '../../../../services/apiResult';
import { eyeList, isRoundComplete } from '../../../../services/tournamentMatches';
import { askAfterScore } from '../scoreChanges';
import { isLocked } from '../scoreSheet';
import { unreported, type Unreported } from './unreported';

// A score whose answer was lost may still be at work for so long.
const underWayFor = 2 * 60_000;

export const mayBeSaved = ({ code, status = 0 }: Failed) => code === OUTCOME_UNKNOWN || status >= 500;

// Sends a score, and after it the report of its round. Nobody waits for that one.
export async function withRoundReport(
  about: Omit<Unreported, 'notedAt'>,
  send: () => Promise<ApiResult<unknown>>,
) {
  const noted = { ...about, notedAt: Date.now() };
  const owesOne = unreported.of(noted.userId).some(({ matchId }) => matchId === noted.matchId);
  unreported.put(noted);
  const answer = await send();
  // A refusal says nothing about an earlier try, whose note this one has replaced.
  if (answer.ok || mayBeSaved(answer) || owesOne) void reportRound(noted, { isSaved: answer.ok });
  else unreported.forget(noted);
  return answer;
}

// Until it is answered. One too many changes nothing, but one that overtakes its score is in vain: that is waited for.
export async function reportRound(noted: Unreported, { isSaved }: { isSaved: boolean }) {
  const { matchId, report, notedAt } = noted;

  async function ask(): Promise<ApiResult<unknown>> {
    if (!isSaved && Date.now() - notedAt < underWayFor) {
      const match = await eyeList(matchId);
      if (!match.ok || !isLocked(match.data)) return notSavedYet;
    }
    return isRoundComplete(report);
  }

  if (await unreported.settle(noted, ask)) await askAfterScore();
}

const notSavedYet = { ok: false, code: 'NOT_SAVED_YET', message: 'The score is still on its way.' } as const;
