/*
 * Answers the app's requests about seats in a match: pricing a seat, inviting, joining, paying,
 * leaving and paying back. An operation's body schema settles the shape of a request, then the
 * handler checks who is asking and hands the change to the seat, match or ledger functions.
 * Joining as a new player and paying for a seat already held meet in one helper, so both obey the
 * same rule about whose seat it is. Invitations are answered in one of two ways: by marking the
 * seat, or by removing the player. Where an invitation is closed or others are told, that comes
 * after the seat has changed, so a refusal on the way leaves the notices as they were.
 */
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { ownBooking } from '../courtBookings.ts';
import { calculationOf } from '../courtPrices.ts';
import { recordPayment } from '../ledger.ts';
import { matches, matchWith, paymentFor, seatOf, shares } from '../matches.ts';
import { closeInvitation, tellJoined, tellRejected } from '../matchNotices.ts';
import { invite, payBack, putSeat, removePlayer, takeSeat } from '../matchSeats.ts';
import { operation, Refusal, refuse } from '../operation.ts';
import { push } from '../pushes.ts';

/**
 * Whole numbers from 0 up. Zero is allowed, so a seat can be paid all in cash (coins 0) or all in
 * coins (cash 0).
 */
const paise = z.number().int().min(0);
/**
 * Spread into both bodies below, so an invitation and a joining name the player and the place in
 * the same way.
 */
const seat = { user_id: z.string(), index: z.number().int() };

const invitation = z.object({ ...seat, joined_type: z.literal('Invited') });
/**
 * Serves twice: as one branch of add-player and as the whole body of split-payment. A player who
 * pays for a seat already held must therefore send 'Outsider' as well.
 */
const joining = z.object({
  ...seat,
  joined_type: z.literal('Outsider'),
  amount: paise,
  quillocoin_used: paise,
  imembership: z.boolean(),
});

/**
 * The seat is taken for the signed-in user, and the body must name that same user. Without this
 * check the request could name one player while another gets the seat.
 */
function join(user: User, matchId: string, body: z.infer<typeof joining>) {
  if (body.user_id !== user._id) refuse(403, 'You can only do this for yourself.', 'FORBIDDEN');
  const { index, amount: cash, quillocoin_used: coins, imembership: isMember } = body;
  // When takeSeat has nothing to hand back, the app still gets an empty object.
  return takeSeat(user, matchId, { index, cash, coins, isMember }) ?? {};
}

// A seat that is paid is no invitation any more.
function invitedSeat(matchId: string, userId: string) {
  const match = matchWith(matchId);
  const seat = seatOf(match, userId);
  // Refuses only when there is a seat and a payment for it. Without a seat it returns what seatOf
  // found, and the callers decide: accepting then fails, rejecting ends quietly.
  if (seat && paymentFor(match, seat)) {
    refuse(409, 'You have accepted this invitation and paid.', 'ALREADY_MATCH_INVITE_ACCEPTED_AND_PAID');
  }
  return seat;
}

export const matchSeatOperations = [
  operation({
    call: 'GET main bookings/v2/join-match-calculations/:match',
    answer({ params }) {
      // Picks five figures by name, so whatever else the calculation holds stays out of the
      // answer.
      const { slot_amount, gst, sub_total_amount, payable_amount, discounted_amount } = calculationOf(
        matchWith(params.match).courtPrice,
      );
      return { slot_amount, gst, sub_total_amount, payable_amount, discounted_amount };
    },
  }),
  operation({
    call: 'POST main bookings/v2/add-player/:match',
    body: z.discriminatedUnion('joined_type', [invitation, joining]),
    // The union is told apart by joined_type. An invitation puts another player on the seat at
    // body.index, so it carries no money, while the other branch goes through join and is bound to
    // the sender.
    answer: ({ user, params, body }) =>
      body.joined_type === 'Invited'
        ? invite(user, matchWith(params.match), body.user_id, body.index)
        : join(user, params.match, body),
  }),
  operation({
    call: 'POST main bookings/v2/split-payment/:seat',
    body: joining,
    answer({ user, params, body }) {
      // The path names a seat, not a match, so the match is found through the user's own seat in
      // it. The id of somebody else's seat finds nothing, and the answer is then a plain object
      // with err_code 400 instead of a refusal.
      const match = matches.list().find(match => seatOf(match, user._id)?._id === params.seat);
      return match
        ? join(user, match._id, body)
        : { err_code: 400, message: 'This seat is not yours any more.' };
    },
  }),
  operation({
    call: 'PATCH main bookings/match-update/:match',
    body: z.object({ razorpay_order_id: z.string(), razorpay_signature: z.string(), razor_id: z.string() }),
    answer({ user, params, body }) {
      // The app calls the payment id razor_id, while the ledger expects razorpay_payment_id, hence
      // the copy under the second name.
      const { purchase, state } = recordPayment(user, { ...body, razorpay_payment_id: body.razor_id });
      // Which purchase was paid is known only from what recordPayment returns, so the comparison
      // with the match in the path has to follow it.
      if (shares.get(purchase)?.match !== params.match) refuse(400, 'This payment is for something else.');
      // A payment can be recorded and still find its seat gone. The state 'refunded' says so, and
      // the app gets a 409 with its own code instead of the empty success.
      return state === 'refunded'
        ? new Refusal(409, 'This seat is gone. Your money is on its way back.', 'PAYMENT_REFUNDED')
        : {};
    },
  }),
  operation({
    call: 'POST main bookings/remove-player',
    body: z.object({ userId: z.string(), bookingId: z.string(), isCancel: z.boolean().default(false) }),
    answer: ({ user, body }) => removePlayer(user, matchWith(body.bookingId), body.userId, body.isCancel),
  }),
  // The ledger says how much, not the request.
  operation({
    call: 'POST main bookings/v2/cancel-matchmaking',
    body: z
      .array(
        z.object({
          user_id: z.string(),
          booking_id: z.string(),
          razor_id: z.string(),
          quillocoin_used: z.number(),
          amount_paid_after_quillocoin: z.number(),
        }),
      )
      .max(8),
    // Each entry is settled by itself and gives one result in the same order. A refusal for one
    // entry ends the whole request, so there is no list with gaps.
    answer: ({ user, body }) =>
      body.map(({ user_id: userId, booking_id, razor_id: settledBy }) => {
        // A share must fit the user's own booking, the player and the payment that settled it. The
        // amounts in the request are checked to be numbers but not read.
        const paid = shares.list({ match: ownBooking(user, booking_id)._id, userId, settledBy });
        // Only shares in the state 'owed' are paid back, which keeps a repeated request from
        // paying again for one that has moved on. A share without an amount to give back counts as
        // 0.
        for (const share of paid) if (share.state === 'owed') payBack(share, share.back ?? 0);
        // Answers with the first share that is not 'done'. If there is no share at all, or each
        // one is done, the player is owed nothing and the request ends in a 409.
        const { _id } =
          paid.find(({ state }) => state !== 'done') ?? refuse(409, 'Nothing is owed to this player.');
        return { collectiondata: { _id } };
      }),
  }),

  operation({
    call: 'POST main pushnotifications/accept-reject-match-invite',
    body: z.object({ bookingId: z.string(), acceptOrReject: z.enum(['Accepted', 'Rejected']) }),
    answer({ user, body: { bookingId, acceptOrReject } }) {
      const seat = invitedSeat(bookingId, user._id);
      // Writes a copy of the seat that differs only in its answer. The player stays on the seat
      // even after 'Rejected'; it is the reject-match-invite operation that removes them.
      if (seat) putSeat(bookingId, { ...seat, invite: acceptOrReject });
      // Stands before the check for a missing seat on purpose: rejecting an invitation whose seat
      // is gone is fine, accepting one is not.
      if (acceptOrReject === 'Rejected') return;
      if (!seat) refuse(409, 'This seat has been given to somebody else.');
      closeInvitation(bookingId, user._id);
    },
  }),
  operation({
    call: 'POST main pushnotifications/reject-match-invite',
    body: z.object({ bookingId: z.string() }),
    answer({ user, body: { bookingId } }) {
      // Without a seat there is nothing to give up, so rejecting a second time does nothing and
      // tells nobody.
      if (!invitedSeat(bookingId, user._id)) return;
      // removePlayer reports a problem as a value, which is turned into a 409 with its code as
      // text. Only when it reports none is the invitation closed and the rejection told.
      const refusal = removePlayer(user, matchWith(bookingId), user._id, false);
      if (refusal) return new Refusal(409, refusal.message, String(refusal.err_code));
      closeInvitation(bookingId, user._id);
      tellRejected(bookingId, user._id);
    },
  }),
  operation({
    call: 'POST main pushnotifications/send-joined-match-notification',
    body: z.object({ matchId: z.string() }),
    answer({ user, body: { matchId } }) {
      // Only somebody who sits in the match can announce that they have joined it.
      if (!seatOf(matchWith(matchId), user._id)) refuse(403, 'You have no seat in this match.', 'FORBIDDEN');
      tellJoined(matchId, user._id);
    },
  }),
  operation({
    call: 'POST main pushnotifications/send-payment-failed-notification',
    body: z.object({ matchId: z.string() }),
    // Goes to the user who sent the request, not to the other players. The match id travels along
    // as the data of the push.
    answer: ({ user, body: data }) =>
      push(user._id, { title: 'Payment failed', body: 'Nothing was charged for your match.', data }),
  }),
  // Invited players have heard of it with their seat, or when the match was paid.
  ...(['match-player', 'match-invite-to-specific-player'] as const).map(whom =>
    operation({ call: `POST main pushnotifications/send-notification-to-${whom}`, answer: () => undefined }),
  ),
];
