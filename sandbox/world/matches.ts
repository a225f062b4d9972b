import type { Match, SetScore } from '../../src/services/matches.ts';
import { daysLater, indiaDay } from '../clock.ts';
import { clubs, courts } from '../clubs.ts';
import { bookings } from '../courtBookings.ts';
import { cellsOf, takeCells } from '../courtCells.ts';
import { matches } from '../matches.ts';
import { seededId } from '../store.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';

interface SeededMatch extends Partial<Pick<Match, 'match_mode' | 'match_type' | 'match_type2'>> {
  name: string;
  at: [club: string, court: string, inDays: number, ...times: string[]];
  level: [from: number, to: number];
  seats: Record<number, number>; // which player sits where; the owner on the first seat
  invited?: number[]; // who has not answered yet
  isSplit?: boolean;
  score?: [string, string][];
}

const seededMatches: SeededMatch[] = [
  {
    name: 'evening with friends',
    at: ['The Glass Court', 'Court 1', 1, '21:00', '21:30', '22:00'],
    match_mode: 'private',
    level: [2.5, 4],
    seats: { 0: 2, 1: 1, 2: 4 },
    isSplit: true,
  },
  {
    name: 'Sunday singles',
    at: ['Night Owl Pickleball', 'Court 2', 3, '07:00'],
    match_mode: 'private',
    match_type: 'singles',
    level: [2, 4],
    seats: { 0: 4, 2: 1 },
  },
  {
    name: 'invitation',
    at: ['Whitefield Racket Park', 'Court 6', 2, '19:00', '19:30', '20:00'],
    match_mode: 'private',
    level: [2, 4],
    seats: { 0: 2, 1: 6, 2: 1 },
    invited: [1],
    isSplit: true,
  },
  {
    name: 'mixed doubles',
    at: ['Whitefield Racket Park', 'Court 3', 1, '20:00', '20:30', '21:00'],
    match_type2: 'mixed',
    level: [2.5, 4],
    seats: { 0: 14, 1: 7, 2: 6, 4: 5 },
    isSplit: true,
  },
  {
    name: 'sunrise',
    at: ['Jayanagar Sports House', 'Pickle 1', 2, '06:30', '07:00'],
    match_type: 'singles',
    level: [3, 5],
    seats: { 0: 7 },
  },
  {
    name: 'full house',
    at: ['Jayanagar Sports House', 'Padel 1', 4, '19:00', '19:30', '20:00', '20:30'],
    match_type2: 'mens',
    level: [1, 3.5],
    seats: { 0: 3, 1: 5 },
    isSplit: true,
  },
  {
    name: 'sea breeze',
    at: ['Bandra Padel Terrace', 'Court 1', 1, '19:00', '19:30'],
    level: [3, 5.5],
    seats: { 0: 9, 1: 10 },
    isSplit: true,
  },
  {
    name: 'played',
    at: ['Whitefield Racket Park', 'Court 7', -1, '18:00', '18:30'],
    match_mode: 'private',
    level: [2, 4],
    seats: { 0: 2, 1: 6, 2: 1, 3: 4 },
    score: [
      ['4', '6'],
      ['6', '3'],
      ['5', '7'],
    ],
  },
];

export const matchId = (name: string) => seededId(`match ${name}`);

// They follow today's date, as the clubs do.
export function seedMatches(now: Date) {
  for (const { name, at, level, seats, invited = [], isSplit, score, ...own } of seededMatches) {
    const [clubName, courtName, inDays, ...times] = at;
    const club = clubs.get(clubId(clubName));
    const court = club && courts.find({ facility_id: club._id, name: courtName });
    if (!court) throw new Error(`${clubName} has no ${courtName}`);
    const _id = matchId(name);
    const players = Object.entries(seats);
    const userId = personId(seats[0] ?? 0);
    const cells = cellsOf(
      club,
      { court: court._id, day: indiaDay(daysLater(now, inDays)), times },
      userId,
      now,
    );

    const price = cells.reduce((sum, cell) => sum + cell.price * 118, 0);
    const places = own.match_type === 'singles' ? 2 : 4;
    const split_amount = isSplit ? Math.round(price / places) : 0;

    bookings.put({
      _id,
      userId,
      club: club._id,
      cells,
      status: 'Paid',
      isMatch: true,
      moves: 0,
      extensions: 0,
    });
    takeCells(club._id, cells, { booking: _id, userId, isPaid: true });
    matches.put({
      _id,
      match_mode: 'public',
      match_type: 'doubles',
      match_type2: 'open',
      min_rating: level[0],
      max_rating: level[1],
      split_amount,
      match_score: score?.map(([score1, score2]): SetScore => ({ score1, score2 })),
      ...own,
      seats: players.map(([seat, player]) => {
        const isInvited = invited.includes(player);
        return {
          _id: seededId(`seat ${seat} ${_id}`),
          index: Number(seat),
          user_id: personId(player),
          joined_type: isInvited ? 'Invited' : 'Outsider',
          ...(isInvited && { invite: 'Invited' }),
          razor_id: isInvited ? 'NA' : `pay_${seededId(`${player} ${_id}`)}`,
          price: isInvited ? 0 : split_amount || price,
        };
      }),
    });
  }
}
