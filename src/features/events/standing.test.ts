/*
 * Checks the rules of standing as tables. `standingOf` gets an event, what is held and a fixed
 * time, and `heldOf` gets what is listed and the entries with their payments. Events are built by
 * spreading small fixtures over each other, so a row names just the fields that decide it.
 */
import type { ClubEvent, Registration } from '../../services/events';
import { heldOf, standingOf } from './standing';

const now = Date.parse('2030-06-01T12:00:00Z');
const open = { last_day_for_registration: '2030-06-01T12:01:00Z' };
/**
 * Equal to `now`, which pins that the last moment itself already counts as closed.
 */
const closed = { last_day_for_registration: '2030-06-01T12:00:00Z' };
/**
 * With the usual limit of 16, 15 players leave room and 16 fill the event.
 */
const filled = (registered_players: number, total_number_of_registration = 16) => ({
  registered_players,
  total_number_of_registration,
});
/**
 * One category for each letter: 'ab' gives [{ _id: 'a' }, { _id: 'b' }].
 */
const categories = (ids: string) => [...ids].map(_id => ({ _id }));
/**
 * The total of 0 shows that an event with categories isn't offered as free: its button stays
 * 'Register Now'.
 */
const three = { tournament_category_ids: categories('abc'), total: 0 };

// The second value is a boolean for an event without categories and the letters of the held ones
// otherwise. After closing time the first kind still reads as registered, while the second reads
// as closed even with all of 'abc' held.
test.each<[object, boolean | string, string, string, string]>([
  [{ ...open, total: 500 }, false, 'open', 'Register Now - 500 INR', ''],
  [{ ...open, total: 765.8199999999999 }, false, 'open', 'Register Now - 765.82 INR', ''],
  [{ ...open, total: 0 }, false, 'open', 'Register For Free', ''],
  [{}, false, 'open', 'Register Now', ''],
  [{ ...open, ...filled(15) }, false, 'open', 'Register Now', ''],
  [{ ...open, ...filled(16) }, false, 'closed', 'Bookings Closed', ''],
  [{ ...open, ...filled(16) }, true, 'registered', 'Already Registered', ''],
  [{ ...open, ...filled(16, 0) }, false, 'open', 'Register Now', ''], // no limit
  [{ ...open, total: 500 }, true, 'registered', 'Already Registered', ''],
  [{ ...closed, total: 500 }, true, 'registered', 'Already Registered', ''],
  [{ ...closed, total: 500 }, false, 'closed', 'Bookings Closed', ''],
  [{ ...open, ...three }, '', 'open', 'Register Now', 'abc'],
  [{ ...open, ...three }, 'b', 'open', 'Register In More Category', 'ac'],
  [{ ...open, ...three }, 'cab', 'registered', 'Already Registered', ''],
  [{ ...open, ...three }, 'abx', 'open', 'Register In More Category', 'c'], // one that the club has dropped
  [{ ...closed, ...three }, 'abc', 'closed', 'Bookings Closed', ''],
])('with %j and %j held, the player is %s', (event, has, is, button, left) => {
  const held = { isRegistered: has === true, categories: categories(typeof has === 'string' ? has : '') };
  expect(standingOf(event as ClubEvent, held, now)).toMatchObject({ is, button, left: categories(left) });
});

const unpaid = { payment_status: 'Pending', total_amount: '354.00' };
const paid = { payment_status: 'Completed', total_amount: '354.00' };
const free = { payment_status: 'Pending', total_amount: '0.00' };

test.each<[object[], boolean, string]>([
  [[], true, 'ab'], // entered by a partner
  [[unpaid], false, 'b'],
  [[unpaid, paid], true, 'ab'],
  [[free], true, 'ab'],
])('listed as entered, with the entries %j, is entered: %s', (entries, isRegistered, held) => {
  // Each entry is for category a, so b has none of its own and counts in each row, while a drops
  // out when its only entry is unpaid.
  const own = entries.map(entry => ({ ...entry, selected_category: ['a'] })) as Registration[];
  expect(heldOf(categories('ab'), own, false).isRegistered).toBe(isRegistered);
  expect(heldOf(categories('ab'), own, true).categories).toEqual(categories(held));
  // Entries alone don't make a player registered when nothing is listed.
  expect(heldOf([], own, false).isRegistered).toBe(false);
});
