import { useDeferredValue, useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import {
  eventMatches,
  getTournamentById,
  type ClubEvent,
  type EventCategory,
} from '../../../services/events';
import type { Notification } from '../../../services/notifications';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { useServiceQuery } from '../../../shell/load';
import { goBack } from '../../../shell/navigate';
import { Card } from '../../../ui/Card';
import { FailedCard } from '../../../ui/FailedCard';
import { Outlines } from '../../../ui/Outlines';
import { PageOutline } from '../../../ui/PageOutline';
import { Picture } from '../../../ui/Picture';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { MatchStrip } from '../../matches';
import { CategoryChips } from '../CategoryChips';
import { Organiser } from '../Organiser';
import { useStanding } from '../useStanding';
import { AboutEvent } from './AboutEvent';
import { EventFacts } from './EventFacts';
import { EventLocation } from './EventLocation';
import { InvitationFoot } from './InvitationFoot';
import { MoreEvents } from './MoreEvents';
import { RegisterFoot } from './RegisterFoot';

interface Props {
  id: string;
  noti?: Notification; // that the player came from
}

// Another event starts at its top.
export default function EventDetails(props: Props) {
  return <EventPage key={props.id} {...props} />;
}

function EventPage({ id, noti }: Props) {
  const { data, failure, refresh } = useServiceQuery(getTournamentById, [id]);
  const event = data?.event;
  const { check, standing } = useStanding(event);
  const { width } = useWindowDimensions();
  const isWhole = useDeferredValue(event !== undefined, false); // what lies below the window's end comes a moment later
  const edgeToEdge = { marginHorizontal: -0.05 * width };

  const name = event?.tournament_name;
  useEffect(() => {
    if (name) sendCleverTapEvent('Event Details Displayed', { EventName: name });
  }, [name]);

  if (!data && failure) {
    return (
      <Screen name="Event" onBack={goBack}>
        <FailedCard title="The event did not load" reason={failure.message} onRetry={refresh} />
      </Screen>
    );
  }
  return (
    <Screen
      overPicture={!event || Boolean(event.image_url)}
      onBack={goBack}
      foot={
        noti?.type === 'Invitation' && !noti.disable_buttons ? (
          <InvitationFoot notice={noti} />
        ) : (
          <RegisterFoot event={event} standing={standing} check={check} />
        )
      }
    >
      {event ? (
        <>
          {event.image_url ? (
            <Picture source={event.image_url} width={width} height={width} style={edgeToEdge} />
          ) : null}
          <EventFacts event={event} />
          <Organiser organizer={event.organizer} />
          <Categories title="Categories" categories={event.tournament_category_ids} />
          <Categories title="Already registered categories" categories={standing?.held} />
          <AboutEvent event={event} />
          {isWhole && <Further event={event} others={data.eventList} />}
        </>
      ) : (
        <PageOutline height={width} />
      )}
    </Screen>
  );
}

const Categories = ({ title, categories = [] }: { title: string; categories?: EventCategory[] }) =>
  categories.length > 0 && (
    <Card style={styles.categories}>
      <Text look="strong">{title}</Text>
      <CategoryChips categories={categories} />
    </Card>
  );

// Most events have no matches: what follows them waits for the answer, so that it is not pushed down.
function Further({ event, others }: { event: ClubEvent; others: ClubEvent[] }) {
  const { data = [], isLoading, failure, refresh } = useServiceQuery(eventMatches, [event._id]);
  const groups = data.filter(({ bookings }) => bookings?.length);
  if (isLoading) return <Outlines count={2} />;
  return (
    <>
      {groups.length > 0 ? (
        <Section title="Matches">
          {groups.map(({ name = '', bookings }, at) => (
            <MatchStrip key={at} title={name} matches={bookings} isAtEvent />
          ))}
        </Section>
      ) : (
        failure && <FailedCard title="The matches did not load" reason={failure.message} onRetry={refresh} />
      )}
      {event.venue && <EventLocation name={event.tournament_name} venue={event.venue} />}
      <MoreEvents events={others.filter(({ _id }) => _id !== event._id)} />
    </>
  );
}

const styles = StyleSheet.create({ categories: { gap: space.s } });
