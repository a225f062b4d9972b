import { useWindowDimensions } from 'react-native';

import type { Booking } from '../../services/bookings';
import { CardStrip } from '../../ui/CardStrip';
import { UpcomingBookingCard } from './UpcomingBookingCard';

// The coming court bookings, side by side.
export function MyMatches({ upcomingBookings }: { upcomingBookings: Booking[] }) {
  const { width } = useWindowDimensions();
  return (
    <CardStrip
      title="My Matches"
      items={upcomingBookings}
      idOf={({ id }) => id}
      card={booking => <UpcomingBookingCard booking={booking} />}
      width={width * 0.85}
    />
  );
}
