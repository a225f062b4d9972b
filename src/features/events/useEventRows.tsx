/*
 * Gives a list what it needs to show the user's events of a sport: the query, ids, the drawing of
 * a row and the notice for none.
 */
import { getAllUTRegistration } from '../../services/events';
import { useServiceQuery, type Options } from '../../shell/load';
import { useUser } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { EventCard } from './EventCard';

export function useEventRows(sport: string, options?: Options) {
  // An empty `sport` asks for 'all'.
  const of = useServiceQuery(getAllUTRegistration, [useUser()?._id ?? '', sport || 'all'], options);
  type Entry = NonNullable<typeof of.data>[number];
  return {
    of,
    name: 'Your events',
    idOf: ({ _id }: Entry) => _id,
    // Such entries stay in the data and draw no card.
    draw: (entry: Entry) => !entry.V3 && entry.tournament && <EventCard event={entry.tournament} />,
    empty: <EmptyList message="No Events Found" />,
  };
}
