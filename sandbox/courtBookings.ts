/*
 * Sells court time: new bookings, extensions and moves take one path through `buyCourt`, as
 * purchases tied to a booking. A purchase first holds its cells and coins; it is completed at once
 * when nothing is due, and otherwise when the ledger reports the payment. If the order lapses,
 * `drop` gives back what was held, and a late payment can still revive the purchase while all it
 * needs is free. Money is counted in paise, but the prices of cells are in rupees. Costs, refunds
 * and the record for the app are worked out from the purchases, so these stay after a booking
 * changes.
 */
import type { User } from '../src/services/accounts.ts';
import type {
  BookedSlot,
  Booking,
  BookingCalculation,
  PaymentOrder,
  RescheduleQuote,
} from '../src/services/bookings.ts';
import type { Facility } from '../src/services/clubs.ts';
import { indiaInstant, indiaMoment, minutes, now } from './clock.ts';
import { clubWith, courts } from './clubs.ts';
import { coinBalance, holdCoins, moveCoins, releaseCoins } from './coins.ts';
import {
  areFree,
  cellsOf,
  freeCells,
  isAnyBookedBy,
  isTakenBy,
  takeCells,
  type Wanted,
} from './courtCells.ts';
import {
  coupons,
  couponUses,
  gstOn,
  isAgreed,
  percentOf,
  type Agreed,
  type CourtPrice,
} from './courtPrices.ts';
import { dropOrderFor, onPurchase, openOrder, refund } from './ledger.ts';
import { refuse } from './operation.ts';
import { moveHours } from './passHours.ts';
import { push } from './pushes.ts';
import { collection, newId } from './store.ts';

/**
 * Starts as 'Confirmed' while payment is awaited and becomes 'Paid' in `complete`, 'Released' in
 * `drop` or 'Cancelled' in `cancel`. `cells` must stay in order of time, as the first gives the
 * start and the last the end.
 */
export interface CourtBooking {
  _id: string;
  userId: string;
  club: string;
  cells: BookedSlot[];
  status: 'Confirmed' | 'Paid' | 'Released' | 'Cancelled';
  isRefunded?: boolean;
  isReplaced?: boolean; // by another choice of its player, before it was paid: nobody sees it any more
  isMatch?: boolean;
  moves: number;
  extensions: number;
}

export const bookings = collection<CourtBooking>('bookings', 'userId');

type Kind = 'booking' | 'extension' | 'move';

// What was paid for a booking: to have it, to extend it, to move it.
interface CourtPurchase {
  _id: string;
  kind: Kind;
  booking: string;
  userId: string;
  choice: string; // asked for again, it gets the same answer
  state: 'held' | 'done' | 'dropped';
  cells: BookedSlot[]; // the new ones
  /**
   * Compared with the booking's own count when a payment comes late: any move or extension in
   * between makes this purchase out of date.
   */
  changes: number; // that the booking had seen
  price: CourtPrice;
  order?: string;
  settledBy?: string; // the payment, or how it was settled without one
}

export const purchases = collection<CourtPurchase>('purchases', 'userId', 'booking', 'choice');

const changesOf = ({ moves, extensions }: CourtBooking) => moves + extensions;
export const clubOf = ({ club }: CourtBooking) => clubWith(club);

/**
 * Without a cell this is NaN, and every comparison with it is false, so such a booking never
 * counts as coming.
 */
const instantOf = (cell?: BookedSlot) => indiaInstant(cell?.date ?? '', cell?.startTime ?? '').getTime();
export const startOf = ({ cells }: CourtBooking) => instantOf(cells[0]);
/**
 * The last cell's start plus one slot: with slots of 30 minutes, cells at 18:00 and 18:30 end at
 * 19:00.
 */
export const endOf = (booking: CourtBooking) =>
  instantOf(booking.cells.at(-1)) + Number(clubOf(booking).slot_size ?? 30) * minutes;

// Those that are played last come first.
export const bookingsOf = (userId: string) =>
  bookings
    .list({ userId })
    .filter(({ isReplaced }) => !isReplaced)
    .sort((one, other) => startOf(other) - startOf(one));

/**
 * A game under way still counts until it ends, and so does a booking that waits for its payment.
 */
export const isComing = (booking: CourtBooking) =>
  ['Paid', 'Confirmed'].includes(booking.status) && endOf(booking) > now().getTime();

// What its players hear when a court is moved or cancelled, and what becomes of a match.
interface GameRules {
  moved: (id: string) => void;
  cancelled: (id: string, percentBack: number) => void;
}

interface MatchRules extends GameRules {
  paid: (id: string, ownerId: string) => void;
}

/**
 * Unset until `onMatch` and `onGame` have been called, which must happen before a match is paid or
 * any booking is moved or cancelled.
 */
let ofMatches: MatchRules, ofGames: GameRules;

export const onMatch = (rules: MatchRules) => void (ofMatches = rules);
export const onGame = (rules: GameRules) => void (ofGames = rules);

const rulesOf = ({ isMatch }: CourtBooking) => (isMatch ? ofMatches : ofGames);

// 'Fri 21 Jun, 6:00 pm, Court 2'
export const appointment = (booking: CourtBooking) =>
  `${indiaMoment(new Date(startOf(booking)))}, ${courts.get(booking.cells[0]?.court_id ?? '')?.name}`;

interface Plan {
  _id?: string; // a seeded one's
  kind: Kind;
  user: User;
  club: Facility;
  wanted: Wanted;
  choice: unknown; // all that was asked for: court, times and how to pay
  booking?: CourtBooking; // that is extended or moved
  price: (cells: BookedSlot[]) => CourtPrice; // refuses what can't be done
  agreed?: Agreed; // nothing else is taken
  match?: (id: string, price: CourtPrice) => void; // writes down the match that is played there
}

/**
 * These two are returned as the answer to the call, not refused, so callers of `buyCourt` must
 * expect them beside an order.
 */
const taken = { err_code: 'SLOTS_ALREADY_BOOKED', message: 'Another player has taken this court.' };
const own = {
  err_code: 'ALREADY_YOURS',
  message: 'You have already booked this court for this time. You will find it among your bookings.',
};

export function buyCourt({ kind, user, club, wanted, booking, price: priceFor, agreed, ...plan }: Plan) {
  // Identifies a request by its content. A new booking has null in the third place, and the order
  // of keys inside `choice` counts, so callers must build it the same way each time.
  const choice = JSON.stringify([user._id, kind, booking?._id, plan.choice]);
  const fits = (price: CourtPrice) => !agreed || isAgreed(price, agreed);
  // A finished purchase answers again whatever the price is now; a held one only while its price
  // is still what the player agreed to. Its cells must also still belong to the booking, so after
  // a cancellation the same choice buys anew.
  const isKnown = ({ state, price, booking, cells }: CourtPurchase) =>
    (state === 'done' || (state === 'held' && fits(price))) && isTakenBy(booking, cells);
  // Only the newest purchase for this choice is looked at; when that one does not qualify, older
  // ones are not tried.
  const latest = () => purchases.list({ choice }, { newestFirst: true, limit: 1 }).find(isKnown);
  const before = latest();
  if (before) return answerTo(before);

  // Has to come after the check for a repeated request, which would otherwise drop the very hold
  // it asks about, and before the cells are checked, so that the player's own unpaid choice does
  // not stand in the way.
  dropHolds(user._id);
  const late = latest(); // paid, and nobody had told
  if (late) return answerTo(late);
  const cells = cellsOf(club, wanted, user._id, now());
  if (!areFree(cells, wanted)) return isAnyBookedBy(user._id, cells) ? own : taken;

  const price = priceFor(cells);
  // Up to here nothing of the new choice has been written, so a refusal leaves no half-made
  // booking.
  if (!fits(price)) refuse(409, 'The price has changed. Please have a look at it.', 'PRICE_CHANGED');
  // A new booking and its first purchase share this id. For an extension or a move it is the
  // purchase's alone, and the booking keeps its own.
  const { _id = newId(), match } = plan;
  const { _id: bookingId } =
    booking ??
    bookings.put({
      _id,
      userId: user._id,
      club: club._id,
      cells,
      status: 'Confirmed',
      ...(match && { isMatch: true }),
      moves: 0,
      extensions: 0,
    });
  // Written before the purchase is settled, because with nothing due `complete` calls
  // `ofMatches.paid` within this same call.
  match?.(_id, price);
  // The booking must be stored by now: `hold` looks it up to learn the club whose cells it takes.
  const purchase = hold(
    purchases.put({
      _id,
      kind,
      booking: bookingId,
      userId: user._id,
      choice,
      state: 'held',
      cells,
      changes: booking ? changesOf(booking) : 0,
      price,
    }),
  );
  // With 50000 paise to pay now and 20000 of them in coins, an order for 30000 is opened. With
  // 50000 in coins nothing is due, and the booking is paid without an order.
  const due = price.now - price.coins;
  if (due === 0) return answerTo(complete(purchase, settlementOf(price)));
  return answerTo(purchases.change(_id, { order: openOrder(user, kind, _id, due)._id }));
}

// A changed choice takes the place of the unpaid one.
export function dropHolds(userId: string) {
  for (const { _id, kind, booking } of purchases.list({ userId, state: 'held' })) {
    dropOrderFor(_id);
    // 'Released' shows that `drop` has run. A booking whose payment turned up instead is 'Paid'
    // and must stay visible. Extensions and moves leave their booking as it is.
    if (kind === 'booking' && bookings.get(booking)?.status === 'Released') {
      bookings.change(booking, { isReplaced: true });
    }
  }
}

function settlementOf({ pass, isMember, coins, coupon }: CourtPrice) {
  // The first that applies names the settlement: a pass used together with coins gives
  // 'PACKAGE_BOOKING'. This is asked only when no money is due.
  if (pass) return 'PACKAGE_BOOKING';
  if (isMember) return 'MEMBERSHIP_BOOKING';
  if (coins) return 'QUILLOCOINS_BOOKING';
  return coupon ? 'COUPON_USED_100_PERCENTAGE' : 'ZERO_AMOUNT_BOOKING';
}

const inList = ['PACKAGE_BOOKING', 'MEMBERSHIP_BOOKING', 'QUILLOCOINS_BOOKING'];

function answerTo({
  kind,
  booking: _id,
  order,
  price,
  settledBy = 'NA',
}: CourtPurchase): PaymentOrder | PaymentOrder[] {
  // With an order, a booking is answered by a list of one, an extension or a move by the object
  // itself. `razor_id` is 'NA' until the payment is known.
  if (order) {
    const answer = { _id, order_id: order, razor_id: settledBy, amount: price.now - price.coins };
    return kind === 'booking' ? [answer] : answer;
  }
  // Without an order the settlement's name takes the place of an id: in `razor_id` inside a list
  // for pass, membership and coins, otherwise in `order_id` of a single object.
  return inList.includes(settledBy) ? [{ _id, razor_id: settledBy }] : { _id, order_id: settledBy };
}

/**
 * Serves new purchases and dropped ones that a late payment revives, which is why it sets the
 * state to 'held' itself.
 */
function hold(purchase: CourtPurchase) {
  const { _id, booking, userId, cells, price } = purchase;
  if (price.coins) holdCoins(_id, userId, price.coins);
  takeCells(clubIdOf(purchase), cells, { booking, userId, isPaid: false });
  return purchases.change(_id, { state: 'held' });
}

/**
 * The reverse of `hold`. Only a first purchase releases its booking; after a lapsed extension or
 * move the booking goes on with the cells it had.
 */
function drop(purchase: CourtPurchase) {
  const { _id, kind, booking, cells } = purchase;
  releaseCoins(_id);
  freeCells(cells);
  if (kind === 'booking') bookings.change(booking, { status: 'Released' });
  purchases.change(_id, { state: 'dropped' });
}

const clubIdOf = ({ booking }: CourtPurchase) => bookingWith(booking).club;

// A booking may have a number beside its id: either finds it.
export const numberOf = (id: string) => `court-${id}`;

export const bookingWith = (id: string) =>
  bookings.get(id.replace(/^court-/, '')) ?? refuse(404, 'There is no such booking.');

export const ownBooking = (user: User, id: string) => {
  const booking = bookingWith(id);
  return booking.userId === user._id ? booking : refuse(403, 'This is not your booking.', 'FORBIDDEN');
};

function complete(purchase: CourtPurchase, settledBy: string) {
  const { _id, kind, userId, cells, price } = purchase;
  const booking = bookingWith(purchase.booking);
  if (price.coupon) couponUses.add({ coupon: price.coupon, user_id: userId });
  // Must come before `moveCoins`, which counts held coins as gone: with 300 coins of which 200 are
  // held, only 100 are free, and spending the 200 would be refused.
  releaseCoins(_id);
  if (price.coins) moveCoins(userId, -price.coins, 'court_booking', booking._id);
  if (price.pass) moveHours(price.pass._id, -price.pass.minutes / 60, booking._id);
  // The old cells go before the new ones are taken, as the two may overlap. Moving 18:00–19:00 to
  // 18:30–19:30 the other way round would free 18:30 again.
  if (kind === 'move') freeCells(booking.cells);
  takeCells(booking.club, cells, { booking: booking._id, userId, isPaid: true });
  // A payment for a choice that had been replaced brings the booking back into view. An
  // extension's cells are put at the end, so they have to follow the booked ones in time.
  const changed = bookings.change(booking._id, {
    status: 'Paid',
    isReplaced: false,
    ...(kind === 'extension' && { cells: [...booking.cells, ...cells], extensions: booking.extensions + 1 }),
    ...(kind === 'move' && { cells, moves: booking.moves + 1 }),
  });
  const done = purchases.change(_id, { state: 'done', settledBy });
  // A paid match is left to the match rules, any other new booking gets a push, and an extension
  // tells nobody.
  if (kind === 'booking' && booking.isMatch) ofMatches.paid(booking._id, userId);
  else if (kind === 'booking') tellBooked(changed);
  else if (kind === 'move') rulesOf(booking).moved(booking._id);
  return done;
}

const tellBooked = (booking: CourtBooking) =>
  push(booking.userId, {
    title: 'Your court is booked',
    body: `See you at ${clubOf(booking).name}!`,
    data: { notificationFor: 'BOOKING_SUCCESSFUL', bookingDetails: recordOf(booking) },
  });

// A payment that comes after its hold has lapsed still counts while nothing it needs has changed.
function canStillBeHad({ kind, cells, price, userId, changes, booking: id }: CourtPurchase) {
  const booking = bookingWith(id);
  // A first purchase needs the booking as `drop` left it; an extension or a move needs it paid and
  // not changed since.
  const isAsItWas =
    kind === 'booking'
      ? booking.status === 'Released'
      : booking.status === 'Paid' && changesOf(booking) === changes;
  // All cells of a purchase are taken to lie on the court and day of the first, and there must be
  // at least one.
  const [{ court_id: court, date: day }] = cells as [BookedSlot];
  const wanted = { court, day, times: cells.map(({ startTime }) => startTime) };
  // Asked for nobody: what the same player holds by a newer choice is not free either.
  const free = areFree(cellsOf(clubOf(booking), wanted, '', now()), wanted);
  return isAsItWas && free && coinBalance(userId) >= price.coins;
}

for (const kind of ['booking', 'extension', 'move'] satisfies Kind[]) {
  onPurchase(kind, {
    // Returns whether the payment was used. A purchase still held needs no check, since its cells
    // and coins were kept for it.
    paid({ purchase: id }, payment) {
      const purchase = purchases.get(id);
      if (!purchase) return false;
      if (purchase.state === 'dropped' && !canStillBeHad(purchase)) {
        // The booking is shown again even if another choice had replaced it, so the player can see
        // what became of the money.
        if (kind === 'booking') bookings.change(purchase.booking, { isRefunded: true, isReplaced: false });
        return false;
      }
      // A dropped purchase has given up its cells and coins, so it is held again before it is
      // completed.
      complete(purchase.state === 'dropped' ? hold(purchase) : purchase, payment);
      return true;
    },
    lapsed({ purchase: id }) {
      const purchase = purchases.get(id);
      if (purchase) drop(purchase);
    },
  });
}

// What moving a booking costs. The fee has its tax; the price difference brings none.
export function priceOfMove(booking: CourtBooking, cells: BookedSlot[], coins: number) {
  const club = clubOf(booking);
  // Both must be true: more time left than the cutoff, and fewer moves made than allowed. At the
  // cutoff itself the fee is due. A club without these settings allows free moves until the start,
  // as often as wanted.
  const isFree =
    now().getTime() < startOf(booking) - Number(club.reschedule_cutoff_time ?? 0) * minutes &&
    booking.moves < Number(club.no_of_reschedules ?? Infinity);
  const penalty = isFree ? 0 : percentOf(Number(club.reschedule_fee_percentage ?? 0), costOf(booking).total);
  const tax = gstOn(penalty);
  const sum = (list: BookedSlot[]) => list.reduce((rupees, { price }) => rupees + price, 0) * 100;
  // Cheaper cells make up for the fee but are never paid out. A penalty of 10000, a tax of 1800
  // and cells going from 80000 to 75000 leave 6800 due, of which 1800 is `gst` and 5000 is
  // `slots`. At 60000 nothing is due.
  const due = Math.max(0, penalty + tax + sum(cells) - sum(booking.cells));
  const gst = Math.min(tax, due);
  return {
    penalty,
    tax,
    price: { slots: due - gst, discount: 0, gst, payable: due, now: due, coins: Math.min(coins, due) },
  };
}

export function quoteFor(booking: CourtBooking, cells: BookedSlot[], coins: number): RescheduleQuote {
  const { penalty, tax, price } = priceOfMove(booking, cells, coins);
  // `total` is the fee with its tax, without the price difference, while the coins are those used
  // for the whole amount due.
  return {
    penalty: penalty / 100,
    gst: tax / 100,
    total: (penalty + tax) / 100,
    quillocoins_used: price.coins / 100,
  };
}

// All that was bought for a booking, in paise. An unpaid booking has its price too, and nothing paid.
function costOf({ _id }: CourtBooking) {
  // The first purchase counts in any state, so an unpaid booking can show its price; extensions
  // and moves count only once they are done.
  const bought = purchases
    .list({ booking: _id })
    .filter(({ state, kind }) => state === 'done' || kind === 'booking');
  const isPaid = bought.every(({ state }) => state === 'done');
  // Adds up one part of the price, over all these purchases or only those of one kind.
  const sum = (part: (price: CourtPrice) => number, kind?: Kind) =>
    bought
      .filter(purchase => !kind || purchase.kind === kind)
      .reduce((total, { price }) => total + part(price), 0);
  return {
    slots: sum(({ slots }) => slots, 'booking'),
    extension: sum(({ slots }) => slots, 'extension'),
    moves: sum(({ slots }) => slots, 'move'),
    discount: sum(({ discount }) => discount),
    gst: sum(({ gst }) => gst),
    total: sum(({ payable }) => payable),
    paid: isPaid ? sum(({ now, coins }) => now - coins) : 0,
    coins: isPaid ? sum(({ coins }) => coins) : 0,
    atClub: sum(({ payable, now }) => payable - now),
    minutes: sum(({ pass }) => pass?.minutes ?? 0),
  };
}

export function calculationFor(booking: CourtBooking): BookingCalculation {
  const cost = costOf(booking);
  const rupees = (paise: number) => paise / 100;
  return {
    booking_slot_price: rupees(cost.slots),
    extended_slot_price: rupees(cost.extension),
    reschedule_slot_price: rupees(cost.moves),
    discount: rupees(cost.discount),
    sub_total: rupees(cost.total - cost.gst),
    gst: rupees(cost.gst),
    total: rupees(cost.total),
    hourly_package_used_hour: cost.minutes / 60,
    pay_now: rupees(cost.paid),
    pay_now_remaining: rupees(cost.atClub),
    quillocoins_used: rupees(cost.coins),
  };
}

export function cancel(booking: CourtBooking, agreesToFee: boolean) {
  const club = clubOf(booking);
  const minutesLeft = (startOf(booking) - now().getTime()) / minutes;
  // Exactly at the cutoff is late: with 120 minutes set, 120 left costs the fee and 121 does not.
  const isLate = minutesLeft <= Number(club.cancellation_cutoff_time ?? 0);
  // Past this second limit no agreement to a fee helps. Without the setting it is the start of the
  // game.
  if (booking.status !== 'Paid' || minutesLeft <= Number(club.cancel_cutoff_button_disable_time ?? 0)) {
    refuse(409, 'This booking can not be cancelled any more.');
  }
  // The code of this refusal lets the caller ask the player and call again with `agreesToFee`.
  if (isLate && !agreesToFee)
    refuse(409, 'The time for a free cancellation has passed.', 'LATE_CANCELLATION');

  // Read afresh on each call, because dropping an order changes the states: the loop below must
  // see what came of the held purchases, not what they were before.
  const purchasesNow = () => purchases.list({ booking: booking._id });
  purchasesNow().forEach(({ _id, state }) => state === 'held' && dropOrderFor(_id));

  const back = isLate ? 100 - Number(club.cancellation_fee_percentage ?? 0) : 100;
  let isRefunded = false;
  for (const { state, price, settledBy = '' } of purchasesNow()) {
    if (state !== 'done') continue;
    // Money and coins go back by the same share. With a fee of 25 percent, 30000 in money and
    // 20000 in coins return as 22500 and 15000.
    const cash = percentOf(back, price.now - price.coins);
    const coins = percentOf(back, price.coins);
    if (cash) refund(settledBy, cash);
    if (coins) moveCoins(booking.userId, coins, 'court_booking_cancelled', booking._id);
    // Hours from a pass come back in full, even when the cancellation is late.
    if (price.pass) moveHours(price.pass._id, price.pass.minutes / 60, booking._id);
    // Only money or coins make it a refund; returned hours alone do not, nor does a fee of 100
    // percent.
    isRefunded ||= cash + coins > 0;
  }
  rulesOf(booking).cancelled(booking._id, back);
  // Looks the booking up again, since the one passed in may be older than a change made above, and
  // its list of cells may no longer be complete.
  freeCells(bookingWith(booking._id).cells);
  return bookings.change(booking._id, { status: 'Cancelled', isRefunded });
}

// As the app knows it.
export function recordOf(booking: CourtBooking): Booking {
  const { _id, cells, status, isRefunded, isMatch, moves, extensions } = booking;
  const [first, last] = [cells[0], cells.at(-1)];
  const court = courts.get(first?.court_id ?? '');
  // The first purchase supplies the coupon and the payment id; those of extensions and moves do
  // not appear in the record.
  const [bought] = purchases.list({ booking: _id, kind: 'booking' });
  const coupon = coupons.get(bought?.price.coupon ?? '');
  return {
    _id,
    id: _id,
    booking_id: _id,
    ...(isMatch && { booking_type: 'match' }),
    facility: clubOf(booking),
    court: court && { name: court.name, type: court.type, game: court.game },
    booking_date: first?.date ?? '',
    start_time: first?.startTime ?? '',
    end_time: last?.endTime ?? '',
    booked_slot: cells.map(cell => ({ ...cell, basePrice: cell.price, gst: gstOn(cell.price * 100) / 100 })),
    status,
    payment_status: isRefunded
      ? 'Refunded'
      : ['Confirmed', 'Released'].includes(status)
        ? 'Confirmed'
        : 'Paid',
    razor_id: bought?.settledBy ?? 'NA',
    ...(coupon && { coupon: true, coupon_name: coupon.coupon_name, percentage: coupon.percentage }),
    reschedule: moves,
    extend: extensions,
  };
}
