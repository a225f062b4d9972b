// What a court booking tells, and what can be done with it. Both depend on the moment: ask when drawing or pressing.
import { clubTime, endsAt, startsAt } from '../../rules/clubTime';
import { shortId } from '../../rules/shortId';
import { cellsOf } from '../../rules/slots';
import { sportOf } from '../../rules/sports';
import type { Booking, BookingCalculation } from '../../services/bookings';
import type { ClubRules, Numeric } from '../../services/clubs';
import { bringsMoney } from './lateWords';

/**
 * Two statuses share one word: Released and Cancelled both read 'Cancelled', so `isCancelled` is
 * true for either. A status missing here gives undefined, which the filter over `labels` drops.
 */
const statuses: Record<string, string> = {
  Paid: 'Success',
  Confirmed: 'Pending',
  Released: 'Cancelled',
  Cancelled: 'Cancelled',
};

/**
 * Looked up by razor_id, so a booking with neither of these ids gets no `bookedBy`.
 */
const bookedBy: Record<string, string> = { PACKAGE_BOOKING: 'Hourly Pass', MEMBERSHIP_BOOKING: 'Membership' };

/**
 * A missing count is 0 and gives no label. The false that `&&` then leaves behind is filtered out
 * with the other non-strings.
 */
const isAbove0 = (count: number | undefined) => (count ?? 0) > 0;

// With its `cost` it also tells of a refund, where anything was paid in the app.
export function bookingView(booking: Booking, now: Date, cost?: BookingCalculation) {
  const { booking_date, start_time, end_time, status, razor_id = '', court } = booking;
  const cells = cellsOf(booking);
  // The first cell goes before the booking's own start_time, which serves only when there are no
  // cells.
  const starts = startsAt(booking_date, cells[0]?.startTime ?? start_time);
  const from = clubTime(cells[0]?.startTime ?? start_time, 'hh:mma');
  const to = clubTime(cells.at(-1)?.endTime ?? end_time, 'hh:mma');
  const mayBeLate = booking.payment_status !== 'Refunded'; // nothing tells when it was cancelled
  // A Released booking is unpaid as well as cancelled, so it has no invoice however long ago it
  // ended.
  const isUnpaid = status === 'Confirmed' || status === 'Released';
  // Without `cost` the status stays plain 'Cancelled', even if money is on its way back.
  const isPaidBack = status === 'Cancelled' && cost !== undefined && bringsMoney(cost, booking, mayBeLate);
  return {
    cells,
    number: shortId(booking.id),
    times: `${from} - ${to}`,
    slot: `${clubTime(booking_date, 'DD MMM')}, ${from} - ${to}`,
    sport: sportOf(court?.game).value,
    status: isPaidBack ? 'Cancelled (Refund Initiated)' : statuses[status],
    bookedBy: bookedBy[razor_id],
    labels: [
      statuses[status],
      isAbove0(booking.reschedule) && 'Rescheduled',
      isAbove0(booking.extend) && 'Extended',
      booking.payment_status === 'Refunded' && 'Refunded',
    ].filter(label => typeof label === 'string'),
    isPending: status === 'Confirmed',
    isCancelled: statuses[status] === 'Cancelled',
    isUnpaid,
    isUpcoming: status === 'Paid' && starts >= now,
    hasInvoice: !isUnpaid && now > endsAt(booking_date, start_time, end_time),
  };
}

// What a club has not set never stands in the way.
export function bookingActions(booking: Booking, rules: ClubRules | undefined, now: Date) {
  const { facility, booking_date, start_time, reschedule = 0 } = booking;
  // `isUpcoming` needs the status Paid, so a booking that still waits for payment can't be
  // cancelled, moved or extended. `cancelsFree` and `movesFree` do not look at it: read them
  // together with `canCancel` and `canMove`.
  const { isUpcoming } = bookingView(booking, now);
  const start = startsAt(booking_date, start_time).getTime();
  // A cutoff of '120' before an 18:00 start gives 16:00. `canCancel` still holds at 16:00 sharp,
  // while a free cancellation with the same cutoff has ended by then. Left out, the cutoff is the
  // start itself.
  const before = (minutes: Numeric = 0) => start - Number(minutes) * 60_000;
  const time = now.getTime();
  return {
    canCancel: isUpcoming && time <= before(facility?.cancel_cutoff_button_disable_time),
    cancelsFree: time < before(facility?.cancellation_cutoff_time),
    canMove: isUpcoming && time <= before(facility?.reschedule_cutoff_button_disable_time),
    movesFree:
      time < before(facility?.reschedule_cutoff_time) &&
      reschedule < Number(facility?.no_of_reschedules ?? Infinity),
    canMoveByRule: isUpcoming && rules?.is_reschedule === true,
    canExtend: isUpcoming && rules?.extend === true,
  };
}
