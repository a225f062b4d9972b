export { EventCard } from './EventCard';
export { eventsOf } from './eventView';
export { useEventRows } from './useEventRows';
