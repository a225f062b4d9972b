import { getUserBookings, type Booking } from '../../services/bookings';
import type { Options } from '../../shell/load';
import type { LoadedRows } from '../../shell/LoadedList';
import { usePagedQuery } from '../../shell/pages';
import { useUser } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { Outlines } from '../../ui/Outlines';
import { BookingCard, BookingOutline } from './BookingCard';

const idOf = ({ _id }: { _id: string }) => _id;

interface BookingOptions extends Options {
  first?: string; // the booking that stands before the others
}

// The user's own, under "Bookings & Matches" and on the profile. No sport means all.
export function useBookingRows(
  sport: string,
  { first, ...options }: BookingOptions = {},
): LoadedRows<Booking> {
  const userId = useUser()?._id ?? '';
  const of = usePagedQuery(getUserBookings, page => [userId, page, sport], { idOf, ...options });
  const isFirst = ({ _id, id, booking_id }: Booking) =>
    first !== undefined && [_id, id, booking_id].includes(first);
  return {
    of: {
      ...of,
      data: of.data && [...of.data.filter(isFirst), ...of.data.filter(row => !isFirst(row))],
    },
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
