/*
 * Sells, extends, moves, cancels and lists court bookings over the operations at the bottom.
 * Calculations and purchases both turn the request's cells into one court, one day and a list of
 * times. A purchase also carries the sums that the user agreed to, and a price callback that
 * checks the booking's state and works out the price from the cells it is handed. Bookings that
 * belong to somebody are fetched through ownBooking before anything is done with them.
 */
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { BookedSlot } from '../../src/services/bookings.ts';
import { minutes } from '../clock.ts';
import {
  bookingsOf,
  buyCourt,
  calculationFor,
  cancel,
  clubOf,
  endOf,
  isComing,
  ownBooking,
  priceOfMove,
  quoteFor,
  recordOf,
  startOf,
  type CourtBooking,
} from '../courtBookings.ts';
import { clubWith, courts } from '../clubs.ts';
import { spendableCoins } from '../coins.ts';
import { cellsOf, gridOf } from '../courtCells.ts';
import { calculationOf, couponFor, priceOf, type Agreed, type Payment } from '../courtPrices.ts';
import { recordPayment } from '../ledger.ts';
import { buyMatch } from '../matchPurchase.ts';
import { operation, Refusal, refuse } from '../operation.ts';
import { changeMatch, matchChange, matchSettings } from './matches.ts';

const day = z.string().regex(/^\d{4}-\d\d-\d\d$/, 'This is no date.');
const cell = z.object({ court_id: z.string(), date: day, startTime: z.string().regex(/^\d\d:\d\d$/) });
const cells = z.array(cell).max(48);

/**
 * Court and day are taken from the first cell, the other cells add nothing but their times. With
 * no cells at all, court and day are empty strings and the list of times is empty.
 */
const wantedIn = (chosen: z.infer<typeof cells>) => ({
  court: chosen[0]?.court_id ?? '',
  day: chosen[0]?.date ?? '',
  times: chosen.map(({ startTime }) => startTime),
});

const priceRequest = z.object({
  slotData: cells,
  quillocoins: z.boolean(),
  pass: z.boolean(),
  imembership: z.boolean(),
  coupon: z.boolean(),
  couponData: z.object({ coupon_name: z.string().optional() }),
  pay_at_facility: z.boolean(),
  facility_id: z.string(),
});

const sums = z.object({
  quillocoin_paid_type: z.string(),
  quillocoin_used: z.number(),
  total_amount: z.number(),
});

const bookingRequest = sums.extend({
  facility_id: z.string(),
  slot_ids: cells,
  payment_type: z.string(),
  pay_at_facility: z.boolean(),
  coupon: z.boolean(),
  coupon_name: z.string().optional(),
});

/**
 * Both shapes are spread into one flat object, as the request mixes payment and match settings on
 * one level. Where names meet, the later spread wins.
 */
const matchRequest = z.object({
  ...bookingRequest.shape,
  ...matchSettings.shape,
  split: z.boolean(),
  allow_outsiders: z.boolean(),
  bookedPlayers: z.array(z.object({ userId: z.string().optional(), index: z.number().int() })).max(4),
});

/**
 * Translates the request's words into the choice that priceOf understands. A coupon name counts
 * only when the coupon flag is set, and any coin type other than "none" means that coins are
 * wanted.
 */
const paymentOf = (body: z.infer<typeof bookingRequest>): Payment => ({
  coupon: body.coupon ? body.coupon_name : undefined,
  pass: body.payment_type === 'membership',
  imembership: body.payment_type === 'imembership',
  quillocoins: body.quillocoin_paid_type !== 'none',
  pay_at_facility: body.pay_at_facility,
});

// Fully paid with coins, the request names the whole price.
const agreedIn = ({ quillocoin_paid_type, quillocoin_used, total_amount }: z.infer<typeof sums>): Agreed => ({
  cash: quillocoin_paid_type === 'full' ? 0 : total_amount,
  coins: quillocoin_used,
});

/**
 * Serves new bookings and extensions alike. With a booking given, its club outranks the
 * facility_id of the request.
 */
function book(user: User, now: Date, body: z.infer<typeof bookingRequest>, booking?: CourtBooking) {
  const club = clubWith(booking?.club ?? body.facility_id);
  const chosen = paymentOf(body);
  // An extension request may repeat the times already booked. If the booking holds 10:00 and the
  // request names 10:00 and 11:00, only 11:00 is left as wanted, while choice keeps the full list.
  // A new booking holds nothing, so nothing is filtered out.
  const held = booking?.cells.map(({ startTime }) => startTime) ?? [];
  return buyCourt({
    kind: booking ? 'extension' : 'booking',
    user,
    club,
    booking,
    wanted: wantedIn(body.slot_ids.filter(({ startTime }) => !held.includes(startTime))),
    choice: [wantedIn(body.slot_ids), chosen],
    agreed: agreedIn(body),
    // canGrow needs the cells with their end times, which the request does not carry, so the check
    // sits here, before the price is worked out.
    price(cells) {
      if (booking && !canGrow(booking, cells, now))
        refuse(409, 'This booking can not be extended like this.');
      const by = { user_id: user._id, club, coins: spendableCoins(user._id), now };
      return priceOf(cells, by, chosen);
    },
  });
}

/**
 * The first new cell must continue the last booked one on the same court and day: after a cell
 * that ends at 11:00 it has to start at 11:00. Only the first cell is compared here.
 */
function canGrow(booking: CourtBooking, [first]: BookedSlot[], now: Date) {
  const last = booking.cells.at(-1);
  const isNext =
    first?.court_id === last?.court_id && first?.date === last?.date && first?.startTime === last?.endTime;
  // A match can still grow while it is being played, any other booking only until it starts.
  const until = booking.isMatch ? endOf(booking) : startOf(booking);
  return isNext && booking.status === 'Paid' && until >= now.getTime();
}

/**
 * A booking moves as a whole, to just as many cells as it has. With a start at 18:00 and a cutoff
 * of 120 minutes, 16:00 is the last moment that passes. A club without a cutoff allows it up to
 * the start itself.
 */
function canMove(booking: CourtBooking, cells: BookedSlot[], now: Date) {
  const closes = Number(clubOf(booking).reschedule_cutoff_button_disable_time ?? 0) * minutes;
  const isInTime = now.getTime() <= startOf(booking) - closes;
  return isInTime && booking.status === 'Paid' && cells.length === booking.cells.length;
}

export const bookingOperations = [
  operation({
    call: 'GET facility facilities/:club/booking-new/status/:date',
    // The date comes from the path, which has no schema here, so it is parsed by hand and a
    // malformed one throws before the grid is built.
    answer: ({ user, params, query, now }) =>
      gridOf(clubWith(params.club), day.parse(params.date), user._id, now, query.sport_type),
  }),
  // 0: everything is allowed
  operation({
    call: 'GET facility facilities/check-rules/:court',
    answer: ({ params }) => courts.get(params.court)?.rules ?? 0,
  }),
  operation({
    call: 'POST facility coupons/full-filter',
    body: z.object({ coupon_name: z.string(), coupon_type: z.string() }),
    answer: ({ user, body }) => couponFor(user._id, body.coupon_name, body.coupon_type),
  }),

  operation({
    call: 'POST main bookings/matchmaking-calculationsv2',
    body: priceRequest,
    // Only quotes a price and buys nothing. The coupon flag is replaced by the coupon's name, or
    // by undefined when the flag is off, because priceOf expects the name under that key.
    answer({ user, body, now }) {
      const club = clubWith(body.facility_id);
      const found = cellsOf(club, wantedIn(body.slotData), user._id, now);
      const by = { user_id: user._id, club, coins: spendableCoins(user._id), now };
      return calculationOf(
        priceOf(found, by, { ...body, coupon: body.coupon ? body.couponData.coupon_name : undefined }),
      );
    },
  }),
  operation({
    call: 'POST main bookings/v2/new-booking',
    body: bookingRequest,
    answer: ({ user, body, now }) => book(user, now, body),
  }),
  operation({
    call: 'POST main bookings/v2/create-match',
    body: matchRequest,
    answer({ user, body }) {
      const answer = buyMatch({
        user,
        club: clubWith(body.facility_id),
        wanted: wantedIn(body.slot_ids),
        payment: paymentOf(body),
        split: body.split,
        settings: { ...matchSettings.parse(body), allow_outsiders: body.allow_outsiders },
        invited: body.bookedPlayers,
        agreed: agreedIn(body),
      });
      // A match's order comes by itself, not in a list.
      return Array.isArray(answer) && answer[0]?.order_id ? answer[0] : answer;
    },
  }),
  operation({
    call: 'POST main bookings/v2/extend/:booking',
    body: bookingRequest,
    answer: ({ user, params, body, now }) => book(user, now, body, ownBooking(user, params.booking)),
  }),
  operation({
    call: 'POST main bookings/reschedule-calculations-v2/:booking',
    body: z.object({ slotData: cells, quillocoins_used: z.number().min(0) }),
    answer({ user, params, body, now }) {
      const booking = ownBooking(user, params.booking);
      const found = cellsOf(clubOf(booking), wantedIn(body.slotData), user._id, now);
      // The request counts coins in units a hundred times larger than the balance: 12.5 becomes
      // 1250. With only 900 to spend, the quote uses 900. Rounding removes the fractions left by
      // the multiplication.
      const wishes = Math.min(Math.round(body.quillocoins_used * 100), spendableCoins(user._id));
      return quoteFor(booking, found, wishes);
    },
  }),
  operation({
    call: 'POST main bookings/v2/reschedule/:booking',
    body: sums.extend({ slot_ids: cells, penalty: z.number() }),
    // What the user agreed to pay is the new total plus the penalty, but never less than zero: a
    // total of -200 with a penalty of 50 gives 0, not -150. When coins cover everything, agreedIn
    // makes the cash part 0 in any case.
    answer({ user, params, body, now }) {
      const booking = ownBooking(user, params.booking);
      const withCoins = body.quillocoin_paid_type !== 'none';
      const wanted = wantedIn(body.slot_ids);
      return buyCourt({
        kind: 'move',
        user,
        club: clubOf(booking),
        booking,
        wanted,
        choice: [wanted, withCoins],
        agreed: agreedIn({ ...body, total_amount: Math.max(0, body.total_amount + body.penalty) }),
        price(found) {
          // The move is checked against the cells that were found, before priceOfMove compares
          // them with the booking. Coins enter as 0 if the user wants none used.
          if (!canMove(booking, found, now)) refuse(409, 'This booking can not be moved like this.');
          return priceOfMove(booking, found, withCoins ? spendableCoins(user._id) : 0).price;
        },
      });
    },
  }),
  operation({
    call: 'PATCH main bookings/:booking',
    body: z
      .object({ razorpay_order_id: z.string(), razorpay_signature: z.string(), payment_id: z.string() })
      .or(matchChange),
    answer({ user, params, body }) {
      // One address takes two kinds of request, told apart by this key: a change to the match, or
      // the proof of a payment. The payment branch below needs the three payment fields.
      if ('match_mode' in body) return changeMatch(user, params.booking, body);
      const order = recordPayment(user, { ...body, razorpay_payment_id: body.payment_id });
      // Here the payment has been recorded but its order is already refunded, so the answer is a
      // refusal instead of the booking's record.
      return order.state === 'refunded'
        ? new Refusal(409, 'This payment came too late. Your money is on its way back.', 'PAYMENT_REFUNDED')
        : recordOf(ownBooking(user, params.booking));
    },
  }),
  operation({
    call: 'POST main bookings/v2/cancel-and-refund-booking',
    body: z.object({ booking_id: z.string(), to_cancel: z.boolean().default(false) }),
    answer: ({ user, body }) => recordOf(cancel(ownBooking(user, body.booking_id), body.to_cancel)),
  }),

  // The coming ones: they carry their cells under another name.
  operation({
    call: 'GET main bookings',
    answer({ user }) {
      const coming = bookingsOf(user._id).filter(isComing).reverse();
      return {
        upcoming_booings: coming.map(booking => {
          // The cells move from booked_slot to booking_slots, booked_slot stays as an empty list,
          // and booking_id is left out.
          const { booked_slot, booking_id, ...record } = recordOf(booking);
          return { ...record, booked_slot: [], booking_slots: booked_slot };
        }),
      };
    },
  }),
  operation({
    call: 'GET main bookings/user-bookings/:me/:page/:limit',
    query: z.object({ sport: z.string().toLowerCase().default('') }),
    answer({ user, params, query }) {
      // Path values are strings, so both are turned into numbers and checked here. The sport
      // filter runs before the cut, so pages count matching bookings only: page 2 with a limit of
      // 10 takes the matches at positions 10 to 19.
      const limit = z.coerce.number().int().min(1).max(100).parse(params.limit);
      const page = z.coerce.number().int().min(1).parse(params.page);
      return bookingsOf(user._id)
        .map(recordOf)
        .filter(({ court }) => !query.sport || court?.game === query.sport)
        .slice((page - 1) * limit, page * limit);
    },
  }),
  operation({
    call: 'GET main bookings/booking-calculation-v2/:booking',
    answer: ({ user, params }) => calculationFor(ownBooking(user, params.booking)),
  }),
];
