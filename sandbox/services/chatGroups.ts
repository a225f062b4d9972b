// A group's name, picture and members.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { ping, tellRoom } from '../chatChannel.ts';
import {
  addMessage,
  administers,
  admit,
  conversations,
  conversationWith,
  isMember,
  letGo,
  membersOf,
  messages,
  messageShown,
  ownConversation,
  without,
  type KeptConversation,
} from '../conversations.ts';
import { keepFile, megabyte, picture } from '../media.ts';
import { Answer, operation, refuse } from '../operation.ts';
import { users } from '../people.ts';

/**
 * The name is trimmed before its length is checked, so a name of spaces alone is refused and
 * spaces at the ends don't count towards the 100.
 */
export const groupName = z.string().trim().min(1, 'A group needs a name.').max(100, 'This name is too long.');

/**
 * Names at least one player: isOnly is true for an empty list, so without the minimum a request
 * about nobody would pass as one about the user.
 */
const members = z.object({ chatId: z.string(), userId: z.array(z.string()).min(1) });

/**
 * Fetches through ownConversation first, so the 403 about admins comes only after that lookup has
 * let the user through.
 */
function administered(user: User, id: string) {
  const group = ownConversation(user, id);
  return administers(group, user) ? group : refuse(403, "Only the group's admin can do this.", 'FORBIDDEN');
}

/**
 * A repeated id changes nothing: two entries that are both the user's own id still count as only
 * the user.
 */
const isOnly = (user: User, ids: string[]) => ids.every(id => id === user._id);

// Whoever has its row in a list sees the change.
const changed = ({ users }: KeptConversation, by: User) => ping(without(users, [by._id]), by._id);

export const chatGroupOperations = [
  operation({
    call: 'POST main chat/rename-chatname',
    largest: 3 * megabyte,
    body: z.object({ chatId: z.string(), chatName: groupName, file: picture.optional() }),
    answer({ user, body: { chatId, chatName, file } }) {
      // The picture is read before the change, because a request without a file has to write the
      // old group_profile back along with the new name.
      const { _id, group_profile } = administered(user, chatId);
      const kept = file ? keepFile('chats/groups', file) : group_profile;
      changed(conversations.change(_id, { chatname: chatName, group_profile: kept }), user);
    },
  }),
  operation({
    call: 'POST main chat/add-user-to-chat-group',
    body: members,
    answer({ user, body: { chatId, userId } }) {
      // A user who adds nobody but themselves to a public group needs no admin rights. Adding
      // someone else, or entering a private group this way, goes through administered.
      const asked = conversationWith(chatId);
      const group = asked.is_public && isOnly(user, userId) ? asked : administered(user, chatId);
      // Each id is looked up before admit runs, so one unknown player refuses the whole request
      // and nobody is added.
      if (!userId.every(id => users.get(id))) refuse(404, 'There is no such player.');
      changed(admit(group, userId), user);
    },
  }),
  operation({
    call: 'POST main chat/remove-user-from-chat-group',
    body: members,
    answer({ user, body: { chatId, userId } }) {
      // Leaving takes no admin rights, while removing others does. A list that holds the user and
      // someone else counts as removing others.
      const group = isOnly(user, userId) ? ownConversation(user, chatId) : administered(user, chatId);
      if (!group.is_group) refuse(400, 'This is no group.');
      changed(letGo(group, userId, user._id), user);
    },
  }),
  operation({
    call: 'POST main chat/group-join-request',
    body: members,
    answer({ user, body: { chatId, userId } }) {
      const group = conversationWith(chatId);
      if (!group.is_group) refuse(400, 'This is no group.');
      if (!isOnly(user, userId)) refuse(403, 'You can only do this for yourself.', 'FORBIDDEN');
      // A member who asks again gets the answer of one who joined, and leaves no request waiting
      // for the admin.
      if (group.is_public || isMember(group, user._id)) {
        admit(group, userId);
        return 'You have joined the group';
      }
      // The user's id is taken out before it is appended, so asking twice keeps one request, now
      // the last: [a, b] becomes [b, a] when a asks again.
      conversations.change(chatId, { join_request: [...without(group.join_request, userId), user._id] });
      return 'Your request has been sent to the admin';
    },
  }),
  operation({
    call: 'POST main chat/remove-added-user-system-message',
    body: z.object({ chatId: z.string(), content: z.string().trim().min(1).max(5000) }),
    answer({ user, body: { chatId, content } }) {
      const { owesFarewell } = conversationWith(chatId);
      // An id in owesFarewell allows one line without the admin check. It is struck off before the
      // line is written, so the next one has to pass administered.
      if (owesFarewell?.includes(user._id))
        conversations.change(chatId, { owesFarewell: without(owesFarewell, [user._id]) });
      else administered(user, chatId);
      const line = addMessage(chatId, user._id, { content, system: true });
      tellRoom(chatId, 'chat', [{ ...messageShown(line), user: { _id: user._id, name: '' }, room: chatId }]);
      // The conversation is fetched anew, as the steps above have changed it since the first
      // lookup.
      ping(without(membersOf(conversationWith(chatId)), [user._id]), user._id);
    },
  }),
  operation({
    call: 'POST main chat/clear-chat-messages/:chat',
    answer({ user, params }) {
      const { _id } = administered(user, params.chat);
      // Messages go before the ping, so whoever is told finds the chat already empty. The unread
      // counts are emptied too, since they would count messages that are gone.
      messages.remove({ chat: _id });
      changed(conversations.change(_id, { unread: {} }), user);
      return new Answer({ code: 'CHAT_CLEARED_SUCCESSFULLY' });
    },
  }),
];
