/*
 * Finds where the user stands with an event. `heldIn` asks what is listed, reads the user's
 * registrations for the payments and lets `heldOf` judge both. `useStanding` runs it, holds on to
 * the last answer and joins that with the present time in `standingOf`.
 */
import { answered, type ApiResult } from '../../services/apiResult';
import {
  checkRegisteredEvent,
  checkRegistredTournament,
  getAllUTRegistration,
  type ClubEvent,
} from '../../services/events';
import { usePrice } from '../../shell/load';
import { useUser } from '../../store/store';
import { useNow } from '../../ui/useNow';
import { isPaidHere } from '../payments';
import { hasCategories, heldOf, standingOf, type Held } from './standing';
import { useLastAnswer } from './useLastAnswer';

export async function heldIn(
  tournament_id: string,
  user_id: string,
  byCategory: boolean,
): Promise<ApiResult<Held>> {
  const check = byCategory ? checkRegistredTournament : checkRegisteredEvent;
  const listed = await check({ tournament_id, user_id });
  // A failed request is passed on as a failure; taken for an empty list it would read as not
  // registered.
  if (!listed.ok) return listed;
  // With nothing listed `heldOf` finds nothing held whatever the entries are, so the second
  // request is spared.
  const own = listed.data.length > 0 ? await getAllUTRegistration(user_id) : answered([]);
  if (!own.ok) return own;
  const entries = own.data.flatMap(entry => {
    if (entry.V3 || entry.tournament_id !== tournament_id) return [];
    // A payment known here counts even if the service still lists it as pending; otherwise
    // `heldOf` could drop the entry.
    return isPaidHere(user_id, entry._id) ? { ...entry, payment_status: 'Completed' } : entry;
  });
  return answered(heldOf(listed.data, entries, byCategory));
}

// Asked anew each time that the screen comes back. `check` tells whether `standing` is the present one.
export function useStanding(event: ClubEvent | undefined) {
  const userId = useUser()?._id ?? '';
  const check = usePrice(heldIn, [event?._id ?? '', userId, event !== undefined && hasCategories(event)], {
    when: event !== undefined,
  });
  const held = useLastAnswer(check);
  const now = useNow();
  // Undefined until the event and a first answer are both there.
  return { check, standing: event && held && standingOf(event, held, now) };
}
