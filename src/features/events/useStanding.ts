import type { ApiResult } from '../../services/apiResult';
import { checkRegisteredEvent, checkRegistredTournament, type ClubEvent } from '../../services/events';
import { usePrice } from '../../shell/load';
import { useUser } from '../../store/store';
import { useNow } from '../../ui/useNow';
import { hasCategories, standingOf, type Held } from './standing';
import { useLastAnswer } from './useLastAnswer';

async function heldIn(tournament_id: string, user_id: string, byCategory: boolean): Promise<ApiResult<Held>> {
  if (byCategory) {
    const answer = await checkRegistredTournament({ tournament_id, user_id });
    return answer.ok ? { ...answer, data: { isRegistered: false, categories: answer.data } } : answer;
  }
  const answer = await checkRegisteredEvent({ tournament_id, user_id });
  return answer.ok ? { ...answer, data: { isRegistered: answer.data.length > 0, categories: [] } } : answer;
}

// Asked anew each time that the screen comes back. `check` tells whether `standing` is the present one.
export function useStanding(event: ClubEvent | undefined) {
  const userId = useUser()?._id ?? '';
  const check = usePrice(heldIn, [event?._id ?? '', userId, event !== undefined && hasCategories(event)], {
    when: event !== undefined,
  });
  const held = useLastAnswer(check);
  const now = useNow();
  return { check, standing: event && held && standingOf(event, held, now) };
}
