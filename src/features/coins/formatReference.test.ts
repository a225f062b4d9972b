/*
 * Covers underscores, capitals already present, a hyphen, a missing reference, and "2nd", where no
 * word starts at the "n".
 */
import { formatReference } from './formatReference';

it.each([
  ['court_booking_cancelled', 'Court Booking Cancelled'],
  ['GST_refund', 'GST Refund'],
  ['2nd_sign-up', '2nd Sign-Up'],
  [undefined, ''],
])('%s reads "%s"', (reference, title) => expect(formatReference(reference)).toBe(title));
