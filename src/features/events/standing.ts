// Where a player stands with a club event.
import type { ClubEvent, EventCategory } from '../../services/events';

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

export const hasCategories = ({ tournament_category_ids = [] }: ClubEvent) =>
  tournament_category_ids.length > 0;

export function standingOf(
  event: ClubEvent,
  { isRegistered, categories: held }: Held,
  now: number,
): Standing {
  const { tournament_category_ids: all = [], last_day_for_registration = '', total } = event;
  const { registered_players = 0, total_number_of_registration: most = 0 } = event;
  const isFull = most > 0 && registered_players >= most;
  const left = all.filter(({ _id }) => !held.some(category => category._id === _id));
  const stands = (is: Standing['is'], button: string) => ({ is, button, held, left });

  if (all.length === 0 && isRegistered) return stands('registered', 'Already Registered');
  if (isFull || Date.parse(last_day_for_registration) <= now) return stands('closed', 'Bookings Closed');
  if (all.length === 0 && total !== undefined) {
    return stands('open', Number(total) === 0 ? 'Register For Free' : `Register Now - ${total} INR`);
  }
  if (left.length === all.length) return stands('open', 'Register Now');
  return left.length
    ? stands('open', 'Register In More Category')
    : stands('registered', 'Already Registered');
}
