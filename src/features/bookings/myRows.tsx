// The user's two lists, under "Bookings & Matches" and on the profile. No sport means all.
import { getUserBookings, type Booking } from '../../services/bookings';
import { getMyMatches, type Match } from '../../services/matches';
import { useServiceQuery, type Options } from '../../shell/load';
import type { LoadedRows } from '../../shell/LoadedList';
import { usePagedQuery } from '../../shell/pages';
import { useStore, useUser } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { NoMatches } from '../../ui/NoMatches';
import { Outlines } from '../../ui/Outlines';
import { MatchCard } from '../matches';
import { BookingCard, BookingOutline } from './BookingCard';

const idOf = ({ _id }: { _id: string }) => _id;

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

export function useMatchRows(sport: string, most: number, options?: Options): LoadedRows<Match> {
  const userId = useUser()?._id ?? '';
  const { latitude, longitude } = useStore(state => state.UserInfo.userCurrentLocation);
  return {
    of: useServiceQuery(getMyMatches, [userId, 1, most, { latitude, longitude }, sport], options),
    name: 'Your matches',
    idOf,
    draw: match => <MatchCard payStatus match={match} />,
    empty: <NoMatches />,
  };
}
