// Who sits where in a match, and the money that comes and goes with a seat.
import type { User } from '../src/services/accounts.ts';
import type { Joined } from '../src/services/matchPlay.ts';
import { minutes, now } from './clock.ts';
import { coinBalance, moveCoins } from './coins.ts';
import { bookingWith, clubOf, dropHolds, onMatch, startOf } from './courtBookings.ts';
import { membershipsAt, percentOf } from './courtPrices.ts';
import { dropOrderFor, onPurchase, openOrder, refund } from './ledger.ts';
import {
  courtSeatsOf,
  extraSeatsOf,
  hasBegun,
  isOver,
  matches,
  matchShown,
  matchWith,
  paymentFor,
  seatOf,
  shares,
  type KeptMatch,
  type KeptSeat,
  type Share,
} from './matches.ts';
import { closeInvitation, tellCreated, tellInvited, tellMoved, tellOut } from './matchNotices.ts';
import { refuse } from './operation.ts';
import { users } from './people.ts';
import { newId } from './store.ts';

// These refusals stand inside an answer that looks like a success.
const no = (message: string, err_code: number | string = 400) => ({ err_code, message });

const ownerOf = ({ _id }: KeptMatch) => bookingWith(_id).userId;

/**
 * A seat with a known id is replaced, a new one is added. Either way it goes to the end of the
 * list, so a seat's place is told by its `index` and not by its position.
 */
export function putSeat(matchId: string, seat: KeptSeat) {
  const others = matchWith(matchId).seats.filter(({ _id }) => _id !== seat._id);
  matches.change(matchId, { seats: [...others, seat] });
  return seat;
}

const freeSeat = (matchId: string, seatId: string) =>
  matches.change(matchId, { seats: matchWith(matchId).seats.filter(({ _id }) => _id !== seatId) });

/**
 * Gives the refusal, or undefined if the seat is open. A seat the same player already holds
 * doesn't count as taken, which lets a request be repeated.
 */
function whyClosed(match: KeptMatch, index: number, userId: string) {
  if (bookingWith(match._id).status !== 'Paid') return no('This match is not open for players.');
  if (isOver(match)) return no('This match is over.');
  if (match.seats.some(seat => seat.index === index && seat.user_id !== userId))
    return no('Another player has just taken this seat.');
  return undefined;
}

export function invite(host: User, match: KeptMatch, user_id: string, index: number) {
  const own = seatOf(match, host._id);
  const isOwner = host._id === ownerOf(match);
  // Without a split, or on an extra seat, having a seat is enough; on a court seat of a split
  // match it must be paid for. Extra seats, above index 3, are given out by the owner alone.
  const hasJoined = own && (!match.split_amount || own.index > 3 || paymentFor(match, own));
  if (index > 3 ? !isOwner : !hasJoined) refuse(403, 'You can not invite players here.', 'FORBIDDEN');
  const closed = whyClosed(match, index, user_id);
  if (closed) return closed;
  // Extra seats close once the match has begun, while court seats stay open.
  const open = [...courtSeatsOf(match), ...(hasBegun(match) ? [] : extraSeatsOf(match))];
  if (!open.includes(index) || !users.get(user_id)) return no('This player can not have this seat.');

  const known = seatOf(match, user_id);
  if (known && known.index !== index) return no('This player is in the match already.');
  // Repeating an invitation to the same seat sends no second notice, but gets the same kind of
  // answer.
  if (!known) {
    const seat = { _id: newId(), index, user_id, joined_type: 'Invited', invite: 'Invited' } as const;
    tellInvited(match._id, putSeat(match._id, seat), host._id);
  }
  const { booking_players } = matchShown(matchWith(match._id));
  return { new_player: booking_players?.find(seat => seat.index === index) };
}

export interface Wish {
  index: number;
  cash: number;
  coins: number;
  isMember: boolean;
}

// The same wish gets the same answer. Another one takes the place of what is not paid yet.
export function takeSeat(user: User, matchId: string, { index, ...wish }: Wish) {
  // For a member any amounts sent along are set to zero, and isSame compares with these.
  const way = wish.isMember ? { cash: 0, coins: 0, isMember: true } : wish;
  const sharesOf = (state: Share['state']) => shares.list({ match: matchId, userId: user._id, state });
  const isSame = ({ cash, coins, isMember }: Share) =>
    cash === way.cash && coins === way.coins && isMember === way.isMember;
  const closed = whyClosed(matchWith(matchId), index, user._id);
  if (closed) return closed;
  if (!courtSeatsOf(matchWith(matchId)).includes(index)) return no('This match has no such seat.');

  // Dropping an order can bring out a payment nobody told of, or free the player's seat. That is
  // why the match is read again only after this loop.
  for (const share of sharesOf('held')) if (!isSame(share)) dropOrderFor(share._id);
  const match = matchWith(matchId);
  const own = seatOf(match, user._id);
  // Whoever has paid gets the old answer for the same seat and wish, and a refusal for anything
  // else.
  if (own && paymentFor(match, own)) {
    const done = own.index === index && sharesOf('done').find(isSame);
    return done ? answerTo(done) : no('You have already joined this match');
  }
  if (way.isMember && !membershipsAt(user._id, bookingWith(matchId).club, now()).length)
    return no('You have no membership at this club.');
  if (way.coins > coinBalance(user._id)) dropHolds(user._id);
  // Cash and coins together must be the share exactly: for 25000, 20000 in cash and 5000 coins
  // will do, 20000 and 4000 won't.
  if (!way.isMember && (way.cash + way.coins !== match.split_amount || way.coins > coinBalance(user._id)))
    return no('The price has changed. Please have a look at it.');

  // `own` is spread over the defaults, so a player who has a seat keeps its id and how they
  // joined; just the index changes.
  const seat = putSeat(matchId, { _id: newId(), user_id: user._id, joined_type: 'Outsider', ...own, index });
  if (!match.split_amount) return void confirm(matchId, seat);
  // Other wishes were dropped above, so a share that is still held is for this one, and its order
  // is handed out again.
  const [held] = sharesOf('held');
  if (held) return answerTo(held);
  const share = shares.add({ match: matchId, seat: seat._id, userId: user._id, ...way, state: 'held' });
  // openOrder throws for an amount of 0, so a share without cash is completed right here.
  if (!way.cash)
    return answerTo(complete(share, way.isMember ? 'MEMBERSHIP_BOOKING' : 'QUILLOCOINS_BOOKING'));
  // The share is stored before its order, because the order names the share's id as its purchase.
  return answerTo(shares.change(share._id, { order: openOrder(user, 'share', share._id, way.cash)._id }));
}

const answerTo = ({ order }: Share): Joined => ({ order_id: order });

// Whoever takes their seat has accepted the invitation to it.
function confirm(matchId: string, seat: KeptSeat) {
  if (seat.invite) putSeat(matchId, { ...seat, invite: 'Accepted' });
  closeInvitation(matchId, seat.user_id);
}

const seatFor = ({ match, seat }: Share) => matchWith(match).seats.find(({ _id }) => _id === seat);

/**
 * Coins leave the balance here, not when the share is held. `settledBy` is the payment's id if
 * there was cash, which payBack needs for the refund.
 */
function complete(share: Share, settledBy: string) {
  const seat = seatFor(share);
  if (seat) confirm(share.match, seat);
  if (share.coins) moveCoins(share.userId, -share.coins, 'match_share', share.match);
  return shares.change(share._id, { state: 'done', settledBy });
}

// The ledger calls these when an order is paid or lapses. A false from `paid` makes it send the
// cash back.
onPurchase('share', {
  paid({ purchase }, payment) {
    const share = shares.get(purchase);
    if (!share) return false;
    // Money can come late: by then the booking may be cancelled, the seat gone or paid by another
    // share, or the coins spent. A dropped share can still be completed if its seat is there, as
    // with an invited player.
    const isWanted =
      bookingWith(share.match).status === 'Paid' &&
      seatFor(share) !== undefined &&
      !shares.find({ seat: share.seat, state: 'done' }) &&
      share.coins <= coinBalance(share.userId);
    if (isWanted) complete(share, payment);
    else if (share.state === 'held') drop(share);
    return isWanted;
  },
  lapsed({ purchase }) {
    const share = shares.get(purchase);
    if (share) drop(share);
  },
});

// An invited player keeps the seat.
function drop(share: Share) {
  shares.change(share._id, { state: 'dropped' });
  // The seat may have been paid through another share, and then it must stay.
  const isPaid = shares.find({ seat: share.seat, state: 'done' });
  if (!isPaid && seatFor(share)?.joined_type === 'Outsider') freeSeat(share.match, share.seat);
}

// An order may have been paid without anybody telling: that comes out here.
const endOrders = (held: Partial<Share>) =>
  shares.list({ ...held, state: 'held' }).forEach(({ _id }) => dropOrderFor(_id));

// The owner takes others out before the start; a player gives back a seat that is not paid.
export function removePlayer(asker: User, match: KeptMatch, userId: string, isCancel: boolean) {
  const booking = bookingWith(match._id);
  const isOwn = asker._id === userId;
  if (userId === booking.userId || (!isOwn && asker._id !== booking.userId))
    refuse(403, 'You can not remove this player.', 'FORBIDDEN');
  const seat = seatOf(match, userId);
  if (!seat) return undefined;
  if (!isOwn && (booking.status !== 'Paid' || hasBegun(match)))
    refuse(409, 'Players can not be removed from this match any more.');

  // Orders end before the search for a paid share, because ending one can turn a held share into a
  // paid one.
  endOrders({ seat: seat._id });
  const paid = shares.find({ seat: seat._id, state: 'done' });
  // Players can't give back a paid seat here, and the owner has to ask for the cancellation
  // explicitly.
  if (paid && (isOwn || !isCancel)) return no('This player has paid for the seat.', 'PAID_PLAYER');
  if (paid) {
    const club = clubOf(booking);
    // With a cut-off of 60 minutes, a fee of 20 percent and a start at 18:00, removal from 17:00
    // on gives back 80 percent and before that 100.
    const isLate = now().getTime() >= startOf(booking) - Number(club.match_exit_cut_off_time ?? 0) * minutes;
    const back = isLate ? 100 - Number(club.match_exit_fee_percentage ?? 0) : 100;
    // No money moves yet. The share keeps its percentage until payBack is called for it, as
    // happens when the match is cancelled.
    shares.change(paid._id, { state: 'owed', back });
  }
  freeSeat(match._id, seat._id);
  if (!isOwn) tellOut(match._id, userId, 'removed');
  return undefined;
}

// Cash as cash and coins as coins.
export function payBack(share: Share, percent: number) {
  const [cash, coins] = [percentOf(percent, share.cash), percentOf(percent, share.coins)];
  // Parts of zero are skipped, since refund throws for them. This also keeps shares settled by
  // coins or membership, which have no payment, away from it.
  if (cash) refund(share.settledBy ?? '', cash);
  if (coins) moveCoins(share.userId, coins, 'match_share_refunded', share.match);
  shares.change(share._id, { state: 'refunded' });
}

onMatch({
  paid(matchId, ownerId) {
    tellCreated(matchId);
    // Guests seated at the purchase hear of it once the court is paid, not before.
    for (const seat of matchWith(matchId).seats) if (seat.invite) tellInvited(matchId, seat, ownerId);
  },
  moved(matchId) {
    const match = matchWith(matchId);
    for (const { user_id } of match.seats) if (user_id !== ownerOf(match)) tellMoved(matchId, user_id);
  },
  cancelled(matchId, back) {
    // This comes first, so that a share which turns out to be paid is already done when the loop
    // looks for it.
    endOrders({ match: matchId });
    for (const share of shares.list({ match: matchId })) {
      // A percentage fixed at removal goes before that of the cancellation: a share owed 80 gets
      // 80 even if `back` is 100, and a fixed 0 stays 0.
      if (share.state === 'done' || share.state === 'owed') payBack(share, share.back ?? back);
    }
    // Read after the orders have ended, because that may have freed unpaid seats.
    const match = matchWith(matchId);
    for (const { user_id } of match.seats)
      if (user_id !== ownerOf(match)) tellOut(matchId, user_id, 'cancelled');
  },
});

// Seats move by their ids: whoever has joined meanwhile gets the seat that is left.
export function reseat(match: KeptMatch, wanted: { _id?: string; index?: number }[]) {
  const onCourt = courtSeatsOf(match);
  let { seats } = match;
  for (const { _id, index: to = -1 } of wanted) {
    // The search runs on the list as earlier moves have left it. An unknown id or a missing index
    // becomes -1, which is no court seat, so that move is skipped, as are moves from or to extra
    // seats.
    const from = seats.find(seat => seat._id === _id)?.index ?? -1;
    if (!onCourt.includes(from) || !onCourt.includes(to)) continue;
    seats = seats.map(seat => ({
      ...seat,
      index: seat.index === from ? to : seat.index === to ? from : seat.index,
    }));
  }
  return seats;
}
