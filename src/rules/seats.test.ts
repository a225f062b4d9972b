import type { MatchSeat } from '../services/matches';
import { checkUserPaid } from './seats';

const seat = (joined_type: MatchSeat['joined_type'], player = 'asha'): MatchSeat => ({
  _id: `seat of ${player}`,
  index: 1,
  joined_type,
  user_id: { _id: player, firstname: player, lastname: '' },
});
const listed = [seat('Outsider', 'ravi'), seat('Outsider')];

it.each([
  ['an empty seat', {}, { split_amount: 0 }, false],
  ['an empty seat of a split match', {}, { split_amount: 25000, booking_players: listed }, false],
  ['any player where the owner paid', seat('Outsider'), {}, true],
  ['an invited player of a split match', seat('Invited'), { split_amount: 25000 }, true],
  ['a listed player who joined', seat('Outsider'), { split_amount: 25000, booking_players: listed }, true],
  [
    'a player who is not listed',
    seat('Outsider', 'mira'),
    { split_amount: 25000, booking_players: listed },
    false,
  ],
  ['a match without a list', seat('Outsider'), { split_amount: 25000 }, false],
])('%s', (_, taken, match, paid) => expect(checkUserPaid(taken, match)).toBe(paid));
