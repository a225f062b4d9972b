export { default as BookingConfirmation } from './BookingConfirmation';
export { default as BookingDetails } from './BookingDetails';
export { default as BookingSummary } from './BookingSummary';
export { default as ExtendSlots } from './change/ExtendSlots';
export { default as RescheduleSlots } from './change/RescheduleSlots';
export { default as MyBookings } from './MyBookings';
export { default as AddPlayerForm } from './players/AddPlayerForm';
