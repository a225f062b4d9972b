import type { Match, MatchSeat } from '../services/matches';

// Is the seat taken? Who joins a split match by themselves has it only once the match lists them as a player.
export function checkUserPaid(
  seat: Partial<MatchSeat>, // an empty one has no fields
  match: Pick<Match, 'split_amount' | 'booking_players'>,
): boolean {
  if ((match.split_amount ?? 0) > 0 && seat.joined_type === 'Outsider') {
    return match.booking_players?.some(player => player.user_id?._id === seat.user_id?._id) ?? false;
  }
  return Object.keys(seat).length > 0;
}
