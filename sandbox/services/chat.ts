import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { ChatMessage, Conversation } from '../../src/services/chat.ts';
import { now } from '../clock.ts';
import { operation, refuse } from '../operation.ts';
import { personOf, users, userWith } from '../people.ts';
import { push } from '../pushes.ts';
import { collection } from '../store.ts';

interface KeptConversation extends Omit<Conversation, 'users' | 'unread_message' | 'members_length'> {
  users: string[];
  unread: Record<string, number>; // by user id
  changedAt: string;
}

interface Message {
  _id: string;
  chat: string;
  sender: string;
  content?: string;
  image?: string;
  video?: string;
  createdAt: string;
}

const conversations = collection<KeptConversation>('conversations');
const messages = collection<Message>('messages', 'chat');

const isMember = ({ users, group_exit_users }: KeptConversation, userId: string) =>
  users.includes(userId) && !group_exit_users?.includes(userId);

// undefined for someone who is no member
export const conversationOf = (user: User, id: string) => {
  const conversation = conversations.get(id);
  return conversation && isMember(conversation, user._id) ? conversation : undefined;
};

const onlyMembers = () => refuse(403, 'You are no member of this conversation.');

function shown({ unread, changedAt, ...conversation }: KeptConversation, user: User) {
  const members = conversation.users.map(id => {
    const person = personOf(id);
    const [level] = person.skill_level_new ?? [];
    return {
      ...person,
      profile: person.profile_url,
      skill_level: JSON.stringify({ label: level?.skill_level.label }),
    };
  });
  return {
    ...conversation,
    users: members,
    members_length: members.length,
    unread_message: unread[user._id] ?? 0,
  };
}

const latestFirst = (one: KeptConversation, other: KeptConversation) =>
  other.changedAt.localeCompare(one.changedAt);

const conversationsOf = (user: User) =>
  conversations
    .list()
    .filter(conversation => isMember(conversation, user._id))
    .sort(latestFirst);

type NewConversation = Pick<KeptConversation, 'users' | 'group_admin'> & Partial<KeptConversation>;

export const openConversation = (conversation: NewConversation) =>
  conversations.add({ unread: {}, latest_message: {}, changedAt: now().toISOString(), ...conversation });

export function addMessage(
  chat: string,
  sender: string,
  said: Pick<Message, 'content' | 'image' | 'video'>,
  at = now(),
) {
  const { users, unread } = conversations.get(chat) ?? refuse(404, 'There is no such conversation.');
  const more = users.filter(id => id !== sender).map(id => [id, (unread[id] ?? 0) + 1]);
  conversations.change(chat, {
    latest_message: said,
    unread: { ...unread, ...Object.fromEntries(more) },
    changedAt: at.toISOString(),
  });
  return messages.add({ chat, sender, ...said, createdAt: at.toISOString() });
}

export function markRead(id: string, userId: string) {
  const unread = conversations.get(id)?.unread;
  if (unread?.[userId]) conversations.change(id, { unread: { ...unread, [userId]: 0 } });
}

function tellTheOthers(
  conversation: KeptConversation,
  { firstname, lastname, _id }: User,
  { content, video }: Message,
) {
  const words = content ?? (video ? 'Sent a video' : 'Sent a picture');
  const kind = !conversation.is_group ? 'SINGLE' : conversation.is_public ? 'PUBLIC_GROUP' : 'PRIVATE_GROUP';
  const message = {
    title: conversation.is_group ? conversation.chatname : `${firstname} ${lastname}`,
    body: conversation.is_group ? `${firstname}: ${words}` : words,
    data: { notificationFor: 'CHAT', group_message: kind },
  };
  conversation.users
    .filter(
      id => id !== _id && isMember(conversation, id) && !conversation.users_muted_notifications?.includes(id),
    )
    .forEach(id => push(id, message));
}

function asShown({ _id, sender, content, image, video, createdAt }: Message): ChatMessage {
  const { firstname, lastname, profile_url } = personOf(sender);
  const user = { _id: sender, name: `${firstname} ${lastname}`, avatar: profile_url };
  return { _id, text: content, image, video, createdAt, user, reaction: [] };
}

const wholeNumber = z.coerce.number().int().min(1);

export const chatOperations = [
  operation({
    call: 'GET main chat/chat-list/:me',
    answer: ({ user }) =>
      conversations
        .list()
        .filter(conversation => conversation.users.includes(user._id) || conversation.is_public)
        .sort(latestFirst)
        .map(conversation => shown(conversation, user)),
  }),
  operation({
    call: 'GET main chat/user-chat-count/:me',
    answer: ({ user }) => ({
      unreaded_chat: conversationsOf(user).filter(({ unread }) => unread[user._id]).length,
    }),
  }),
  operation({
    call: 'GET main chat/share-chat-filter',
    query: z.object({ query: z.string().trim().toLowerCase().default('') }),
    answer({ user, query: { query } }) {
      const found = conversationsOf(user).filter(({ is_superadmin }) => !is_superadmin);
      const names = ({ chatname = '', users }: Conversation) =>
        [chatname, ...users.map(({ firstname, lastname }) => `${firstname} ${lastname}`)]
          .join('\n')
          .toLowerCase();
      return found
        .map(conversation => shown(conversation, user))
        .filter(conversation => names(conversation).includes(query));
    },
  }),
  operation({
    call: 'POST main chat/create-chat',
    status: 201,
    body: z.object({ users: z.array(z.string()) }),
    answer({ user, body }) {
      const partner =
        users.get(body.users.find(id => id !== user._id) ?? '') ?? refuse(404, 'There is no such player.');
      const known = conversationsOf(user).find(
        ({ is_group, users }) => !is_group && users.includes(partner._id),
      );
      const both = [partner._id, user._id];
      return shown(
        known ??
          openConversation({ chatname: 'sender', is_group: false, users: both, group_admin: user._id }),
        user,
      );
    },
  }),
  // The club's people are found by their numbers.
  operation({
    call: 'POST main chat/create-facility-chat',
    status: 201,
    body: z.object({ chatname: z.string(), mobileno: z.array(z.string()), type: z.literal('facility') }),
    answer({ user, body: { chatname, mobileno, type } }) {
      const known = conversationsOf(user).find(
        conversation => conversation.type === type && conversation.chatname === chatname,
      );
      const members = [user, ...mobileno.map(userWith)].flatMap(member => member?._id ?? []);
      const opened = { chatname, type, is_group: true, users: [...new Set(members)], group_admin: user._id };
      return shown(known ?? openConversation(opened), user);
    },
  }),
  operation({
    call: 'POST main chat/send-message',
    body: z
      .object({
        chat: z.string(),
        content: z.string().max(5000).optional(),
        image: z.string().max(1000).optional(),
        video: z.string().max(1000).optional(),
      })
      .refine(({ content, image, video }) => content?.trim() || image || video, 'There is nothing to send.'),
    answer({ user, body: { chat, ...said } }) {
      const conversation = conversationOf(user, chat) ?? onlyMembers();
      const message = addMessage(chat, user._id, said);
      tellTheOthers(conversation, user, message);
      return message;
    },
  }),
  operation({
    call: 'GET main chat/get-message/:page/:size',
    query: z.object({ chatId: z.string() }),
    answer({ user, params, query }) {
      const conversation = conversationOf(user, query.chatId) ?? onlyMembers();
      markRead(conversation._id, user._id);
      const limit = wholeNumber.max(100).parse(params.size);
      const offset = (wholeNumber.parse(params.page) - 1) * limit;
      return messages.list({ chat: conversation._id }, { newestFirst: true, limit, offset }).map(asShown);
    },
  }),
];
