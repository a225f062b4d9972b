import { getAllUTRegistration, type MyEvent, type Registration } from '../../../services/events';
import { usePrice, useServiceQuery, type Loading } from '../../../shell/load';
import { useUser } from '../../../store/store';

export const entryIn = (events: MyEvent[], id: string) =>
  events.find((event): event is Registration & { V3?: undefined } => !event.V3 && event._id === id);

// One of the player's own. It is null once it is gone: only a list that was asked for now can tell that.
export function useRegistration(id: string): Loading<Registration | null> {
  const userId = useUser()?._id ?? '';
  const list = useServiceQuery(getAllUTRegistration, [userId]);
  const known = list.data && entryIn(list.data, id);
  const isMissing = list.data !== undefined && !known;
  const now = usePrice(getAllUTRegistration, [userId], { when: isMissing });
  if (!isMissing) return { ...list, data: known };
  return { ...now, data: now.data && (entryIn(now.data, id) ?? null) };
}
