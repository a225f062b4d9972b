// Conversations, their messages and reactions, groups and their members.
import { numbersOf } from '../rules/clubNumbers';
import { nameOf } from '../rules/nameOf';
import type { Person, User } from './accounts';
import { path } from './address';
import type { Facility } from './clubs';
import { form, type FormFile } from './form';
import { codeSuccess, data, dataList, message, operation } from './operation';

export interface Conversation {
  _id: string; // also its room on the socket
  chatname?: string;
  is_group?: boolean;
  is_public?: boolean;
  is_coach?: boolean;
  is_match?: boolean;
  is_superadmin?: boolean; // never listed
  type?: 'group' | 'match' | 'facility' | 'coach';
  group_admin?: string;
  group_profile?: string;
  users?: ConversationMember[];
  group_exit_users?: string[]; // they stay in `users`
  join_request?: string[];
  users_muted_notifications?: string[];
  latest_message?: { content?: string; image?: string; video?: string };
  unread_message?: number;
  members_length?: number;
}

export interface ConversationMember extends Person {
  profile?: string; // the picture, as the chat list has it
  skill_level?: string; // JSON text with a `label`
}

export interface ChatMessage {
  _id: string;
  text?: string;
  image?: string;
  video?: string;
  createdAt: string;
  user: { _id: string; name: string; avatar?: string };
  system?: boolean;
  reaction?: ChatReaction[];
}

export interface ChatReaction {
  _id: string;
  emoji: string;
  user_id: { _id: string; firstname: string; lastname?: string; profile_url?: string };
}

export type ChatReactionChange = { msgId: string } & (
  | ({ type: 'add' } & ChatReaction)
  | { type: 'update'; 0?: Pick<ChatReaction, '_id' | 'emoji'>; user_id: ChatReaction['user_id'] }
  | { type: 'remove'; _id: string; emoji: string; msg_id: string; userId: string }
);

export interface ChatDeletionNotice {
  messageId: string[];
  userId: string;
  for: 'me' | 'everyone';
}

type In<Told> = Told & { room: string };

// What the live connection carries to everyone in a room, the sender too.
export interface ChatSocketEvents {
  chat: [In<ChatMessage>];
  reactions: [In<ChatReactionChange>];
  deletedMsg: [In<ChatDeletionNotice>];
  messageRecieved: In<{ sender: string }>; // to a member's own room: they muted the conversation, and get no push
  muteNotificationStatus: In<{ user: string; muted: boolean }>;
}

export const getChatList = operation({
  call: 'GET main',
  request: (userId: string) => path`chat/chat-list/${userId}`,
  accepts: codeSuccess,
  answer: dataList<Conversation>,
});

export const getUserUnreadedChatCount = operation({
  call: 'GET main',
  request: (userId: string) => path`chat/user-chat-count/${userId}`,
  answer: (body: { data?: { unreaded_chat?: number } }) => body.data?.unreaded_chat ?? 0,
});

const search = (route: string) =>
  operation({
    call: 'GET main',
    request: (query: string, user: string) => ({ path: route, query: { query, user } }),
    accepts: codeSuccess,
    answer: dataList<Conversation>,
  });

export const getChatFilter = search('chat/filter-public-group');
export const getShareChatFilter = search('chat/share-chat-filter');

// Opens a conversation, or finds the one that is there.
const opens = <Args extends unknown[]>(route: string, asked: (...args: Args) => object) =>
  operation({
    call: 'POST main',
    request: (...args: Args) => ({ path: route, body: asked(...args) }),
    answer: data<Conversation>,
  });

export const createChat = opens('chat/create-chat', (userId: string, partnerId: string) => ({
  chatname: 'sender',
  is_group: false,
  users: [partnerId, userId],
  latest_message: '',
  group_admin: userId,
}));

export interface NewGroup {
  chatname: string;
  users: string[]; // without the one who opens it
  group_admin?: string; // someone else: the owner of a match
  match?: { bookingId: string; bookingDate: string };
}

export const createGroupChat = opens(
  'chat/create-group-chat',
  (userId: string, { chatname, users, group_admin = userId, match }: NewGroup) => ({
    chatname,
    is_group: true,
    users: [...users, userId],
    latest_message: '',
    group_admin,
    ...(match ? { is_match: true, ...match, type: 'match' } : { type: 'group' }),
  }),
);

export const createFacilityChat = opens('chat/create-facility-chat', (user: User, club: Facility) => ({
  chatname: `${club.name} - ${nameOf(user)}`,
  mobileno: numbersOf(club).map(number => number.replace('+91', '')),
  users: [user._id],
  group_admin: user._id,
  group_profile: '',
  is_coach: false,
  type: 'facility',
  is_group: true,
}));

export const createCoachChat = opens('chat/create-coach-chat', (userId: string, coachNumber: number) => ({
  chatname: 'chatwithcoach',
  mobileno: String(coachNumber),
  users: [userId],
  group_admin: userId,
  is_coach: true,
  type: 'coach',
}));

// The conversation with Quillo's own people.
export const helpchat = operation({
  call: 'POST main',
  writes: false,
  request: (userId: string) => path`chat/help-chat/${userId}`,
  answer: data<Conversation>,
});

// Pages count from 1, the newest message first.
export const getChatById = operation({
  call: 'GET main',
  request: (chatId: string, userId: string, page: number, limit: number = 20) => ({
    path: path`chat/get-message/${page}/${limit}`,
    query: { chatId, userId },
  }),
  accepts: codeSuccess,
  answer: dataList<ChatMessage>,
});

export interface NewMessage {
  chat: string;
  sender: string;
  content?: string;
  image?: string;
  video?: string;
}

// Answers the id of the stored message.
export const sendNewMessage = operation({
  call: 'POST main',
  request: (body: NewMessage) => ({ path: 'chat/send-message', body }),
  accepts: codeSuccess,
  answer: (body: { data?: { _id?: string } }) => body.data?._id,
});

export const deleteSingleMsg = operation({
  call: 'POST main',
  request: (body: ChatDeletionNotice) => ({
    path: 'chat/delete-message',
    body,
  }),
});

// Answers the message's reactions as they stand afterwards, the new one last.
const react = <Reaction>(route: string) =>
  operation({
    call: 'POST main',
    request: (messageId: string, body: Reaction) => ({ path: path`chat/${route}/${messageId}`, body }),
    answer: (body: { data?: { reactions?: Pick<ChatReaction, '_id' | 'emoji'>[] } }) =>
      body.data?.reactions ?? [],
  });

interface NewReaction {
  emoji: string;
  user_id: string;
}

export const addReactionMsg = react<NewReaction>('message-react');
export const updateReaction = react<NewReaction & { reaction_id: string }>('message-react-update');
export const removeReaction = react<NewReaction>('message-react-remove');

// For this user only: the others keep theirs.
const forgets = (route: string) =>
  operation({
    call: 'POST main',
    request: (body: { chatId: string[]; userId: string }) => ({ path: route, body }),
    accepts: codeSuccess,
  });

export const clearChatById = forgets('chat/clear-user-chat');
export const deleteChatById = forgets('chat/delete-chat');

export const clearChat_Everyone = operation({
  call: 'POST main',
  request: (chatId: string) => path`chat/clear-chat-messages/${chatId}`,
  accepts: (_, { code }) => code === 'CHAT_CLEARED_SUCCESSFULLY',
});

// Turns the user's notifications of a conversation off, or on again.
export const muteChatNotification = operation({
  call: 'POST main',
  request: (body: { userId: string; chatId: string }) => ({ path: 'chat/mute-chat-notification', body }),
  accepts: codeSuccess,
  answer: message,
});

interface Members {
  chatId: string;
  userId: string[];
}

// Also how someone who has left a public group comes back.
export const addGroupMembers = operation({
  call: 'POST main',
  request: (body: Members) => ({ path: 'chat/add-user-to-chat-group', body }),
  accepts: codeSuccess,
});

export const removeGroupMembers = operation({
  call: 'POST main',
  request: (body: Members) => ({ path: 'chat/remove-user-from-chat-group', body }),
  accepts: codeSuccess,
});

// Answers what to tell the user.
export const groupJoinRequestAPI = operation({
  call: 'POST main',
  request: (body: Members) => ({ path: 'chat/group-join-request', body }),
  accepts: codeSuccess,
  answer: data<string>,
});

export const editGroupInfo = operation({
  call: 'POST main',
  request: (chatId: string, chatName: string, file?: FormFile) => ({
    path: 'chat/rename-chatname',
    body: form({ chatId, chatName, file }),
  }),
  accepts: codeSuccess,
  isLong: true,
});

// The line that tells a group who came and who left.
export const postRemoveAddUserSystemMessage = operation({
  call: 'POST main',
  request: (body: { chatId: string; userId: string; content: string }) => ({
    path: 'chat/remove-added-user-system-message',
    body: { ...body, system: true },
  }),
});
