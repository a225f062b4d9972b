export { default as BookCourt } from './BookCourt';
export { default as FacilityDetails } from './FacilityDetails';
export { default as CourtSlotBooking } from './slots/CourtSlotBooking';
export { default as ExtendSlots } from './slots/ExtendSlots';
export { default as RescheduleSlots } from './slots/RescheduleSlots';
export { default as SelectSlots } from './slots/SelectSlots';
