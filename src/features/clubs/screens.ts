export { default as BookCourt } from './BookCourt';
export { default as CourtSlotBooking } from './CourtSlotBooking';
export { default as FacilityDetails } from './FacilityDetails';
export { default as SelectSlots } from './SelectSlots';
