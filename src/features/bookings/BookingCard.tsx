import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Booking } from '../../services/bookings';
import { navigateToScreen } from '../../shell/navigate';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconLine } from '../../ui/IconLine';
import { Outline } from '../../ui/Outline';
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
    <Card style={styles.card} onPress={() => navigateToScreen('BookingDetails', { id: booking.id, booking })}>
      <Picture source={facility && pictureOf(facility)} width={72} height={72} round={radius.button} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text look="strong" lines={1} style={styles.name}>
            {facility?.name}
          </Text>
          <Icon name={`sport-${sport}`} size={18} color={Colors.light_blueGrey} />
        </View>
        <IconLine icon="map-pin" small lines={1}>
          {[court?.name, court?.type].filter(Boolean).join(' · ')}
        </IconLine>
        <IconLine icon="calendar-blank" small lines={1}>
          {slot}
        </IconLine>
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

export const BookingOutline = () => (
  <Card style={styles.card}>
    <Outline width={72} height={72} round={radius.button} />
    <View style={styles.outlines}>
      <Outline width="65%" height={14} />
      <Outline width="50%" />
      <Outline width="70%" />
      <Outline width={66} height={22} />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xs },
  outlines: { flex: 1, justifyContent: 'space-between', height: 90, paddingTop: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, marginTop: 2 },
});
