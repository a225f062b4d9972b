export type { Confirmation } from './BookingConfirmation';
export { bookingActions, bookingView, cellsOf } from './bookingView';
export { bookingRequest, type Chosen } from './checkout/bookingRequest';
export { checkoutLines } from './checkout/checkoutLines';
export { bringsMoney, keepsAll, lateCancellation } from './lateWords';
export { MyMatches } from './MyMatches';
export type { PaymentData } from './paymentData';
export { useDecisions } from './useDecisions';
export { useBookingRows } from './useBookingRows';
