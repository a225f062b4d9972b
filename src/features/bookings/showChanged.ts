import {
  bookingDetailsCalculation,
  getBookings,
  getUserBooking,
  getUserBookings,
  type Booking,
  type BookingRequest,
} from '../../services/bookings';
import { getMatchesByDetailsById, getMyMatches, type Match } from '../../services/matches';
import { keyOf } from '../../shell/keys';
import { answers } from '../../store/answers';

type Kept = Partial<Booking & Match>;

// In the lists and on its own page, a match beside its booking.
const keys = [
  keyOf(getBookings),
  keyOf(getUserBookings),
  keyOf(getUserBooking),
  keyOf(getMyMatches),
  keyOf(getMatchesByDetailsById),
];

// What the services have taken shows at once, and stays if the newest answers don't come.
export function showChanged(bookingId: string, change: (before: Kept) => Kept) {
  const changed = (row: Kept) =>
    [row._id, row.id, row.booking_id].includes(bookingId) ? { ...row, ...change(row) } : row;
  for (const queryKey of keys) {
    answers.setQueriesData<Kept | Kept[] | null>({ queryKey }, kept =>
      Array.isArray(kept) ? kept.map(changed) : kept && changed(kept),
    );
  }
}

type Times = Pick<
  BookingRequest,
  'slot_ids' | 'booking_date' | 'start_time' | 'end_time' | 'startTimestamp' | 'endTimestamp'
>;

// It was moved or extended. What it costs by then only the services know.
export function showNewTimes(bookingId: string, how: 'reschedule' | 'extend', request: Times) {
  const { slot_ids, booking_date, start_time, end_time, startTimestamp, endTimestamp } = request;
  const { court_id: _id, name, type, court_type } = slot_ids[0]!;
  showChanged(bookingId, ({ court, [how]: times = 0 }) => ({
    booking_date,
    start_time,
    end_time,
    startTimestamp,
    endTimestamp,
    booked_slot: slot_ids,
    slot_ids,
    court: { _id, name, type, game: court_type ?? court?.game },
    [how]: times + 1,
  }));
  void answers.resetQueries({ queryKey: keyOf(bookingDetailsCalculation, bookingId) });
}
