export type { Confirmation } from './BookingConfirmation';
export { bookingActions, bookingView, cellsOf } from './bookingView';
export { useBookingRows, useMatchRows } from './myRows';
export { MyMatches } from './MyMatches';
export type { PaymentData } from './paymentData';
