/*
 * Seeds matches by buying them through the same purchase, payment and seat functions that the
 * sandbox offers, instead of writing finished records. For each seeded match it is first decided
 * whether a new round is due; then the owner buys and pays, the other players are seated, and the
 * score and seed name are added last. Clubs, courts and people have to exist before, since the
 * purchase looks them up.
 */
import type { Match } from '../../src/services/matches.ts';
import { daysLater, during, indiaDay } from '../clock.ts';
import { clubWith, courts } from '../clubs.ts';
import { bookings } from '../courtBookings.ts';
import { pay, recordPayment } from '../ledger.ts';
import { isOver, matches, matchWith } from '../matches.ts';
import { buyMatch } from '../matchPurchase.ts';
import { invite, putSeat, takeSeat } from '../matchSeats.ts';
import { notifications } from '../services/notifications.ts';
import { seededId } from '../store.ts';
import { userWith } from './bookings.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';

interface SeededMatch extends Partial<
  Pick<Match, 'match_mode' | 'match_type' | 'match_type2' | 'winnerTeam'>
> {
  /**
   * Kept on the match as its seed, by which the next seeding finds earlier rounds, and also the
   * source of matchId.
   */
  name: string;
  /**
   * Days count from today, and a negative number means that the match has been played.
   */
  at: [club: string, court: string, inDays: number, ...times: string[]];
  level: [from: number, to: number];
  /**
   * Keys are seat indexes, and those above 3 are extra seats. Seat 0 must be there, because buy
   * takes the owner from it.
   */
  seats: Record<number, number>; // which player sits where; the owner on the first seat
  /**
   * These players must stand in seats too: buy meets them only while it goes through the seats.
   */
  invited?: number[]; // who has not answered yet
  isSplit?: boolean;
  score?: [string, string][];
}

const regulars = [7, 14, 6, 3, 5];

// Played and approved, and won by the first team: they are the figures of a profile.
const results: [daysAgo: number, court: string, mode: 'public' | 'private', players: number[]][] = [
  [4, 'Court 2', 'private', [6, 1, 2, 4]],
  [6, 'Court 9', 'public', [7, 2, 1, 4]],
  [15, 'Court 2', 'public', [6, 1, 2, 7]],
  [20, 'Court 2', 'private', [6, 2, 7, 14]],
];

/**
 * In the rows made from results, spreading the list of players gives the seats: [6, 1, 2, 4]
 * becomes { 0: 6, 1: 1, 2: 2, 3: 4 }, so player 6 is the owner.
 */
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
    name: 'paid by its owner',
    at: ['Night Owl Pickleball', 'Court 2', 4, '07:00'],
    match_mode: 'private',
    level: [2, 4],
    seats: { 0: 4 },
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
  {
    name: 'his own',
    at: ['Whitefield Racket Park', 'Court 5', 5, '07:00', '07:30'],
    match_mode: 'private',
    level: [2, 4.5],
    seats: { 0: 1, 1: 2, 2: 4, 4: 6 },
    isSplit: true,
  },
  {
    name: 'without a score',
    at: ['Night Owl Pickleball', 'Court 1', -2, '20:00'],
    match_type2: 'mixed',
    level: [2, 5],
    seats: { 0: 4, 1: 1, 2: 2, 3: 5 },
    isSplit: true,
  },
  ...results.map(([daysAgo, court, match_mode, players]): SeededMatch => ({
    name: `result ${daysAgo}`,
    at: ['Whitefield Racket Park', court, -daysAgo, '18:00', '18:30'],
    match_mode,
    level: [1, 6],
    seats: { ...players },
    score: [
      ['6', '4'],
      ['6', '3'],
    ],
    winnerTeam: 'Team 1',
  })),
  // Before work, on most days: more than one page of them.
  ...Array.from({ length: 22 }, (_, at): SeededMatch => {
    // Two matches share a day but not a court: 0 and 1 are both on day 3, on Court 4 and Court 12,
    // and 21 is on day 13. So these mornings never compete with each other for a court.
    const isPadel = at % 2 === 0;
    // Neighbours in the list, wrapping at its end: morning 4 belongs to player 5, with player 7 as
    // the other.
    const [owner = 0, other = 0] = [0, 1].map(seat => regulars[(at + seat) % regulars.length]);
    // Morning 5, for example: levels 2 to 4.5, player 7 as owner, player 14 on seat 2, and not
    // split, since 5 % 5 is 0.
    return {
      name: `morning ${at}`,
      at: [
        'Whitefield Racket Park',
        isPadel ? 'Court 4' : 'Court 12',
        3 + Math.floor(at / 2),
        '06:00',
        '06:30',
      ],
      level: [1 + (at % 4), 3.5 + (at % 4)],
      seats: at % 3 ? { 0: owner, 2: other } : { 0: owner },
      isSplit: at % 5 > 0,
    };
  }),
];

/**
 * Other seeds use this to link to a match before or after it is bought, so the names they pass
 * must match those above.
 */
export const matchId = (name: string) => seededId(`match ${name}`);

// They follow today's date: one that is over is played again, if its court is free.
export function seedMatches(now: Date) {
  for (const seeded of seededMatches) {
    const before = matches.list({ seed: seeded.name });
    const isPast = seeded.at[2] < 0;
    // A past match is bought once and then left alone. A coming one is bought again when all its
    // rounds are over, which also holds for an empty list. The purchase is dated at least a week
    // back, and before the day of play: -20 gives -21, while -4 and 1 both give -7.
    if (isPast ? before.length === 0 : before.every(isOver))
      during(daysLater(now, Math.min(seeded.at[2] - 1, -7)), () => buy(seeded, now));
  }
}

// Through the ledger, as players would: what was paid can be paid back.
function buy(
  { name, at, level, seats, invited = [], isSplit = false, score, winnerTeam, ...own }: SeededMatch,
  now: Date,
) {
  const [clubName, courtName, inDays, ...times] = at;
  const club = clubWith(clubId(clubName));
  const court = courts.find({ facility_id: club._id, name: courtName });
  if (!court) throw new Error(`${clubName} has no ${courtName}`);
  const owner = userWith(seats[0] ?? 0);
  // The result may be one purchase or a list, and flat makes both a list to take the first from.
  // The known id goes to the first round only; later rounds pass undefined, so links by matchId
  // keep pointing at the first. Settings of the seed come last and override 'public', 'doubles'
  // and 'open'.
  const [bought] = [
    buyMatch({
      _id: bookings.get(matchId(name)) ? undefined : matchId(name),
      user: owner,
      club,
      wanted: { court: court._id, day: indiaDay(daysLater(now, inDays)), times },
      payment: { pass: false, imembership: false, quillocoins: false, pay_at_facility: false },
      split: isSplit,
      settings: {
        match_mode: 'public',
        match_type: 'doubles',
        match_type2: 'open',
        min_rating: level[0],
        max_rating: level[1],
        ...own,
      },
      invited: [],
    }),
  ].flat();
  // Without an order there is nothing to pay or fill. The seed name isn't set either, so the next
  // seeding tries again.
  if (!bought || !('_id' in bought) || !bought.order_id) return;
  const { _id } = bought;
  recordPayment(owner, pay(bought.order_id));

  // Integer keys are listed in ascending order, so slice(1) leaves out exactly seat 0, where the
  // owner already sits.
  for (const [seat, player] of Object.entries(seats).slice(1)) {
    const index = Number(seat);
    // An invited player gets no seat by payment here. In 'invitation', player 1 is only asked for
    // seat 2, while player 6 joins on seat 1.
    if (invited.includes(player)) invite(owner, matchWith(_id), personId(player), index);
    else if (index > 3) seatExtra(_id, personId(player), index);
    else join(_id, player, index);
  }
  // A score alone stays unapproved, as in 'played', where a seeded notice asks player 1 about it.
  // Only a seed with a winner is marked as approved.
  matches.change(_id, {
    seed: name,
    ...(score && { match_score: score.map(([score1, score2]) => ({ score1, score2 })), scoreBy: owner._id }),
    ...(winnerTeam && { winnerTeam, match_score_approved: true }),
  });
  // Drops every notice about this booking, so notices seeded by hand for a match have to be
  // written after this.
  notifications.remove({ booking_id: _id });
}

/**
 * Puts the player straight on the seat as accepted, with no payment, unlike join.
 */
const seatExtra = (match: string, user_id: string, index: number) =>
  putSeat(match, {
    _id: seededId(`${match} ${index}`),
    index,
    user_id,
    joined_type: 'Invited',
    invite: 'Accepted',
  });

function join(match: string, player: number, index: number) {
  const user = userWith(player);
  // The share is read from the match at this moment, and paid wholly in cash. Only an answer with
  // an order leads to a payment.
  const answer = takeSeat(user, match, {
    index,
    cash: matchWith(match).split_amount,
    coins: 0,
    isMember: false,
  });
  if (answer && 'order_id' in answer && answer.order_id) recordPayment(user, pay(answer.order_id));
}
