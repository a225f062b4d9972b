import type { Category } from '../services/tournaments';
import { standingIn } from './categoryStanding';

const open = {
  category_name: [],
  can_join: true,
  is_eligible: true,
  max_registration: 8,
  registration_count: 7,
};

test.each<[string, Partial<Category>, string | undefined]>([
  ['the last place', {}, 'open'],
  ['no maximum', { max_registration: undefined }, 'open'],
  ['entered', { can_join: false }, 'registered'],
  [
    'entered, full and closed',
    { can_join: false, registration_count: 8, booking_closed: true },
    'registered',
  ],
  ['no place', { registration_count: 8 }, 'full'],
  ['more teams than places', { registration_count: 9 }, 'full'],
  ['no place, and not for this player', { registration_count: 8, is_eligible: false }, 'full'],
  ['not for this player', { is_eligible: false }, 'not eligible'],
  ['not for this player, who can not join', { is_eligible: false, can_join: false }, 'not eligible'],
  ['too late', { booking_closed: true }, 'closed'],
  ['nothing said of the player', { is_eligible: undefined, can_join: undefined }, undefined],
])('%s', (_, differs, standing) => {
  expect(standingIn({ ...open, ...differs })).toBe(standing);
});
