export type { Confirmation } from './BookingConfirmation';
export { bookingActions, bookingView, cellsOf } from './bookingView';
export { MyMatches } from './MyMatches';
export type { PaymentData } from './paymentData';
