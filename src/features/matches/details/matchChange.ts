// What the owner changes of a match.
import type { Match } from '../../../services/matches';
import type { MatchChange } from '../../../services/matchPlay';
import type { Range } from '../../../ui/RangeSlider';
import { placeMatchSeats } from '../matchView';

export interface Move {
  player: string;
  to: number; // the seat
}

// Whoever sits there by now takes the player's seat. Players who sit there already, or have left, change nothing.
export function seatsAfter(match: Match, moves: Move[]) {
  const seats = placeMatchSeats(match);
  for (const { player, to } of moves) {
    const from = seats.findIndex(seat => seat?.user_id._id === player);
    if (from >= 0) [seats[from], seats[to]] = [seats[to], seats[from]];
  }
  return seats;
}

export const rangeOf = ({ min_rating = 1, max_rating = 3 }: Match): Range => [min_rating, max_rating];

export function changeOf(match: Match, moves: Move[]): MatchChange {
  const { match_mode, match_type, match_type2 } = match;
  const [min_rating, max_rating] = rangeOf(match);
  const before = placeMatchSeats(match);
  return {
    match_mode,
    match_type,
    match_type2,
    min_rating,
    max_rating,
    players_data: seatsAfter(match, moves).map((seat, index) =>
      seat || before[index] ? { ...seat, index } : {},
    ),
    players_change: moves.length > 0,
  };
}
