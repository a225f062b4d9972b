/*
 * Keeps conversations and their messages, and turns both into what one particular user may see. A
 * stored conversation holds only ids and counts; names, pictures, the preview and the number of
 * members are worked out when it is shown. People who leave stay in `users` and are also listed in
 * `group_exit_users`, so membership has to be asked of `isMember` or `membersOf`. Changes to
 * members go through `admit` and `letGo`, and new messages through `addMessage`, which keep the
 * unread counts and the lists of deletions in step.
 */
import type { User } from '../src/services/accounts.ts';
import type { ChatMessage, Conversation, ConversationMember } from '../src/services/chat.ts';
import { now } from './clock.ts';
import { refuse } from './operation.ts';
import { fullName, playerOf } from './people.ts';
import { collection, seededId, sql } from './store.ts';

/**
 * These depend on who is looking or on other records, so `conversationShown` works them out each
 * time and they are not stored.
 */
type Worked = 'users' | 'unread_message' | 'members_length' | 'latest_message';

export interface KeptConversation extends Omit<Conversation, Worked> {
  users: string[]; // in the order in which they came
  about?: string; // the pair, club, booking or match that has no other conversation
  unread: Record<string, number>; // by user id
  deletedBy?: string[]; // not in their lists until the next message
  owesFarewell?: string[]; // they have just left, and may still say so
  changedAt: string;
}

export interface Said {
  content?: string;
  image?: string;
  video?: string;
  system?: boolean;
}

export interface Message extends Said {
  _id: string;
  chat: string;
  sender: string;
  createdAt: string;
  reactions?: { _id: string; emoji: string; user_id: string }[];
  hiddenFrom?: string[]; // who deleted or cleared it for themselves
}

export const conversations = collection<KeptConversation>('conversations', 'about');
export const messages = collection<Message>('messages', 'chat');

// It answers in every support conversation, and is no player.
export const support = { _id: seededId('support'), firstname: 'Quillo', lastname: 'Support' };

/**
 * Someone who left is still in `users`, so that list alone is not enough: with users [a, b] and b
 * in `group_exit_users`, only a is a member.
 */
export const isMember = ({ users, group_exit_users }: KeptConversation, userId: string) =>
  users.includes(userId) && !group_exit_users?.includes(userId);

export const membersOf = (conversation: KeptConversation) =>
  conversation.users.filter(id => isMember(conversation, id));

export const conversationWith = (id: string) =>
  conversations.get(id) ?? refuse(404, 'There is no such conversation.');

/**
 * Refuses those who have left as well as strangers; an unknown id gives 404 before membership is
 * looked at.
 */
export function ownConversation(user: User, id: string) {
  const conversation = conversationWith(id);
  return isMember(conversation, user._id)
    ? conversation
    : refuse(403, 'You are no member of this conversation.', 'FORBIDDEN');
}

// Who opened a conversation of two has no more rights in it than the other.
export const administers = ({ is_group, group_admin }: KeptConversation, user: User) =>
  is_group === true && group_admin === user._id;

/**
 * Returns a new list and takes a missing one as empty, so optional fields can be passed as they
 * are.
 */
export const without = (ids: string[] = [], gone: string[]) => ids.filter(id => !gone.includes(id));

export type NewConversation = Pick<KeptConversation, 'users' | 'group_admin'> & Partial<KeptConversation>;

/**
 * The defaults stand before the spread, so a caller may bring its own counts or time. `users`
 * stands after it, so that doubles are dropped whatever was passed, with the order kept.
 */
export const openConversation = (conversation: NewConversation) =>
  conversations.add({
    unread: {},
    changedAt: now().toISOString(),
    ...conversation,
    users: [...new Set(conversation.users)],
  });

// Ends a wish to join and an earlier exit.
export function admit(conversation: KeptConversation, ids: string[]) {
  // Only those who are not members now move to the end of the list. With users [a, b, c] and b
  // gone, admitting b gives [a, c, b], so b counts as the newest when `letGo` looks for a
  // successor. Present members keep their place, but their wish to join and their deletion are
  // cleared too.
  const coming = [...new Set(ids)].filter(id => !isMember(conversation, id));
  return conversations.change(conversation._id, {
    users: [...without(conversation.users, coming), ...coming],
    group_exit_users: without(conversation.group_exit_users, ids),
    join_request: without(conversation.join_request, ids),
    deletedBy: without(conversation.deletedBy, ids),
  });
}

// When the administrator goes, the member who has been there longest takes over.
export function letGo(group: KeptConversation, ids: string[], by?: string) {
  // Ids of people who are not members are passed over, so nobody is listed as gone twice without
  // having come back between.
  const gone = membersOf(group).filter(id => ids.includes(id));
  const staying = without(membersOf(group), gone);
  // `staying` keeps the order of `users`, so its first entry is the longest-standing member; it is
  // undefined when nobody stays. Only someone who left by their own act, when `by` is their id,
  // gets a farewell; those removed by another do not. Their unread count goes to 0.
  return conversations.change(group._id, {
    group_exit_users: [...(group.group_exit_users ?? []), ...gone],
    group_admin: gone.includes(group.group_admin ?? '') ? staying[0] : group.group_admin,
    owesFarewell: [...(group.owesFarewell ?? []), ...gone.filter(id => id === by)],
    unread: { ...group.unread, ...Object.fromEntries(gone.map(id => [id, 0])) },
  });
}

export function addMessage(chat: string, sender: string, said: Said, at = now()) {
  const conversation = conversationWith(chat);
  const { unread, deletedBy, is_public } = conversation;
  const members = membersOf(conversation);
  // One more for each present member but the sender: with unread { b: 2 }, a message from a makes
  // it { b: 3 }. Those who have left get no count.
  const more = without(members, [sender]).map(id => [id, (unread[id] ?? 0) + 1]);
  // System messages leave the counts alone, yet they too bring the conversation back into the
  // lists of members who deleted it. Someone who left keeps it deleted, except in a public
  // conversation, where the list is emptied.
  conversations.change(chat, {
    unread: said.system ? unread : { ...unread, ...Object.fromEntries(more) },
    deletedBy: is_public ? [] : without(deletedBy, members),
    changedAt: at.toISOString(),
  });
  // `messagesFor` goes by the order of the rows and not by `createdAt`, so messages with an `at`
  // of their own have to be added oldest first.
  return messages.add({ chat, sender, ...said, createdAt: at.toISOString() });
}

export function markRead(id: string, userId: string) {
  const unread = conversations.get(id)?.unread;
  // Nothing is written when the count is already 0 or the conversation does not exist.
  if (unread?.[userId]) conversations.change(id, { unread: { ...unread, [userId]: 0 } });
}

export function hide({ _id, hiddenFrom }: Message, userId: string) {
  // The id is taken out before it is added, so hiding a message twice lists the user once.
  messages.change(_id, { hiddenFrom: [...without(hiddenFrom, [userId]), userId] });
}

// The newest first. What the user has deleted or cleared is left out before counting.
export const messagesFor = (userId: string, chat: string, limit: number, offset = 0) =>
  sql(
    `SELECT record FROM messages WHERE json_extract(record, '$.chat') IS ?
     AND ? NOT IN (SELECT value FROM json_each(record, '$.hiddenFrom')) ORDER BY rowid DESC LIMIT ? OFFSET ?`,
    chat,
    userId,
    limit,
    offset,
  ).map(({ record }) => JSON.parse(String(record)) as Message);

const authorOf = (id: string): ConversationMember => (id === support._id ? support : playerOf(id));

export function messageShown(message: Message): ChatMessage {
  const { _id, sender, content, image, video, system, createdAt, reactions = [] } = message;
  const author = authorOf(sender);
  const avatar = author.profile_url ?? 'media:/pictures/nobody.svg';
  // The stored user id of a reaction gives way to a small profile under the same key, `user_id`.
  const reaction = reactions.map(({ user_id, ...given }) => {
    const { _id, firstname, lastname, profile_url } = authorOf(user_id);
    return { ...given, user_id: { _id, firstname, lastname, profile_url } };
  });
  const user = { _id: sender, name: fullName(author), avatar };
  return { _id, text: content, image, video, system, createdAt, user, reaction };
}

function memberShown(id: string): ConversationMember {
  const member = authorOf(id);
  return { ...member, profile: member.profile_url };
}

/**
 * Whoever has left a private conversation gets a fixed line in place of its latest message; a
 * public one is previewed for anybody.
 */
function previewFor(conversation: KeptConversation, userId: string) {
  if (!conversation.is_public && !isMember(conversation, userId))
    return { content: 'You are no longer a member' };
  // Asks for the newest message this user has not hidden, so two users can see different previews.
  // With none left, all three fields are undefined.
  const { content, image, video }: Said = messagesFor(userId, conversation._id, 1)[0] ?? {};
  return { content, image, video };
}

export function conversationShown(kept: KeptConversation, user: User): Conversation {
  // Fields that only the store needs are split off here, so that the spread below does not send
  // them out.
  const { unread, changedAt, about, deletedBy, owesFarewell, ...conversation } = kept;
  return {
    ...conversation,
    users: kept.users.map(memberShown),
    members_length: membersOf(kept).length,
    latest_message: previewFor(kept, user._id),
    unread_message: unread[user._id] ?? 0,
  };
}
