import { clubs, courts } from '../clubs.ts';
import { daysLater, during, indiaDay } from '../clock.ts';
import { bookingsOf, bookingWith, buyCourt, isComing } from '../courtBookings.ts';
import { coupons, priceOf } from '../courtPrices.ts';
import { pay, recordPayment } from '../ledger.ts';
import { fullName, users } from '../people.ts';
import { addPlayers, answerInvitation } from '../services/bookingPlayers.ts';
import { seededId } from '../store.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';

export const userWith = (number: number) => {
  const user = users.get(personId(number));
  if (!user) throw new Error(`Nobody has the number ${number}`);
  return user;
};

interface SeededBooking {
  by: number;
  club: string;
  court: string;
  inDays: number;
  times: string[];
  accepted?: number[];
}

function book({ by, club: name, court: courtName, inDays, times, accepted = [] }: SeededBooking, now: Date) {
  const user = userWith(by);
  const club = clubs.get(clubId(name));
  const court = courts.find({ facility_id: club?._id, name: courtName });
  if (!club || !court) throw new Error(`${name} has no ${courtName}`);
  const byCash = { pass: false, imembership: false, quillocoins: false, pay_at_facility: false };
  const wanted = { court: court._id, day: indiaDay(daysLater(now, inDays)), times };
  const answer = buyCourt({
    kind: 'booking',
    user,
    club,
    wanted,
    choice: [wanted, byCash],
    price: cells => priceOf(cells, { user_id: user._id, club, coins: 0, now }, byCash),
  });
  const [order] = [answer].flat();
  if (!order || !('order_id' in order) || !order.order_id) throw new Error(`${name} is not free`);
  recordPayment(user, pay(order.order_id));

  const booking = bookingWith(order._id);
  const players = accepted.map(number => {
    const player = userWith(number);
    return { user_id: player._id, name: fullName(player) };
  });
  addPlayers(booking, players);
  players.forEach(({ user_id }) => answerInvitation(booking._id, user_id, 'Accepted'));
}

// The first player always has something to look forward to.
export function seedComingBooking(now: Date) {
  if (bookingsOf(personId(1)).some(booking => isComing(booking) && !booking.isMatch)) return;
  const times = ['19:00', '19:30'];
  const game = { by: 1, club: 'Baseline Padel Club', court: 'Court 2', inDays: 3, times, accepted: [2] };
  during(daysLater(now, -7), () => book(game, now));
}

export function seedBookings(now: Date) {
  const times = ['18:00', '18:30', '19:00'];
  const game = { by: 1, club: 'Baseline Padel Club', court: 'Court 1', inDays: -4, times, accepted: [4] };
  during(daysLater(now, -11), () => book(game, now));
}

// Of a percentage, or of rupees when `is_fixed`.
const seededCoupons = [
  { coupon_name: 'SAVE10', percentage: 10, uses: 100 },
  { coupon_name: 'FLAT200', percentage: 200, is_fixed: true, uses: 100 },
  { coupon_name: 'FREEGAME', percentage: 100, uses: 1 },
];

export const seedCoupons = () =>
  seededCoupons.forEach(coupon =>
    coupons.put({ _id: seededId(`coupon ${coupon.coupon_name}`), coupon_type: 'Booking', ...coupon }),
  );
