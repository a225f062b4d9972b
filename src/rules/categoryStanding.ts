import type { Category } from '../services/tournaments';

export type CategoryStanding = 'registered' | 'full' | 'not eligible' | 'closed' | 'open';

export const isFull = ({ registration_count = 0, max_registration = Infinity }: Category) =>
  Number(registration_count) >= Number(max_registration);

// Where the signed-in player stands in a tournament's category: only an open one can be entered. None where the services
// don't say whether the player is eligible.
export function standingIn(category: Category): CategoryStanding | undefined {
  const { can_join, is_eligible, booking_closed } = category;
  if (is_eligible && !can_join) return 'registered';
  if (isFull(category)) return 'full';
  if (is_eligible === false) return 'not eligible';
  if (booking_closed) return 'closed';
  return is_eligible ? 'open' : undefined;
}
