// Who a conversation is with, and what the user is in it.
import { nameOf } from '../../rules/nameOf';
import type { Conversation, ConversationMember } from '../../services/chat';
import { placeholderText } from './thread/message';

const listIn = <Entry>(list?: Entry[] | null) => (Array.isArray(list) ? list.filter(Boolean) : []);

// The service may name a member by the id alone.
const everyoneIn = ({ users }: Conversation) =>
  listIn<ConversationMember | string>(users).map(user =>
    typeof user === 'string' ? ({ _id: user } as ConversationMember) : user,
  );

// Those who have left stay among its users.
export const membersOf = (chat: Conversation) =>
  everyoneIn(chat).filter(({ _id }) => !listIn(chat.group_exit_users).includes(_id));

// Of a public group's members the others see only its administrator.
export const listedMembersOf = (chat: Conversation, userId: string) =>
  membersOf(chat).filter(({ _id }) => !chat.is_public || [userId, _id].includes(chat.group_admin ?? ''));

export const partnerIn = (chat: Conversation, userId: string) =>
  chat.is_group ? undefined : everyoneIn(chat).findLast(({ _id }) => _id !== userId);

export function titleOf(chat: Conversation, userId: string) {
  if (chat.is_group) return String(chat.chatname ?? '');
  const partner = partnerIn(chat, userId);
  return partner ? nameOf(partner) : '';
}

// The list of chats and the share sheet's tell a partner's picture under different names.
export function pictureOf(chat: Conversation, userId: string) {
  const { profile, profile_url } = partnerIn(chat, userId) ?? {};
  return (chat.is_group ? chat.group_profile : profile || profile_url) || undefined;
}

export function previewOf({
  latest_message,
}: Conversation): { medium: 'image' | 'video' } | { words: string } {
  const { image, video, content } = latest_message ?? {};
  if (image || video) return { medium: image ? 'image' : 'video' };
  return { words: content && content !== placeholderText ? String(content) : 'Start a conversation' };
}

export type Standing = 'member' | 'left' | 'asked' | 'stranger';

export function standingIn(chat: Conversation, userId: string): Standing {
  if (listIn(chat.group_exit_users).includes(userId)) return 'left';
  if (everyoneIn(chat).some(({ _id }) => _id === userId)) return 'member';
  return !chat.is_public && listIn(chat.join_request).includes(userId) ? 'asked' : 'stranger';
}

// Who opened a conversation of two has no more rights in it than the other.
export const administers = (chat: Conversation, userId: string) =>
  chat.is_group === true && chat.group_admin === userId && standingIn(chat, userId) === 'member';

export const mutedIn = ({ users_muted_notifications }: Conversation) => listIn(users_muted_notifications);

export const isPublicGroup = ({ is_group, is_public }: Conversation) => Boolean(is_group && is_public);

// Into the two tabs, each conversation once.
export function filterChats(all: Conversation[]) {
  const listed = listIn(all)
    .filter(({ is_superadmin }) => !is_superadmin)
    .filter(({ _id }, at, others) => others.findIndex(other => other._id === _id) === at);
  return {
    privateChats: listed.filter(chat => !isPublicGroup(chat)),
    publicGroups: listed.filter(isPublicGroup),
  };
}
