export type { Confirmation } from './BookingConfirmation';
export { bookingActions } from './bookingView';
export { bookingRequest, type Chosen } from './checkout/bookingRequest';
export { checkoutLines } from './checkout/checkoutLines';
export { orBooked } from './checkout/orBooked';
export { bringsMoney, keepsAll, lateCancellation } from './lateWords';
export { MyMatches } from './MyMatches';
export { useDecisions } from './useDecisions';
export { useBookingRows } from './useBookingRows';
