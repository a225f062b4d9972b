// The lists of conversations, and opening one.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { ping } from '../chatChannel.ts';
import {
  admit,
  conversations,
  conversationShown,
  conversationWith,
  hide,
  isMember,
  markRead,
  messages,
  openConversation,
  ownConversation,
  support,
  without,
  type KeptConversation,
  type NewConversation,
} from '../conversations.ts';
import { bookingWith, type CourtBooking } from '../courtBookings.ts';
import { matches } from '../matches.ts';
import { Answer, operation, refuse } from '../operation.ts';
import { fullName, personOf, users, userWith } from '../people.ts';
import { speaksSecond } from '../secondVoice.ts';
import { coaches } from '../world/coaching.ts';
import { acceptedPlayersOf } from './bookingPlayers.ts';
import { groupName } from './chatGroups.ts';

// The user's own, also those that they have left, and all public groups. The latest first.
const listedFor = (user: User) =>
  conversations
    .list()
    .filter(({ users, is_public }) => users.includes(user._id) || is_public)
    .filter(({ deletedBy }) => !deletedBy?.includes(user._id))
    .sort((one, other) => other.changedAt.localeCompare(one.changedAt));

/**
 * Narrower than the list: public groups that the user merely sees, and conversations that they are
 * no longer in, drop out.
 */
const ownOf = (user: User) => listedFor(user).filter(conversation => isMember(conversation, user._id));

/**
 * A conversation between two is stored with one name for both, so each side is shown the name of
 * the other one instead.
 */
function titleOf({ is_group, chatname = '', users }: KeptConversation, user: User) {
  if (is_group) return chatname;
  return fullName(personOf(without(users, [user._id])[0] ?? ''));
}

const search = z.object({ query: z.string().trim().toLowerCase().default('') });

/**
 * The query arrives in lower case from the search schema, so only the title is converted. An empty
 * query matches every title.
 */
const found = (among: KeptConversation[], user: User, query: string) =>
  among
    .filter(conversation => titleOf(conversation, user).toLowerCase().includes(query))
    .map(conversation => conversationShown(conversation, user));

/**
 * Sorting makes the key the same whoever asks: the ids b and a, in either order, give "pair a,b".
 * Without it two people could end up with two conversations.
 */
export const aboutPair = (pair: string[]) => `pair ${pair.toSorted().join()}`;

// Asked again, it is the same one. It stands in the list of who asks, and they are in it: in the second voice one that they
// have deleted comes back there with its next message.
function theOne(about: string, user: User, conversation: NewConversation) {
  const known = conversations.find({ about });
  // In this case admit is skipped and the stored conversation is shown as it is, so a deleted one
  // does not return to the list merely by being opened.
  if (known && isMember(known, user._id) && speaksSecond()) return conversationShown(known, user);
  const opened = known ? admit(known, [user._id]) : openConversation({ ...conversation, about });
  return conversationShown(opened, user);
}

function playersOf({ _id, userId }: CourtBooking) {
  // Only seats with an index of 0 or more count. The booking's owner is put first in the result,
  // and groupOfBooking relies on that when it makes players[0] the admin.
  const seated = matches.get(_id)?.seats.flatMap(({ user_id, index }) => (index >= 0 ? user_id : [])) ?? [];
  return [userId, ...seated, ...acceptedPlayersOf(_id)];
}

// Those who play are in it, whatever the request says. Who has left it stays out.
function groupOfBooking(bookingId: string, chatname: string, user: User) {
  const booking = bookingWith(bookingId);
  const players = playersOf(booking);
  // Checked before the group is looked up or opened, so an outsider's request creates nothing.
  if (!players.includes(user._id)) refuse(403, 'Only its players can open this chat.', 'FORBIDDEN');
  const about = `booking ${booking._id}`;
  const group = { about, chatname, is_group: true, is_match: true, type: 'match' as const };
  const known =
    conversations.find({ about }) ?? openConversation({ ...group, users: players, group_admin: players[0] });
  // Brings the group back for the user who asks and leaves it deleted for the others. Then only
  // players who are not yet in its users are handed to admit, such as one who accepted after the
  // group was opened.
  const deletedBy = without(known.deletedBy, [user._id]);
  return admit({ ...known, deletedBy }, without(players, known.users));
}

/**
 * Hides the messages that exist now, one by one, for this user, and marks the chat as read.
 * Messages that come later are not touched.
 */
function clearFor(user: User, chat: string) {
  messages.list({ chat }).forEach(message => hide(message, user._id));
  markRead(chat, user._id);
}

const chosen = z.object({ chatId: z.array(z.string()).min(1) });

export const chatOperations = [
  operation({
    call: 'GET main chat/chat-list/:me',
    answer: ({ user }) => listedFor(user).map(conversation => conversationShown(conversation, user)),
  }),
  operation({
    call: 'GET main chat/user-chat-count/:me',
    // Counts conversations, not messages: two chats with 5 and 2 unread messages give 2.
    answer: ({ user }) => ({ unreaded_chat: ownOf(user).filter(({ unread }) => unread[user._id]).length }),
  }),
  operation({
    call: 'GET main chat/filter-public-group',
    query: search,
    answer: ({ user, query }) => found(listedFor(user), user, query.query),
  }),
  operation({
    call: 'GET main chat/share-chat-filter',
    query: search,
    answer: ({ user, query }) => found(ownOf(user), user, query.query),
  }),
  operation({
    call: 'POST main chat/create-chat',
    status: 201,
    body: z.object({ users: z.array(z.string()) }),
    answer({ user, body }) {
      // The partner is the first id that is not the user's own. A request that names nobody else
      // looks up an empty id.
      const partner =
        users.get(without(body.users, [user._id])[0] ?? '') ?? refuse(404, 'There is no such player.');
      const both = [partner._id, user._id];
      const pair = { chatname: 'sender', is_group: false, users: both, group_admin: user._id };
      return theOne(aboutPair(both), user, pair);
    },
  }),
  operation({
    call: 'POST main chat/create-group-chat',
    status: 201,
    body: z.object({ chatname: groupName, users: z.array(z.string()), bookingId: z.string().optional() }),
    answer({ user, body: { chatname, bookingId, ...body } }) {
      // Ids without an account are dropped silently. For a booking this list is not used at all,
      // as the members then come from the booking.
      const members = [user._id, ...body.users.filter(id => users.get(id))];
      const group = bookingId
        ? groupOfBooking(bookingId, chatname, user)
        : openConversation({
            chatname,
            is_group: true,
            type: 'group',
            users: members,
            group_admin: user._id,
          });
      ping(without(group.users, [user._id]), user._id);
      return conversationShown(group, user);
    },
  }),
  // The club's people are found by their numbers. Its name stands before the player's.
  operation({
    call: 'POST main chat/create-facility-chat',
    status: 201,
    body: z.object({
      chatname: z.string(),
      mobileno: z.array(z.string().regex(/^\d+$/)),
      type: z.literal('facility'),
    }),
    answer({ user, body: { chatname, mobileno, type } }) {
      // Numbers that belong to no account are left out, so the group may begin with fewer people
      // than were asked for.
      const members = [user, ...mobileno.map(userWith)].flatMap(member => member?._id ?? []);
      // Cutting off the player's name leaves the club's: "Ace Club - Ann Lee" becomes "Ace Club".
      // Together with the user's id it forms the key, so each player has one conversation for each
      // club name.
      const club = chatname.replace(` - ${fullName(user)}`, '');
      const group = { chatname, type, is_group: true, users: members, group_admin: user._id };
      return theOne(`club ${club} ${user._id}`, user, group);
    },
  }),
  // The coach's account is found by the number.
  operation({
    call: 'POST main chat/create-coach-chat',
    body: z.object({ chatname: z.string(), mobileno: z.string(), type: z.literal('coach') }),
    answer({ user, body: { chatname, mobileno, type } }) {
      // Two separate checks: the number must belong to a listed coach, and then to an account. A
      // coach without an account gets the second message, as there is nobody to write to.
      if (!coaches().some(coach => String(coach.mobileno) === mobileno))
        refuse(404, 'There is no such coach.');
      const coach = userWith(mobileno) ?? refuse(404, 'This coach can not be reached by chat yet.');
      if (coach._id === user._id) refuse(400, 'You can not chat with yourself.');
      const pair = {
        chatname,
        type,
        is_coach: true,
        is_group: false,
        users: [coach._id, user._id],
        group_admin: user._id,
      };
      // This key differs from that of aboutPair, so a coach chat and a plain chat between the same
      // two people remain two conversations.
      return theOne(`coach ${coach._id} ${user._id}`, user, pair);
    },
  }),
  operation({
    call: 'POST main chat/help-chat/:me',
    // The key holds the user's id alone, so asking for help again leads back to the same
    // conversation.
    answer: ({ user }) =>
      theOne(`support ${user._id}`, user, {
        chatname: 'Quillo Support',
        is_group: true,
        users: [support._id, user._id],
        group_admin: support._id,
      }),
  }),
  operation({
    call: 'POST main chat/clear-user-chat',
    body: chosen,
    answer: ({ user, body }) => body.chatId.forEach(id => clearFor(user, ownConversation(user, id)._id)),
  }),
  // For this user alone. It comes back with its next message.
  operation({
    call: 'POST main chat/delete-chat',
    body: chosen,
    answer({ user, body }) {
      // All conversations are looked up before the first one is changed.
      for (const { _id, deletedBy, users } of body.chatId.map(conversationWith)) {
        // Public groups are listed for people outside them too. Such a user can take one off the
        // list, but has no read state or messages to clear.
        if (users.includes(user._id)) clearFor(user, _id);
        // Removing the id before appending it keeps it in the list once, however often the chat is
        // deleted. listedFor leaves out whoever stands there.
        conversations.change(_id, { deletedBy: [...without(deletedBy, [user._id]), user._id] });
      }
    },
  }),
  // The request doesn't say what is wanted: it turns over what is there.
  operation({
    call: 'POST main chat/mute-chat-notification',
    body: z.object({ chatId: z.string() }),
    answer({ user, body }) {
      const { _id, users, users_muted_notifications: muted = [] } = conversationWith(body.chatId);
      if (!users.includes(user._id)) refuse(403, 'You are no member of this conversation.', 'FORBIDDEN');
      // The state before the change decides both the new list and the words of the answer. A
      // conversation that nobody has muted may have no list yet, which counts as empty.
      const wasMuted = muted.includes(user._id);
      const users_muted_notifications = wasMuted ? without(muted, [user._id]) : [...muted, user._id];
      conversations.change(_id, { users_muted_notifications });
      return new Answer({ message: wasMuted ? 'Notifications are on again' : 'Notifications muted' });
    },
  }),
];
