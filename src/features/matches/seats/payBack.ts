import type { ApiResult } from '../../../services/apiResult';
import { getMatchesByDetailsById } from '../../../services/matches';
import { cancelMatchMakingRefund } from '../../../services/matchPlay';
import { errorToast, successToast } from '../../../shell/toast';
import { refunds, type Owed } from './owed';

// A removal whose answer was lost may still be at work for so long.
const underWayFor = 2 * 60_000;

// Asks for the refund once the match says that the player is out, and until it is answered.
export async function payBack(owed: Owed) {
  let isOut = false;

  async function ask(): Promise<ApiResult<unknown>> {
    const match = await getMatchesByDetailsById(owed.refund.booking_id);
    if (!match.ok) return match;
    isOut = !match.data.booking_players?.some(({ _id, index }) => _id === owed.seatId && index >= 0);
    if (!isOut) return Date.now() - owed.notedAt > underWayFor ? match : notOutYet;
    const answer = await cancelMatchMakingRefund(owed.refund);
    // A refusal may stand inside an answer that looks like a success.
    return !answer.ok && (answer.status ?? 400) < 300 ? { ...answer, status: 400 } : answer;
  }

  const answer = await refunds.settle(owed, ask);
  if (!answer) return;
  if (!answer.ok) errorToast('Something went wrong, please try again');
  else if (isOut && owed.bringsMoney) successToast('The refund was successful.');
}

const notOutYet = { ok: false, code: 'NOT_OUT_YET', message: 'The player is still in the match.' } as const;
