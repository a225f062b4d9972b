import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { openOutside } from '../../platform/links';
import { numbersOf } from '../../rules/clubNumbers';
import { clubTime, minutesDifference } from '../../rules/clubTime';
import { formatRupees, toPaise } from '../../rules/money';
import { bookingDetailsCalculation, type Booking } from '../../services/bookings';
import { checkRescheduleRule } from '../../services/clubs';
import { useServiceQuery } from '../../shell/load';
import { navigateToScreen } from '../../shell/navigate';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { Card } from '../../ui/Card';
import { IconButton } from '../../ui/IconButton';
import { IconLine } from '../../ui/IconLine';
import { Picture } from '../../ui/Picture';
import { Pressable } from '../../ui/Pressable';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import { bookingActions, bookingView } from './bookingView';
import { useChangeTimes } from './change/useChangeTimes';

// A coming booking in short; a press on it opens the rest.
export function UpcomingBookingCard({ booking }: { booking: Booking }) {
  const [isOpen, setOpen] = useState(false);
  const { facility, court, booking_date } = booking;
  const { times } = bookingView(booking, new Date());
  const place = (
    <>
      <IconLine icon="map-pin" lines={1}>
        {court?.name}
      </IconLine>
      <IconLine icon="calendar-blank" lines={1}>
        {clubTime(booking_date, 'ddd, MMM D')}, {times}
      </IconLine>
    </>
  );
  return (
    <Card style={styles.card}>
      <Pressable role="button" aria-expanded={isOpen} style={styles.summary} onPress={() => setOpen(!isOpen)}>
        <Picture art="mark" width={48} height={48} fit="contain" />
        <View style={styles.words}>
          <Text look="strong" lines={1}>
            {facility?.name}
          </Text>
          {isOpen ? <Text tone="second">{facility?.address}</Text> : place}
        </View>
      </Pressable>
      {isOpen && <Details booking={booking}>{place}</Details>}
    </Card>
  );
}

function Details({ booking, children }: { booking: Booking; children: ReactNode }) {
  const { facility } = booking;
  const now = new Date(useNow());
  const { cells, isUpcoming } = bookingView(booking, now);
  const numbers = facility ? numbersOf(facility).slice(0, 2) : [];
  const { data: cost } = useServiceQuery(bookingDetailsCalculation, [booking.id]);
  const court = cells[0]?.court_id;
  const { data: rules } = useServiceQuery(checkRescheduleRule, [court ?? 'NA'], {
    when: court !== undefined,
  });
  const { extend, move } = useChangeTimes({ ...booking, booking_id: booking.id });
  const { canExtend, canMoveByRule } = bookingActions(booking, rules, now);

  return (
    <>
      {numbers.length > 0 && (
        <Pressable role="link" onPress={() => openOutside(`tel:${numbers[0]}`)}>
          <IconLine icon="phone" lines={1}>
            {numbers.join(', ')}
          </IconLine>
        </Pressable>
      )}
      {children}
      <View style={styles.line}>
        <IconLine icon="clock" lines={1}>
          {lengthOf(cells)}
        </IconLine>
        <Text tone="second" style={styles.amount}>
          {cost && formatRupees(toPaise(cost.total ?? 0))}
        </Text>
        {isUpcoming && (
          <IconButton
            icon="user-plus"
            label="Add players"
            look="round"
            onPress={() => navigateToScreen('BookingDetails', { id: booking.id, booking })}
          />
        )}
      </View>
      {isUpcoming && (
        <Buttons>
          {extend && <Button title="Extend Slots" disabled={!canExtend} onPress={extend} />}
          {move && <Button title="Reschedule" look="outline" disabled={!canMoveByRule} onPress={move} />}
        </Buttons>
      )}
    </>
  );
}

function lengthOf(cells: { startTime: string; endTime: string }[]) {
  const minutes = minutesDifference(cells[0]?.startTime ?? '', cells.at(-1)?.endTime ?? '');
  const hours = Math.floor(minutes / 60);
  return `${hours} ${hours === 1 ? 'hour' : 'hours'} ${minutes % 60} mins`;
}

const styles = StyleSheet.create({
  card: { gap: space.s },
  summary: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  amount: { flex: 1 },
});
