import { getAllUTRegistration, type Registration } from '../../../services/events';
import { usePrice, useServiceQuery, type Loading } from '../../../shell/load';
import { useUser } from '../../../store/store';

// One of the player's own. It is null once it is gone: only a list that was asked for now can tell that.
export function useRegistration(id: string): Loading<Registration | null> {
  const userId = useUser()?._id ?? '';
  const list = useServiceQuery(getAllUTRegistration, [userId]);
  const findIn = (entries: typeof list.data) =>
    entries?.find((entry): entry is Registration & { V3?: undefined } => !entry.V3 && entry._id === id);

  const known = findIn(list.data);
  const isMissing = list.data !== undefined && !known;
  const now = usePrice(getAllUTRegistration, [userId], { when: isMissing });
  if (!isMissing) return { ...list, data: known };
  return { ...now, data: now.data && (findIn(now.data) ?? null) };
}
