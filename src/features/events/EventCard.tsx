import { StyleSheet, View } from 'react-native';

import type { Tournament } from '../../services/events';
import { sendCleverTapEvent } from '../../shell/analytics';
import { opens } from '../../shell/opens';
import { share } from '../../shell/share';
import { Card, CardTitle } from '../../ui/Card';
import { Icon, type IconName } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import { SportMark } from '../../ui/SportMark';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { eventDates, eventSports, eventTimes } from './eventView';

interface Props {
  event: Tournament;
}

export function EventCard({ event }: Props) {
  const open = opens('EventDetails', { id: event._id });
  const { tournament_name, venue, card_image_url } = event;
  return (
    <Card
      flush
      hasButtons
      label={tournament_name}
      onPress={
        open &&
        (() => {
          sendCleverTapEvent('Event Clicked', { EventName: tournament_name });
          open();
        })
      }
      style={styles.card}
    >
      <Picture source={card_image_url} art="padel-court" height={170} />
      <View style={styles.inside}>
        <View style={styles.words}>
          <CardTitle>
            <Text look="strong" lines={1}>
              {tournament_name}
            </Text>
          </CardTitle>
          <Text look="note" tone="second" lines={1}>
            {[venue?.name, venue?.location_city].filter(Boolean).join(' · ')}
          </Text>
          <Detail icon="calendar-blank" text={eventDates(event)} />
          <Detail icon="clock" text={eventTimes(event)} />
        </View>
        <View style={styles.side}>
          {eventSports(event).map(sport => (
            <View key={sport} style={styles.sport}>
              <SportMark sport={sport} size={14} />
              <Text look="note" style={styles.name}>
                {sport}
              </Text>
            </View>
          ))}
          <IconButton
            icon="share-fat"
            label={`Share ${tournament_name ?? 'this event'}`}
            size={20}
            onPress={() => share('event', event)}
          />
        </View>
      </View>
    </Card>
  );
}

const Detail = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.detail}>
    <Icon name={icon} size={14} color={Colors.blueGrey} />
    <Text look="note" tone="second" lines={2} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { flexGrow: 1 }, // as high as its neighbours
  inside: { flexDirection: 'row', gap: space.s, padding: space.m },
  words: { flex: 1, gap: space.xs },
  detail: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { flex: 1 },
  side: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    padding: space.s,
    borderRadius: radius.button,
    backgroundColor: Colors.opwhite,
  },
  sport: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { textTransform: 'capitalize' },
});
