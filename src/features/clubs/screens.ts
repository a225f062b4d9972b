// One door for all club pages: what they share comes with the first of them, not with the app's start.
export { default as BookCourt } from './BookCourt';
export { default as FacilityDetails } from './FacilityDetails';
export { default as CourtSlotBooking } from './slots/CourtSlotBooking';
export { default as ExtendSlots } from './slots/ExtendSlots';
export { default as RescheduleSlots } from './slots/RescheduleSlots';
export { default as SelectSlots } from './slots/SelectSlots';
