// What is said in a conversation, and the reactions to it.
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import { hasOpen, ping, tellRoom } from '../chatChannel.ts';
import {
  addMessage,
  administers,
  hide,
  markRead,
  membersOf,
  messages,
  messagesFor,
  messageShown,
  ownConversation,
  support,
  without,
  type KeptConversation,
  type Said,
} from '../conversations.ts';
import { operation, refuse } from '../operation.ts';
import { fullName } from '../people.ts';
import { push } from '../pushes.ts';
import { speaksSecond } from '../secondVoice.ts';
import { newId } from '../store.ts';

/**
 * Both a mark and a text: delete-message writes it as the content, and react compares with it to
 * refuse reactions. With other words here, messages deleted earlier would take reactions again.
 */
const deleted = 'Message has been deleted.';

/**
 * Sends a push to the members who would otherwise miss the message: not to its author, to support,
 * to those who muted the chat, or to those who have it open. Both send-message and answerAsSupport
 * end here.
 */
export function pushToOthers(
  conversation: KeptConversation,
  author: Pick<User, '_id' | 'firstname' | 'lastname'>,
  { content, video }: Said,
) {
  const { _id, is_group, is_public, chatname, users_muted_notifications: muted = [] } = conversation;
  // A push needs some text, so an empty or absent content is replaced by words for the video, or
  // else for the picture.
  const words = content || (video ? 'Sent a video' : 'Sent a picture');
  // is_group decides first, so a conversation that is no group is SINGLE whatever its is_public
  // says.
  const kind = !is_group ? 'SINGLE' : is_public ? 'PUBLIC_GROUP' : 'PRIVATE_GROUP';
  const message = {
    title: is_group ? chatname : fullName(author),
    body: is_group ? `${author.firstname}: ${words}` : words,
    data: { notificationFor: 'CHAT', group_message: kind },
  };
  without(membersOf(conversation), [author._id, support._id, ...muted])
    .filter(id => !hasOpen(id, _id))
    .forEach(id => push(id, message));
}

// It is told a moment later: the question's own answer is home by then.
function answerAsSupport(conversation: KeptConversation, question: string) {
  // The answer is stored at once and only its announcement waits 400 ms. Someone who loads the
  // messages in between can already find it. The timer is unreferenced, so it doesn't keep the
  // process running.
  const chat = conversation._id;
  const answer = messageShown(addMessage(chat, support._id, { content: `Received: ${question}` }));
  const copy = { ...answer, user: { ...answer.user, avatar: undefined }, room: chat };
  setTimeout(() => {
    tellRoom(chat, 'chat', [copy]);
    pushToOthers(conversation, support, { content: answer.text });
  }, 400).unref();
}

/**
 * Reaches a message only through its conversation: the id alone is not enough, as ownConversation
 * has to accept the user for the chat that holds it.
 */
function messageOf(user: User, id: string) {
  const message = messages.get(id) ?? refuse(404, 'This message is gone.');
  return { message, conversation: ownConversation(user, message.chat) };
}

// A user has one reaction on a message. A changed one keeps its place, a new one stands last.
function react(user: User, messageId: string, emoji?: string) {
  const { _id, content, system, reactions: before = [] } = messageOf(user, messageId).message;
  // Only setting a reaction is refused here. Without an emoji the call is a removal, which is let
  // through for system and deleted messages too.
  if (emoji && (system || content === deleted)) refuse(409, 'This message takes no reactions.');
  const own = before.find(({ user_id }) => user_id === user._id);
  // A first reaction is appended with an empty emoji as a placeholder, which the next step fills
  // in. If there is no emoji to set, that step drops it again, so removing a reaction that isn't
  // there leaves the list as it was.
  const all = own ? before : [...before, { _id: newId(), emoji: '', user_id: user._id }];
  // Returning an empty list makes flatMap drop the entry. From [a: heart, b: star], a call by a
  // with "fire" gives [a: fire, b: star], and one without an emoji gives [b: star].
  const reactions = all.flatMap(one => (one.user_id !== user._id ? one : emoji ? { ...one, emoji } : []));
  messages.change(_id, { reactions });
  return { _id, reactions };
}

/**
 * The length counts UTF-16 units, not visible signs, and one emoji can be made of several, hence
 * 16 rather than 1.
 */
const reaction = z.object({ emoji: z.string().min(1).max(16) });
/**
 * Parts of a path arrive as text, so "2" is turned into 2 first. Zero, negatives and fractions are
 * refused.
 */
const wholeNumber = z.coerce.number().int().min(1);

export const chatMessageOperations = [
  operation({
    call: 'POST main chat/send-message',
    body: z
      .object({
        chat: z.string(),
        content: z.string().max(5000, 'This message is too long.').optional(),
        image: z.string().max(1000).optional(),
        video: z.string().max(1000).optional(),
      })
      .refine(({ content, image, video }) => content?.trim() || image || video, 'There is nothing to send.'),
    // The conversation is checked before the message is stored. A chat whose group_admin is
    // support gets an automatic answer, but only to words: a picture alone gets none.
    answer({ user, body: { chat, ...said } }) {
      const conversation = ownConversation(user, chat);
      const message = addMessage(chat, user._id, said);
      pushToOthers(conversation, user, message);
      if (conversation.group_admin === support._id && said.content)
        answerAsSupport(conversation, said.content);
      return message;
    },
  }),
  operation({
    call: 'GET main chat/get-message/:page/:size',
    query: z.object({ chatId: z.string() }),
    answer({ user, params, query }) {
      const { _id } = ownConversation(user, query.chatId);
      // Pages count from 1 and hold at most 100 messages. Page 3 of size 20 starts at offset 40.
      const [page, size] = [wholeNumber.parse(params.page), wholeNumber.max(100).parse(params.size)];
      // Only the first page marks the chat as read; loading further pages leaves the unread state
      // alone.
      if (page === 1) markRead(_id, user._id);
      const offset = (page - 1) * size;
      const found = speaksSecond()
        ? messages
            .list({ chat: _id }, { newestFirst: true, limit: size, offset })
            .filter(({ hiddenFrom }) => !hiddenFrom?.includes(user._id))
        : messagesFor(user._id, _id, size, offset);
      return found.map(messageShown);
    },
  }),
  operation({
    call: 'POST main chat/delete-message',
    body: z.object({ messageId: z.array(z.string()).min(1), for: z.enum(['me', 'everyone']) }),
    answer({ user, body }) {
      // Each message is looked up before the loop changes the first one, so an unknown id refuses
      // the request while all of them are still untouched.
      const chosen = body.messageId.map(id => messageOf(user, id));
      for (const { message, conversation } of chosen) {
        if (body.for === 'me') hide(message, user._id);
        else if (message.sender === user._id || administers(conversation, user))
          messages.put({ ...message, content: deleted, image: undefined, video: undefined, reactions: [] });
        else refuse(403, 'You can only delete your own messages for everyone.', 'FORBIDDEN');
      }
      // Its words may stand in their chat lists.
      const members = new Set(chosen.flatMap(({ conversation }) => membersOf(conversation)));
      // Hiding messages for oneself changes nobody else's list, so it sends no ping.
      if (body.for === 'everyone') ping(without([...members], [user._id]), user._id);
    },
  }),
  operation({
    call: 'POST main chat/message-react/:message',
    body: reaction,
    answer({ user, params, body }) {
      // The old reaction is removed first, so the new one is appended at the end of the list. The
      // update call below skips this step and so keeps the place.
      react(user, params.message);
      return react(user, params.message, body.emoji);
    },
  }),
  operation({
    call: 'POST main chat/message-react-update/:message',
    body: reaction,
    answer: ({ user, params, body }) => react(user, params.message, body.emoji),
  }),
  operation({
    call: 'POST main chat/message-react-remove/:message',
    // Leaving out the emoji is what makes react remove the user's reaction.
    answer: ({ user, params }) => react(user, params.message),
  }),
];
