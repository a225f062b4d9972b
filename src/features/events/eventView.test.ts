import type { ClubEvent } from '../../services/events';
import { eventDates, eventsOf, eventTimes } from './eventView';

test.each([
  ['2026-07-12', '2026-07-12', 'Sun, 12 Jul 2026'],
  ['2026-12-31', '2027-01-02', 'Thu, 31 Dec - Sat, 02 Jan 2027'],
])('from %s to %s is %s', (start_date, end_date, dates) => {
  expect(eventDates({ start_date, end_date })).toBe(dates);
});

test('an event shows its hours, and is found by each of its sports', () => {
  expect(eventTimes({ start_time: '08:00', end_time: '18:30' })).toBe('08:00am - 06:30pm');
  expect(eventTimes({})).toBe('');
  const sports = ['[{"value":"PADEL"},{"value":"pickleball"}]', '[{"value":"padel"}]', '', '{'];
  const events = sports.map(tournament_type => ({ tournament_type }) as ClubEvent);
  expect(eventsOf(events, 'Padel')).toEqual(events.slice(0, 2));
  expect(eventsOf(events, 'Pickleball')).toEqual(events.slice(0, 1));
  expect(eventsOf(events, '')).toEqual(events);
});
