/*
 * Keeps the players of a court booking and their invitations to the game. A player is added either
 * as a user, who is invited and told at once by notice and push, or by phone number alone, who is
 * only listed. An answer sets the invite state on the player's record and also retitles the
 * notice, so the two must change together. Through onGame, a moved or cancelled booking reaches
 * the invited users who have not refused.
 */
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { BookingPlayer } from '../../src/services/bookings.ts';
import type { Player } from '../../src/services/players.ts';
import { appointment, bookingWith, clubOf, onGame, ownBooking, type CourtBooking } from '../courtBookings.ts';
import { operation, refuse } from '../operation.ts';
import { allPlayers, fullName, personOf } from '../people.ts';
import { push } from '../pushes.ts';
import { collection } from '../store.ts';
import { changeNotice, notifications, notify, type KeptNotice } from './notifications.ts';

/**
 * addPlayers writes either userId or mobileno, not both. Only records with a userId get an invite,
 * which starts as Invited and later takes the status of the answer.
 */
interface Invited {
  _id: string;
  booking: string;
  name: string;
  userId?: string; // players who have the app
  mobileno?: number; // the others
  invite?: string;
}

const players = collection<Invited>('bookingPlayers', 'booking');

/**
 * The empty array in flatMap drops records without a userId, so the result holds plain ids only.
 */
export const acceptedPlayersOf = (booking: string) =>
  players.list({ booking, invite: 'Accepted' }).flatMap(({ userId }) => userId ?? []);

/**
 * Someone without an account has no profile to look up, so only the id and the name go out,
 * without an invite state.
 */
const playerOf = ({ _id, name, invite, userId }: Invited): BookingPlayer => {
  if (!userId) return { _id, name };
  const { profile_url, skill_level_new } = personOf(userId);
  return { _id, name, invite, user_id: { _id: userId, profile_url, skill_level_new } };
};

const addableOf = ({
  _id,
  firstname,
  lastname,
  email,
  mobileno,
  profile_url,
  skill_level_new,
}: User): Player => ({
  _id,
  firstname,
  lastname,
  email,
  mobileno: Number(mobileno),
  profile_url,
  skill_level: JSON.stringify({ label: skill_level_new?.[0]?.skill_level.label ?? '' }),
});

/**
 * The first shape needs a user_id. An entry without one must fit the second, where the number is
 * required and has ten digits starting with 6 to 9: 6000000000 passes, 5999999999 does not.
 */
const newPlayer = z
  .object({ name: z.string().trim().min(1).max(101), user_id: z.string(), mobileno: z.number().optional() })
  .or(
    z.object({ name: z.string().trim().min(1).max(50), mobileno: z.number().int().min(6e9).max(9999999999) }),
  );

// Whoever is on the booking already is not added again.
export function addPlayers(booking: CourtBooking, added: z.infer<typeof newPlayer>[]) {
  for (const player of added) {
    // These fields serve twice: as the key to look for an existing player, and as what is stored.
    // A user's mobileno from the request is therefore not kept.
    const who = 'user_id' in player ? { userId: player.user_id } : { mobileno: player.mobileno };
    // Each player is stored before the next one is looked up, so somebody named twice in one
    // request is also added, and told, just once.
    if (players.find({ booking: booking._id, ...who })) continue;
    players.add({
      booking: booking._id,
      name: player.name,
      ...who,
      ...(who.userId && { invite: 'Invited' }),
    });
    if (who.userId) tell(who.userId, booking, invitation, invitationTo(booking));
  }
}

/**
 * This title doubles as a state: a notice that bears exactly these words is an open invitation. An
 * answer or a cancellation appends a word, and from then on the notice no longer matches.
 */
const invitation = 'Game Invitation';

function gameNews(booking: CourtBooking, deed: string) {
  const host = fullName(personOf(booking.userId));
  return `${host} ${deed} at ${clubOf(booking).name}: ${appointment(booking)}.`;
}

const invitationTo = (booking: CourtBooking) => gameNews(booking, 'invites you to a game');

function tell(userId: string, booking: CourtBooking, title: string, description: string) {
  notify(userId, { type: 'In App', title, description, booking_id: booking._id });
  push(userId, { title, body: description, data: { notificationFor: 'ADD_BOOKING_PLAYER' } });
}

/**
 * Touches open invitations to this booking only. One retitled "Game Invitation Accepted" is left
 * as it is.
 */
const changeInvitation = (booking: string, user_id: string, fields: Partial<KeptNotice>) =>
  notifications
    .list({ user_id })
    .filter(({ booking_id, title }) => booking_id === booking && title === invitation)
    .forEach(({ _id }) => changeNotice(_id, fields));

export function answerInvitation(booking: string, userId: string, status: string) {
  const player = players.find({ booking, userId }) ?? refuse(404, 'This invitation is gone.');
  players.change(player._id, { invite: status });
  changeInvitation(booking, userId, { title: `${invitation} ${status}` });
}

// All but those who said no.
const expectedAt = (booking: string) =>
  players.list({ booking }).flatMap(({ userId, invite }) => (userId && invite !== 'Rejected' ? userId : []));

onGame({
  moved(id) {
    const booking = bookingWith(id);
    for (const userId of expectedAt(id)) {
      // Has an effect only for those who have not answered yet: their open invitation gets the new
      // time. The notice after it goes to accepted players too.
      changeInvitation(id, userId, { description: invitationTo(booking) });
      tell(userId, booking, 'Game moved', gameNews(booking, 'has moved the game'));
    }
  },
  cancelled(id) {
    const booking = bookingWith(id);
    for (const userId of expectedAt(id)) {
      // The new title also closes the invitation, since the answering operation goes no further
      // when the title is not the plain one.
      changeInvitation(id, userId, { title: `${invitation} Cancelled` });
      tell(userId, booking, 'Game cancelled', gameNews(booking, 'has cancelled the game'));
    }
  },
});

export const bookingPlayerOperations = [
  operation({
    call: 'GET main bookings/booking-players-list/:booking',
    answer: ({ user, params }) =>
      players.list({ booking: ownBooking(user, params.booking)._id }).map(playerOf),
  }),
  operation({
    call: 'GET main bookings/booking-user-list/:booking',
    answer({ user, params }) {
      const there = players.list({ booking: ownBooking(user, params.booking)._id });
      // Compares account ids, so a player listed by phone number alone does not take the user with
      // that number out of the choice.
      return allPlayers()
        .filter(({ _id }) => !there.some(({ userId }) => userId === _id))
        .map(addableOf);
    },
  }),
  operation({
    call: 'POST main bookings/add-bulk-booking-player',
    status: 201,
    body: z.object({ booking_id: z.string(), players: z.array(newPlayer).min(1).max(20) }),
    answer: ({ user, body }) => addPlayers(ownBooking(user, body.booking_id), body.players),
  }),
  operation({
    call: 'DELETE main bookings/booking-player/:player',
    answer({ user, params }) {
      const player = players.get(params.player) ?? refuse(404, 'This player is not on the booking any more.');
      // The path names only the player, so the booking to check against the user comes from the
      // player's record. This has to stand before the removal.
      ownBooking(user, player.booking);
      players.remove({ _id: player._id });
    },
  }),
  operation({
    call: 'POST main bookings/add-player-booking-status/:notification',
    body: z.object({ booking_id: z.string(), status: z.enum(['Accepted', 'Rejected']) }),
    answer({ user, params, body }) {
      const { title, user_id } =
        notifications.get(params.notification) ?? refuse(404, 'This invitation is gone.');
      if (user_id !== user._id) refuse(403, 'This invitation is for somebody else.', 'FORBIDDEN');
      // An invitation that is already answered or cancelled ends here without an error: no state
      // changes and the host gets no second notice.
      if (title !== invitation) return;
      const booking = bookingWith(body.booking_id);
      answerInvitation(booking._id, user._id, body.status);
      notify(booking.userId, {
        type: 'In App',
        title: `Invitation ${body.status}`,
        description: `${user.firstname} has answered your invitation to ${clubOf(booking).name}.`,
        from: user._id,
      });
    },
  }),
];
