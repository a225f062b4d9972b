// Club events, and the entries to them.
import type { ClubEvent, Registration, Tournament } from '../src/services/events.ts';
import { indiaDay, now } from './clock.ts';
import { stands, type Sold } from './entrySale.ts';
import { signature } from './ledger.ts';
import { refuse } from './operation.ts';
import { personOf } from './people.ts';
import { collection } from './store.ts';

// `registered_players` counts those who entered at the club's desk.
export const events = collection<ClubEvent>('events');

export const eventMatchGroups = collection<{ _id: string; event: string; name: string; matches: string[] }>(
  'eventMatchGroups',
  'event',
);

type Told = Pick<
  Registration,
  | 'team'
  | 'pair'
  | 'partner_user_id'
  | 'partner_status'
  | 'partner_from'
  | 'name'
  | 'mail_id'
  | 'phone'
  | 'coupon_name'
  | 'percentage'
  | 'main_category'
  | 'selected_category'
  | 'selected_package'
>;

// `user_id` is its host.
export interface Entry extends Sold, Told {
  places: 1 | 2; // that it has paid for
  /**
   * This stays inside the sandbox: entryShown takes it out of the answer.
   */
  formerHost?: string;
}

export const registrations = collection<Entry>(
  'registrations',
  'tournament_id',
  'user_id',
  'partner_user_id',
);

export const eventWith = (id: string) => events.get(id) ?? refuse(404, 'There is no such event.');

/**
 * An entry that `stands` turns down gets the same 404 as an unknown id, so the caller can't tell
 * the two apart.
 */
export function entryWith(id: string) {
  const entry = registrations.get(id);
  return entry && stands(entry) ? entry : refuse(404, 'There is no such registration.');
}

/**
 * Whole days are compared, not moments: on the day of `end_date` itself this is still false,
 * whatever the hour.
 */
export const hasEnded = ({ end_date }: ClubEvent | Tournament) =>
  indiaDay(new Date(end_date)) < indiaDay(now());

/**
 * Unlike hasEnded this compares moments, and the very instant counts as past. A date that can't be
 * parsed gives NaN, which makes the comparison false, so such an event doesn't count as past.
 */
export const isPastLastDay = ({ last_day_for_registration = '' }: ClubEvent) =>
  Date.parse(last_day_for_registration) <= now().getTime();

/**
 * Events that start at the same moment fall through to their ids, which keeps the order the same
 * from one call to the next.
 */
export const byStart = (one: ClubEvent | Tournament, other: ClubEvent | Tournament) =>
  Date.parse(one.start_date) - Date.parse(other.start_date) || one._id.localeCompare(other._id);

// Whom an entry counts for. Two who paired up have one each.
export const playersOf = ({ user_id, team, partner_user_id, partner_status }: Entry) =>
  team && partner_user_id && partner_status === 'Accepted' ? [user_id, partner_user_id] : [user_id];

export const completedIn = (tournament_id: string) => registrations.list({ tournament_id, state: 'entered' });

/**
 * This also finds the entry of somebody else that the player joined as an accepted partner,
 * because playersOf names both.
 */
export const entriesOf = (userId: string, eventId: string) =>
  completedIn(eventId).filter(entry => playersOf(entry).includes(userId));

// Without categories a player enters once; with them, once in each.
export const hasEntered = (userId: string, { _id, tournament_id, selected_category: wanted }: Entry) =>
  entriesOf(userId, tournament_id).some(
    other => other._id !== _id && (!wanted || wanted.some(id => other.selected_category?.includes(id))),
  );

/**
 * Places are summed, not entries: 10 from the desk and two entries with 2 places and 1 place make
 * 13.
 */
export const placesOf = (event: ClubEvent, entries: Entry[]) =>
  entries.reduce((sum, { places }) => sum + places, Number(event.registered_players ?? 0));

/**
 * Pass the stored event, not one that was already shown: its count would then include the entries
 * twice.
 */
export const eventShown = (event: ClubEvent): ClubEvent => ({
  ...event,
  registered_players: placesOf(event, completedIn(event._id)),
});

export function entryShown(entry: Entry) {
  // What is taken out here must not reach the answer as it is stored. The state, the ids of order
  // and payment and parts of the price come back below under other names.
  const { state, price, choice, places, formerHost, order_id, payment_id, ...told } = entry;
  const { user_id, partner_user_id, partner_status, name } = entry;
  const event = eventShown(eventWith(entry.tournament_id));
  // Who has a number is nobody's business until they have answered.
  const isUnnamed = name !== undefined && partner_status === 'Invited';
  // The order of the spreads matters: stored categories replace the empty default, and the
  // partner's id can only be hidden after `told` has brought it in. The total is turned from paise
  // into rupees, so 150050 becomes "1500.5".
  return {
    selected_category: [],
    ...told,
    ...(isUnnamed && { partner_user_id: undefined }),
    host_id: user_id,
    host: personOf(user_id),
    user: personOf(user_id),
    partner: isUnnamed ? { name } : partner_user_id ? personOf(partner_user_id) : undefined,
    manual: false,
    payment_status: state === 'entered' ? 'Completed' : 'Pending',
    payment_type: 'RazorPay',
    payment_id: payment_id ?? 'NA',
    razorpay_order_id: order_id,
    razorpay_signature: order_id && payment_id ? signature(order_id, payment_id) : 'NA',
    coupon: price.coupon !== undefined,
    total_amount: String(price.payable / 100),
    tournament: event,
    venue: event.venue,
    organizer: event.organizer,
  } satisfies Registration & { user: unknown };
}
