// Where a player stands with a club event.
import { rounded } from '../../rules/rounded';
import type { ClubEvent, EventCategory, Registration } from '../../services/events';

// What the player has entered.
export interface Held {
  isRegistered: boolean; // in an event without categories
  categories: EventCategory[];
}

export interface Standing {
  is: 'registered' | 'closed' | 'open';
  button: string;
  held: EventCategory[];
  left: EventCategory[];
}

// An entry whose payment was given up stays "Pending" and keeps nobody out. So may one that cost nothing, and it counts.
export const isUnpaid = ({ payment_status, total_amount }: Registration) =>
  payment_status === 'Pending' && Number(total_amount) !== 0;

// The services list what the player has entered in the event without saying whether it is paid: their `entries` do.
export function heldOf(listed: { _id: string }[], entries: Registration[], byCategory: boolean): Held {
  const counts = (own: Registration[]) => own.length === 0 || !own.every(isUnpaid);
  if (!byCategory) return { isRegistered: listed.length > 0 && counts(entries), categories: [] };
  const categories = listed.filter(({ _id }) =>
    counts(entries.filter(({ selected_category }) => selected_category?.includes(_id))),
  );
  return { isRegistered: false, categories };
}

export const hasCategories = ({ tournament_category_ids = [] }: ClubEvent) =>
  tournament_category_ids.length > 0;

export function standingOf(
  event: ClubEvent,
  { isRegistered, categories: held }: Held,
  now: number,
): Standing {
  const { tournament_category_ids: all = [], last_day_for_registration = '', total } = event;
  const most = Number(event.total_number_of_registration ?? 0);
  const isFull = most > 0 && Number(event.registered_players ?? 0) >= most;
  const left = all.filter(({ _id }) => !held.some(category => category._id === _id));
  const stands = (is: Standing['is'], button: string) => ({ is, button, held, left });

  if (all.length === 0 && isRegistered) return stands('registered', 'Already Registered');
  if (isFull || Date.parse(last_day_for_registration) <= now) return stands('closed', 'Bookings Closed');
  if (all.length === 0 && total !== undefined) {
    return stands('open', Number(total) === 0 ? 'Register For Free' : `Register Now - ${rounded(total)} INR`);
  }
  if (left.length === all.length) return stands('open', 'Register Now');
  return left.length
    ? stands('open', 'Register In More Category')
    : stands('registered', 'Already Registered');
}
