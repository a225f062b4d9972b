export { byName, cellsAt, chosenOffer, courtOffers, type CourtOffer } from './courtOffers';
export type { Selection } from './selection';
export { SlotPicker } from './SlotPicker';
export { extension, newBooking, newMatch, reschedule } from './slotRules';
export { useAvailability } from './useAvailability';
