/*
 * Draws a club event as a card, either on offer or as the user's own registration. Passing myEvent
 * changes two things: which venue is shown and which screen a press opens. The lower part, with
 * its share button, is left to CardFacts.
 */
import { StyleSheet } from 'react-native';

import type { ClubEvent, Registration } from '../../services/events';
import { sendCleverTapEvent } from '../../shell/analytics';
import { navigateToScreen } from '../../shell/navigate';
import { Card, CardTitle } from '../../ui/Card';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { CardFacts } from './CardFacts';
import { eventSports, eventTimes } from './eventView';

interface Props {
  event: ClubEvent;
  myEvent?: Registration; // the card stands for this entry, and opens it
}

export function EventCard({ event, myEvent }: Props) {
  const { tournament_name, card_image_url } = event;
  // The venue of the registration comes before that of the event. It is also copied into the event
  // given to CardFacts, so the shared record carries the venue that the card shows.
  const venue = myEvent?.venue ?? event.venue;

  function open() {
    sendCleverTapEvent('Event Clicked', { EventName: tournament_name });
    // EventDetails takes the id of the event, while the confirmation screens below take the id of
    // the registration.
    if (!myEvent) return navigateToScreen('EventDetails', { id: event._id });
    // One selected category is enough for the package screen; a missing or empty list leads to the
    // plain confirmation.
    const page = myEvent.selected_category?.length ? 'EventConfirmationPackage' : 'EventConfirmation';
    navigateToScreen(page, { id: myEvent._id });
  }

  return (
    <Card flush hasButtons label={tournament_name} onPress={open} style={styles.card}>
      <Picture source={card_image_url} art="padel-court" height={170} />
      <CardFacts event={{ ...event, venue }} times={eventTimes(event)} sports={eventSports(event)}>
        <CardTitle>
          <Text look="strong" lines={1}>
            {tournament_name}
          </Text>
        </CardTitle>
        <Text look="note" tone="second" lines={1}>
          {[venue?.name, venue?.location_city].filter(Boolean).join(' · ')}
        </Text>
      </CardFacts>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1 }, // as high as its neighbours
});
