export { EventCard } from './EventCard';
export { eventsOf } from './eventView';
