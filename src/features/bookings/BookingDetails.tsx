import { StyleSheet, View } from 'react-native';

import { copy } from '../../platform/clipboard';
import { openOutside } from '../../platform/links';
import { numbersOf } from '../../rules/clubNumbers';
import { formatRupees } from '../../rules/money';
import type { User } from '../../services/accounts';
import {
  bookingDetailsCalculation,
  getBookingPlayerList,
  getUserBooking,
  type Booking,
} from '../../services/bookings';
import { useServiceQuery } from '../../shell/load';
import { Loaded } from '../../shell/Loaded';
import { goBack } from '../../shell/navigate';
import { useUser } from '../../store/store';
import { Card } from '../../ui/Card';
import { EmptyList } from '../../ui/EmptyList';
import { Facts } from '../../ui/Facts';
import { FailedCard } from '../../ui/FailedCard';
import { IconButton } from '../../ui/IconButton';
import { useLayer } from '../../ui/layers/useLayer';
import { Line } from '../../ui/Line';
import { Screen } from '../../ui/Screen';
import { Section } from '../../ui/Section';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import { ClubHeader } from '../clubs';
import { AmountCard, bookingLines, PaymentInfo } from '../payments';
import { BookingActions } from './BookingActions';
import { bookingView } from './bookingView';
import { DetailsOutline, PlayersOutline } from './detailsOutlines';
import { GSTBottomSheet } from './invoice/GSTBottomSheet';
import { BookingChat } from './players/BookingChat';
import { PlayerList } from './players/PlayerList';

interface Props {
  id?: string;
  booking?: Booking; // as its opener knows it
}

export default function BookingDetails({ booking: known, id }: Props) {
  const user = useUser();
  const { data, failure, refresh } = useServiceQuery(getUserBooking, [
    user?._id ?? '',
    id ?? known?.id ?? '',
  ]);
  const booking = data ?? known;
  if (booking && user) return <Details key={booking.id} booking={booking} user={user} />;
  return (
    <Screen title="Booking Details" onBack={goBack}>
      {data === null ? (
        <EmptyList message="This booking is not among yours." />
      ) : failure ? (
        <FailedCard title="The booking did not load" reason={failure.message} onRetry={refresh} />
      ) : (
        <DetailsOutline />
      )}
    </Screen>
  );
}

function Details({ booking, user }: { booking: Booking; user: User }) {
  const invoice = useLayer();
  const cost = useServiceQuery(bookingDetailsCalculation, [booking.booking_id ?? booking.id]);
  const view = bookingView(booking, new Date(useNow()), cost.data);
  const players = useServiceQuery(getBookingPlayerList, [booking.id], { when: view.isUpcoming });
  const { facility, court, split_amount = 0, coupon_name } = booking;
  const [phone, secondPhone = ''] = facility ? numbersOf(facility) : [];

  return (
    <Screen
      title="Booking Details"
      onBack={goBack}
      actions={
        view.hasInvoice ? (
          <IconButton icon="file-text" label="Invoice" onPress={invoice.open} />
        ) : (
          view.isUpcoming && <BookingChat booking={booking} userId={user._id} />
        )
      }
    >
      <Card style={styles.card}>
        <ClubHeader club={facility} />
        {phone && (
          <View style={styles.phone}>
            <Text tone="second" lines={1} style={styles.numbers}>
              {secondPhone.length > 9 ? `${phone}, ${secondPhone}` : phone}
            </Text>
            <IconButton icon="phone" label="Call" onPress={() => openOutside(`tel:${phone}`)} />
          </View>
        )}
        <Line />
        <Facts
          facts={[
            { label: 'Court: ', value: court?.name },
            { label: 'Court Type:', value: court?.type },
            { label: 'Slot:', value: view.slot },
            { label: 'Payment Status:', value: view.status, isStatus: true },
            { label: 'Booking ID:', value: view.number, action: <CopyButton text={booking.id} /> },
            ...(split_amount > 0
              ? [
                  { label: 'Split Payment:', value: formatRupees(split_amount) },
                  { label: 'Split Payment:', value: 'Yes' },
                ]
              : []),
            { label: 'Booked By:', value: view.bookedBy },
            { label: 'Coupon Applied:', value: coupon_name || undefined },
          ]}
        />
      </Card>
      {view.isPending && (
        <PaymentInfo message="Please wait for 5 minutes. Status will change to ‘success’ after payment is completed." />
      )}
      {/* Nobody knows how long the players and the amounts will be: nothing stands below what is still to come. */}
      {view.isUpcoming && players.isLoading ? (
        <PlayersOutline />
      ) : (
        <>
          {view.isUpcoming && <PlayerList booking={booking} players={players} />}
          <Section title={view.isUnpaid ? 'Amount' : 'Amount Paid'}>
            <Loaded of={cost} name="The amounts" outline={<AmountCard />}>
              {amounts => <AmountCard lines={bookingLines(amounts, view)} />}
            </Loaded>
          </Section>
          {view.isUpcoming && !cost.isLoading && <BookingActions booking={booking} cost={cost} />}
        </>
      )}
      {view.hasInvoice && (
        <GSTBottomSheet
          isOpen={invoice.isOpen}
          onClose={invoice.close}
          booking={booking}
          user={user}
          cost={cost}
        />
      )}
    </Screen>
  );
}

const CopyButton = ({ text }: { text: string }) => (
  <IconButton icon="copy" label="Copy" size={18} onPress={() => copy(text, 'Copied!')} />
);

const styles = StyleSheet.create({
  card: { gap: space.m },
  phone: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  numbers: { flex: 1 },
});
