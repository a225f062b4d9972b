export { default as BookingConfirmation } from './BookingConfirmation';
export { default as BookingDetails } from './BookingDetails';
export { default as BookingSummary } from './BookingSummary';
export { default as MyBookings } from './MyBookings';
export { default as AddPlayerForm } from './players/AddPlayerForm';
