// What a match's record tells.
import { clubTime, endsAt, minutesDifference } from '../../rules/clubTime';
import { twoDecimals } from '../../rules/money';
import { checkUserPaid } from '../../rules/seats';
import { openSet, setsOf } from '../../rules/sets';
import type { Match, MatchSeat, SetScore } from '../../services/matches';

// Seats 0 and 1 are team 1, 2 and 3 team 2, the others extra players. The first who claims a seat has it.
export const placeMatchSeats = ({ booking_players = [] }: Match): (MatchSeat | undefined)[] =>
  Array.from({ length: 8 }, (_, seat) =>
    booking_players.find(({ index, user_id }) => index === seat && user_id),
  );

// Singles are played from the first seat of each team, and offer two extra seats.
export const teamSeats = ({ match_type }: Pick<Match, 'match_type'>) =>
  match_type === 'doubles'
    ? [
        [0, 1],
        [2, 3],
      ]
    : [[0], [2]];

export function extraSeats(match: Match) {
  const offered = match.match_type === 'doubles' ? 4 : 2;
  const extra = placeMatchSeats(match).slice(4);
  const taken = extra.filter(seat => seat !== undefined);
  return { taken, offered, hasFree: extra.slice(0, offered).includes(undefined) };
}

export const courtPlayer = (match: Match, seat: MatchSeat | undefined) =>
  seat && checkUserPaid(seat, match) ? seat.user_id : undefined;

export const hasPaid = ({ booking_players = [] }: Match, playerId: string) =>
  booking_players.some(
    ({ user_id, razor_id, price = 0 }) => user_id?._id === playerId && razor_id !== 'NA' && price > 0,
  );

export const isOver = ({ booking_date, start_time, end_time }: Match, now: number) =>
  now >= endsAt(booking_date, start_time, end_time).getTime();

// Free seats can be taken from when the match is paid until it is over.
export const canTakeSeat = (match: Match, now: number) => match.status === 'Paid' && !isOver(match, now);

// Paise; 0 when the owner has paid the court, whatever share was recorded at first.
export const shareOf = ({ splited_amount, split_amount }: Match) =>
  Number(split_amount) === 0 ? 0 : splited_amount || split_amount || 0;

// '450.00'
export const playerShare = (match: Match) => (shareOf(match) ? twoDecimals(shareOf(match)) : undefined);

export const levelsOf = ({ min_rating = 0, max_rating = 0 }: Match) =>
  `${Number(min_rating).toFixed(1)} - ${Number(max_rating).toFixed(1)}`;

export const scoreOf = ({ match_score }: Pick<Match, 'match_score'>): SetScore[] =>
  match_score?.length ? setsOf(match_score) : [openSet, openSet, openSet];

export type Team = NonNullable<Match['winnerTeam']>;

// Nobody has won while a set is open.
export function winnerOf(sets: SetScore[]): Team | undefined {
  if (sets.some(({ score1, score2 }) => score1 === '-' || score2 === '-')) return undefined;
  const lead = sets.reduce((sum, { score1, score2 }) => sum + Math.sign(Number(score1) - Number(score2)), 0);
  return lead === 0 ? undefined : lead > 0 ? 'Team 1' : 'Team 2';
}

const statuses = new Map([
  ['Paid', 'Success'],
  ['Released', 'Released'],
  ['Cancelled', 'Cancelled'],
]);

export const statusOf = ({ status, payment_type }: Match) =>
  status === 'Cancelled' && payment_type === 'Refunded' ? 'Refunded' : (statuses.get(status) ?? 'Pending');

// A paid match that has begun waits for its score until another player has approved it.
export const wantsScore = ({ status, match_score_approved, startTimestamp }: Match, now: number) =>
  status === 'Paid' && !match_score_approved && now - startTimestamp >= 60_000;

// An apostrophe within a word begins no new one: "Women's".
export const titleCased = (text: string) =>
  text.replace(/(^|[^\p{L}\w'’])['’]?\p{L}/gu, start => start.toUpperCase());

// 'Court 2 (Indoor)'
export const courtName = (name = '', type?: string) => titleCased(type ? `${name} (${type})` : name);

export function timesOf({ booking_date, start_time, end_time, match_type2 = '', match_type }: Match) {
  return {
    date: clubTime(booking_date, 'ddd Do MMM'),
    start: clubTime(start_time, 'hh:mma'),
    length: start_time && end_time ? `${minutesDifference(start_time, end_time)} min` : 'Invalid time',
    kind: titleCased(`${match_type2} ${match_type ?? ''}`.trim()),
  };
}
