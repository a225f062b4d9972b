import { cut } from '../../../rules/cut';
import { nameOf } from '../../../rules/nameOf';
import type { User } from '../../../services/accounts';
import type { ChatMessage, ChatReaction, ChatReactionChange } from '../../../services/chat';
import { defaultAvatar } from '../../../services/settings';

export const deletedText = 'Message has been deleted.';
export const placeholderText = 'Message...'; // of a conversation in which nothing was said yet

export const timeOf = (message?: ChatMessage) => Date.parse(message?.createdAt ?? '') || 0;

export const isDeleted = ({ text }: ChatMessage) => text === deletedText;

export const asDeleted = ({ _id, createdAt, user }: ChatMessage): ChatMessage => ({
  _id,
  createdAt,
  user,
  text: deletedText,
  reaction: [],
});

export const shortName = (name: string) => cut(name, 12);

export const asAuthor = (user: User): ChatMessage['user'] => ({
  _id: user._id,
  name: shortName(nameOf(user)),
  avatar: user.profile_url || defaultAvatar,
});

// All that a room learns of someone who reacts.
export const asReacting = ({ _id, firstname, lastname, profile_url }: ChatReaction['user_id']) => ({
  _id,
  firstname,
  lastname,
  profile_url,
});

export const longestText = 5000; // letters that the service takes

// Other phones may send more: drawing it would take minutes.
const textIn = (value: unknown) =>
  typeof value === 'string' && value !== '' ? value.slice(0, longestText) : undefined;

// Messages come from the service and from other phones: whatever they lack or get wrong must not break the list.
export function tidied({
  _id,
  text,
  image,
  video,
  createdAt,
  user,
  system,
  reaction,
}: ChatMessage): ChatMessage {
  return {
    _id: String(_id),
    text: textIn(text),
    image: textIn(image),
    video: textIn(video),
    createdAt,
    user: { _id: user?._id, name: textIn(user?.name) ?? '', avatar: textIn(user?.avatar) },
    system: system === true,
    reaction: Array.isArray(reaction) ? reaction.filter(isSound) : [],
  };
}

const isSound = (reaction?: ChatReaction) => textIn(reaction?.emoji) && textIn(reaction?.user_id?._id);

// A user has one reaction on a message. A change that names none that is there changes nothing.
export function withReaction(message: ChatMessage, change: ChatReactionChange): ChatMessage {
  if (isDeleted(message)) return message;
  return { ...message, reaction: changed(message.reaction ?? [], change).filter(isSound) };
}

function changed(reactions: ChatReaction[], change: ChatReactionChange) {
  switch (change.type) {
    case 'add': {
      const added = { _id: change._id, emoji: change.emoji, user_id: change.user_id };
      const earlier = reactions.find(({ user_id }) => user_id._id === change.user_id?._id);
      return earlier ? reactions.map(one => (one === earlier ? added : one)) : [...reactions, added];
    }
    case 'update':
      return reactions.map(one => (one._id === change[0]?._id ? { ...one, emoji: change[0].emoji } : one));
    case 'remove':
      return reactions.filter(({ _id }) => _id !== change._id);
    default:
      return reactions;
  }
}
