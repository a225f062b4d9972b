import { getAllUTRegistration, type MyEvent } from '../../../services/events';
import { useServiceQuery, type Options } from '../../../shell/load';
import type { LoadedRows } from '../../../shell/LoadedList';
import { useUser } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { EventCard } from '../EventCard';
import { EventsCardV3 } from '../EventsCardV3';
import { EventOutlines } from './EventOutlines';

// What the user has entered, under "My Events" and on the profile. No sport means all.
export function useEventRows(sport: string, options?: Options): LoadedRows<MyEvent> {
  const userId = useUser()?._id ?? '';
  return {
    of: useServiceQuery(getAllUTRegistration, sport ? [userId, sport] : [userId], options),
    name: 'Your events',
    idOf: ({ _id }) => _id,
    draw: entry =>
      entry.V3 ? (
        <EventsCardV3 event={entry} />
      ) : (
        entry.tournament && <EventCard event={entry.tournament} myEvent={entry} />
      ),
    outline: <EventOutlines />,
    empty: <EmptyList message="No Events Found" />,
  };
}
