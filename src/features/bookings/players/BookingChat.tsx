import { clubTime } from '../../../rules/clubTime';
import { getBookingPlayerList, type Booking } from '../../../services/bookings';
import { createGroupChat } from '../../../services/chat';
import { useServiceQuery } from '../../../shell/load';
import { ChatButton } from '../../chat';

// The group of those who play, once somebody has said yes.
export function BookingChat({ booking, userId }: { booking: Booking; userId: string }) {
  const { id, booking_id: bookingId = id, booking_date: bookingDate = '', facility } = booking;
  const { data: players = [] } = useServiceQuery(getBookingPlayerList, [id]);
  const accepted = players.filter(({ invite }) => invite === 'Accepted');
  if (accepted.length === 0) return null;

  const group = {
    chatname: `${facility?.name ?? 'Booking'} - ${clubTime(bookingDate, 'DD MMM YYYY')}`,
    users: accepted.flatMap(({ user_id }) => user_id?._id ?? []),
    match: { bookingId, bookingDate },
  };
  return <ChatButton open={() => createGroupChat(userId, group)} />;
}
