import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Booking } from '../../services/bookings';
import { pushScreen } from '../../shell/navigate';
import { Card } from '../../ui/Card';
import { Icon, type IconName } from '../../ui/Icon';
import { Picture } from '../../ui/Picture';
import { StatusLabel } from '../../ui/StatusLabel';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { pictureOf } from '../clubs';
import { bookingView } from './bookingView';

// A booking in a list.
export const BookingCard = memo(function BookingCard({ booking }: { booking: Booking }) {
  const { slot, sport, labels } = bookingView(booking, new Date());
  const { facility, court } = booking;
  return (
    <Card style={styles.card} onPress={() => pushScreen('BookingDetails', { id: booking.id, booking })}>
      <Picture source={facility && pictureOf(facility)} width={72} height={72} round={radius.button} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text look="strong" lines={1} style={styles.name}>
            {facility?.name}
          </Text>
          <Icon name={`sport-${sport}`} size={18} color={Colors.light_blueGrey} />
        </View>
        <Detail icon="map-pin" texts={[court?.name, court?.type]} />
        <Detail icon="calendar-blank" texts={[slot]} />
        <View style={styles.labels}>
          {labels.map(label => (
            <StatusLabel key={label} status={label} />
          ))}
        </View>
      </View>
      <Icon name="caret-right" size={16} color={Colors.blueGrey} />
    </Card>
  );
});

const Detail = ({ icon, texts }: { icon: IconName; texts: (string | undefined)[] }) => (
  <View style={styles.line}>
    <Icon name={icon} size={14} color={Colors.blueGrey} />
    {texts.map((text, at) => (
      <Text key={at} look="note" tone="second" lines={1} style={styles.text}>
        {text}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1 },
  text: { flexShrink: 1 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, marginTop: 2 },
});
