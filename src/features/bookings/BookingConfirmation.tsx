import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { clubTime } from '../../rules/clubTime';
import { toPaise, twoDecimals } from '../../rules/money';
import type { BookingRequest } from '../../services/bookings';
import type { Facility } from '../../services/clubs';
import { logSale, logStep } from '../../shell/analytics';
import { Elsewhere, toMyBookings } from '../../shell/Elsewhere';
import { endIn } from '../../shell/navigate';
import { useWithoutNotice } from '../../shell/useWithoutNotice';
import { useUser } from '../../store/store';
import { Button } from '../../ui/Button';
import { Card } from '../../ui/Card';
import { Facts } from '../../ui/Facts';
import { Line } from '../../ui/Line';
import { Screen } from '../../ui/Screen';
import { Section } from '../../ui/Section';
import { Successfull } from '../../ui/Successfull';
import { space } from '../../ui/theme';
import { ClubHeader } from '../clubs';
import { AmountCard, PaymentInfo, priceLines } from '../payments';
import type { PaymentData } from './paymentData';

export interface Confirmation {
  selectedFacility: Facility;
  completeddata: Pick<BookingRequest, 'booking_date' | 'start_time' | 'end_time' | 'slot_ids'>;
  paymentdata: PaymentData;
  bookid: string;
  panelty?: boolean; // the booking was moved
  isQuilloCoins?: boolean;
  quilloCoinAmountUsed?: number;
}

export default function BookingConfirmation(confirmation: Partial<Confirmation>) {
  return isWhole(confirmation) ? <Confirmed {...confirmation} /> : <Elsewhere go={toMyBookings} />;
}

const isWhole = (confirmation: Partial<Confirmation>): confirmation is Confirmation =>
  confirmation.paymentdata !== undefined;

function Confirmed({
  selectedFacility,
  completeddata,
  paymentdata,
  bookid,
  panelty,
  isQuilloCoins = false,
  quilloCoinAmountUsed = 0,
}: Confirmation) {
  const { booking_date, start_time, end_time, slot_ids } = completeddata;
  const { payToFacility, payToFacilityPercentage = 0, payToFacilityAmount = 0 } = paymentdata;
  const { payToNowAmount = 0, baseprice, total } = paymentdata;

  useWithoutNotice(({ bookingDetails }) => String(bookingDetails).includes(bookid));
  useEffect(() => {
    logStep('COURT_BOOKING_CONFIRMATION');
    logStep('BOOKING_COMPLETE', { af_currency: 'INR', af_revenue: total });
    logSale('Purchased', total, 'Booking');
  }, [total]);

  const paidNow = twoDecimals(toPaise(payToNowAmount) + toPaise(quilloCoinAmountUsed));
  const lines = priceLines(
    { ...paymentdata, price: baseprice },
    {
      isPanelty: panelty,
      atClub: payToFacility
        ? { percentNow: payToFacilityPercentage, now: paidNow, later: payToFacilityAmount }
        : undefined,
      coins: isQuilloCoins ? { used: quilloCoinAmountUsed, cash: payToNowAmount } : undefined,
    },
  );
  return (
    <Screen name="Booking Confirmed" foot={<MyBookingsButton paid={bookid} />}>
      <Successfull
        title={panelty ? 'Rescheduled successfully' : 'Yay! Booking Confirmed'}
        description={`Your booking ID is ${bookid}`}
      />
      <Section title="Booking Summary">
        <Card style={styles.card}>
          <ClubHeader club={selectedFacility} />
          <Line />
          <Facts
            facts={[
              { label: 'Court:', value: slot_ids[0]?.name },
              { label: 'Court Type:', value: slot_ids[0]?.type },
              {
                label: 'Slot:',
                value: `${clubTime(booking_date, 'ddd, DD MMM')}, ${clubTime(start_time, 'hh:mma')} - ${clubTime(end_time, 'hh:mma')}`,
              },
              { label: 'Payment Status:', value: 'Success', isStatus: true },
            ]}
          />
        </Card>
      </Section>
      <Section title="Amount Paid">
        <AmountCard lines={lines} />
      </Section>
      <PaymentInfo message="Adding player is mandatory to enter inside facility." />
    </Screen>
  );
}

// They stand on the player's own profile, the one just paid first.
export function MyBookingsButton({ paid }: { paid: string }) {
  const userId = useUser()?._id ?? '';
  const open = () =>
    endIn('Profile', 'profile1', { id: userId, thirdPersonView: false, tab: 3, booking: paid });
  return <Button title="Go To My Bookings" onPress={open} />;
}

const styles = StyleSheet.create({ card: { gap: space.m } });
