import { getAllUTRegistration } from '../../../services/events';
import { useServiceQuery } from '../../../shell/load';
import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { Screen } from '../../../ui/Screen';
import { EventCard } from '../EventCard';
import { EventsCardV3 } from '../EventsCardV3';
import { EventOutlines } from './EventOutlines';

export default function MyEvents() {
  const entries = useServiceQuery(getAllUTRegistration, [useUser()?._id ?? '']);
  return (
    <Screen title="My Events" onBack={goBack} scroll={false}>
      <LoadedList
        of={entries}
        name="Your events"
        idOf={({ _id }) => _id}
        draw={entry =>
          entry.V3 ? (
            <EventsCardV3 event={entry} />
          ) : (
            entry.tournament && <EventCard event={entry.tournament} myEvent={entry} />
          )
        }
        outline={<EventOutlines />}
        empty={<EmptyList message="No Events Available" />}
      />
    </Screen>
  );
}
