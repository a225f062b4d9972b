import { clubTime, DATE_FORMAT, startsAt } from '../../../rules/clubTime';
import type { Tournament } from '../../../services/events';
import { matchList, type BracketMatch } from '../../../services/tournamentMatches';
import { useServiceQuery } from '../../../shell/load';
import { useNow } from '../../../ui/useNow';
import { isLocked } from '../scores/scoreSheet';

// The ids of the matches that have begun and have no result. A bracket tells no times. Finals run late, but not into the day
// after the tournament's last.
export function useUnderWay({ _id, end_date }: Tournament): (BracketMatch['id'] | undefined)[] {
  const now = useNow();
  const matches = useServiceQuery(matchList, [_id]).data ?? [];
  const lastDay = clubTime(end_date, DATE_FORMAT);
  if (lastDay && lastDay < clubTime(now, DATE_FORMAT)) return [];
  return matches
    .filter(match => !isLocked(match) && Number(startsAt(match.booking_date, match.start_time)) <= now)
    .map(({ _id }) => _id);
}
