import { z } from 'zod';

import { bookings, clubOf } from '../courtBookings.ts';
import { comingMatchesOf, matches, matchesNear } from '../matches.ts';
import { operation, refuse } from '../operation.ts';
import { changeNotice, notifications, notify } from './notifications.ts';

const matchWith = (id: string) => matches.get(id) ?? refuse(404, 'There is no such match.');

const place = z.object({ lat: z.coerce.number(), lon: z.coerce.number() });

// The notices that asked the player something about a match.
const asked = (user_id: string, booking_id: string, content_for: string) =>
  notifications
    .list({ user_id })
    .filter(notice => notice.booking_id === booking_id && notice.content_for === content_for);

const invitation = 'SPLITPAY_PAYMENT_MATCH_INVITATION';

const seatOf = (matchId: string, userId: string) => {
  const seat = matchWith(matchId).seats.find(({ user_id }) => user_id === userId);
  if (seat?.price && seat.invite !== 'Invited') {
    return refuse(
      409,
      'You have accepted this invitation and paid. Leave the match on its own page.',
      'ALREADY_MATCH_INVITE_ACCEPTED_AND_PAID',
    );
  }
  return seat;
};

const answerTo = (matchId: string, userId: string) =>
  asked(userId, matchId, invitation)
    .filter(({ disable_buttons }) => !disable_buttons)
    .forEach(({ _id }) => changeNotice(_id, { disable_buttons: true }));

export const matchOperations = [
  operation({
    call: 'GET main bookings/get-public-matches/:lat/:lon',
    answer: ({ user, params }) => matchesNear(user._id, place.parse(params)),
  }),
  operation({
    call: 'GET main bookings/user-my-matches/:me/:page/:limit',
    query: place,
    answer({ user, params, query }) {
      const [page, limit] = [Number(params.page), Number(params.limit)];
      return comingMatchesOf(user._id, query).slice((page - 1) * limit, page * limit);
    },
  }),
  operation({
    call: 'POST main pushnotifications/accept-reject-match-invite',
    body: z.object({ bookingId: z.string(), acceptOrReject: z.enum(['Accepted', 'Rejected']) }),
    answer({ user, body: { bookingId, acceptOrReject } }) {
      const seat = seatOf(bookingId, user._id);
      if (!seat && acceptOrReject === 'Accepted') refuse(409, 'This seat has been given to somebody else.');
      const { seats } = matchWith(bookingId);
      matches.change(bookingId, {
        seats: seats.map(other => (other._id === seat?._id ? { ...other, invite: acceptOrReject } : other)),
      });
      if (acceptOrReject === 'Accepted') answerTo(bookingId, user._id);
    },
  }),
  operation({
    call: 'POST main pushnotifications/reject-match-invite',
    body: z.object({ bookingId: z.string() }),
    answer({ user, body: { bookingId } }) {
      const seat = seatOf(bookingId, user._id);
      if (!seat) return;
      matches.change(bookingId, { seats: matchWith(bookingId).seats.filter(({ _id }) => _id !== seat._id) });
      answerTo(bookingId, user._id);
      const booking = bookings.get(bookingId);
      if (!booking) return;
      notify(booking.userId, {
        type: 'In App',
        content_for: `${invitation}_REJECTED`,
        title: 'Match invitation rejected',
        description: `${user.firstname} can not play with you at ${clubOf(booking).name}.`,
        booking_id: bookingId,
        from: user._id,
      });
    },
  }),
  operation({
    call: 'POST main bookings/accept-or-reject-score',
    body: z.object({ bookingId: z.string(), approved: z.boolean() }),
    answer({ user, body: { bookingId, approved } }) {
      const { seats, match_score_approved } = matchWith(bookingId);
      const open = asked(user._id, bookingId, 'matchmakingscoreapproval');
      if (!open.length) {
        const isDone = seats.some(({ user_id }) => user_id === user._id);
        return {
          success: isDone,
          message: isDone ? 'You have answered.' : 'Only players of the match can approve its score.',
        };
      }
      const outcome = approved ? 'accepted' : 'rejected';
      open.forEach(({ _id }) =>
        changeNotice(_id, {
          content_for: 'matchmaking_score_accept_or_reject',
          title: `You ${outcome} the score`,
        }),
      );
      if (!match_score_approved) matches.change(bookingId, { match_score_approved: approved });
      notify(bookings.get(bookingId)?.userId ?? '', {
        type: 'In App',
        content_for: approved ? 'matchmaking_score_accept_or_reject' : 'matchmakingscoreupdate',
        title: `${user.firstname} ${outcome} the score`,
        description: approved ? 'The result counts for your level.' : 'Please look at it once more.',
        booking_id: bookingId,
        from: user._id,
      });
      return { success: true, message: `The score is ${outcome}.` };
    },
  }),
];
