export { entryOf } from './checkout/choices';
export { entryPurchase } from './checkout/entryPurchase';
export { teamPurchase } from './checkout/teamEntry';
export { EventCard } from './EventCard';
export { eventsOf } from './eventView';
export { useEventRows } from './lists/useEventRows';
export { answerPartner } from './partners/answerPartner';
export { homeOf, tournamentSport } from './tournamentView';
