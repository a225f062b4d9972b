import { StyleSheet, View } from 'react-native';

import type { ClubEvent } from '../../../services/events';
import { navigateToScreen } from '../../../shell/navigate';
import { Card } from '../../../ui/Card';
import { CardStrip } from '../../../ui/CardStrip';
import { IconLine } from '../../../ui/IconLine';
import { Picture } from '../../../ui/Picture';
import { Text } from '../../../ui/Text';
import { radius, space } from '../../../ui/theme';
import { dayLines } from './dayLines';

export const MoreEvents = ({ events }: { events: ClubEvent[] }) => (
  <CardStrip
    title="Explore More Tournaments"
    items={events}
    idOf={({ _id }) => _id}
    card={event => <BookingCard event={event} />}
    width={315}
    gap={15}
  />
);

function BookingCard({ event }: { event: ClubEvent }) {
  const { _id: id, tournament_name, organizer, venue, tournament_court } = event;
  return (
    <Card onPress={() => navigateToScreen('EventDetails', { id })} style={styles.card}>
      <Picture source={organizer?.icon} width={50} height={50} round={radius.card} />
      <View style={styles.words}>
        <View>
          <Text look="strong" lines={2}>
            {tournament_name}
          </Text>
          <Text tone="second" lines={2}>
            {venue?.name}
          </Text>
        </View>
        <IconLine small icon="map-pin">
          {[venue?.location_city, tournament_court].filter(Boolean).join(' · ')}
        </IconLine>
        {dayLines(event).map(line => (
          <IconLine key={line} small icon="calendar-blank">
            {line}
          </IconLine>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexDirection: 'row', gap: space.m },
  words: { flex: 1, gap: space.xs },
});
