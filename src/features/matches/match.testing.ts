import type { Match } from '../../services/matches';

const start = Date.parse('2026-07-12T23:00:00+05:30');
export const minutesIn = (minutes: number) => start + minutes * 60_000;

// The owner's, over midnight, a share for ₹250. Players are named by what they are; those named in `paid` have paid.
export function matchWith(seats: Record<number, string>, paid: string[], more: Partial<Match> = {}) {
  return {
    _id: 'match',
    user_id: 'owner',
    status: 'Paid',
    booking_date: '2026-07-12',
    start_time: '23:00',
    end_time: '00:30',
    startTimestamp: start,
    endTimestamp: minutesIn(90),
    match_mode: 'public',
    match_type: 'doubles',
    split_amount: 250_00,
    booking_players: Object.entries(seats).map(([index, _id]) => ({
      _id: `seat of ${_id}`,
      index: Number(index),
      user_id: { _id, firstname: _id },
      joined_type: 'Invited',
      razor_id: paid.includes(_id) ? `pay_${_id}` : 'NA',
      price: paid.includes(_id) ? 250_00 : 0,
    })),
    match_payment: paid.map(user_id => ({ user_id, amount: 250_00, razor_id: `pay_${user_id}` })),
    ...more,
  } as Match;
}
