import { startsAt } from '../../../rules/clubTime';
import { matchList, type BracketMatch } from '../../../services/tournamentMatches';
import { useServiceQuery } from '../../../shell/load';
import { useNow } from '../../../ui/useNow';
import { isLocked } from '../scores/scoreSheet';

// The ids of the matches that have begun and have no result. A bracket tells no times.
export function useUnderWay(tournamentId: string): (BracketMatch['id'] | undefined)[] {
  const now = useNow();
  const matches = useServiceQuery(matchList, [tournamentId]).data ?? [];
  return matches
    .filter(match => !isLocked(match) && Number(startsAt(match.booking_date, match.start_time)) <= now)
    .map(({ _id }) => _id);
}
