import { getUserBookings, type Booking } from '../../services/bookings';
import type { Options } from '../../shell/load';
import type { LoadedRows } from '../../shell/LoadedList';
import { usePagedQuery } from '../../shell/pages';
import { useUser } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { Outlines } from '../../ui/Outlines';
import { BookingCard, BookingOutline } from './BookingCard';

const idOf = ({ _id }: { _id: string }) => _id;

// The user's own, under "Bookings & Matches" and on the profile. No sport means all.
export function useBookingRows(sport: string, options?: Options): LoadedRows<Booking> {
  const userId = useUser()?._id ?? '';
  return {
    of: usePagedQuery(getUserBookings, page => [userId, page, sport], { idOf, ...options }),
    name: 'Your bookings',
    idOf,
    draw: booking => <BookingCard booking={booking} />,
    outline: (
      <Outlines>
        <BookingOutline />
      </Outlines>
    ),
    empty: <EmptyList message="No Bookings Found" />,
  };
}
