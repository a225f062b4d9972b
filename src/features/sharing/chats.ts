import type { Conversation } from '../../services/chat';
import { titleOf } from '../chat';

interface Kind {
  heading: string;
  isMine: (chat: Conversation) => boolean;
}

export const kinds = {
  friends: {
    heading: 'Share this post with your friends',
    isMine: ({ is_group, users = [] }) => !is_group && users.length > 1,
  },
  groups: {
    heading: 'Share this link with your groups',
    isMine: ({ is_group }) => is_group === true,
  },
} satisfies Record<string, Kind>;

export function found(chats: Conversation[], search: string, userId: string) {
  const asked = search.trim().toLowerCase();
  return chats.filter(chat => titleOf(chat, userId).toLowerCase().includes(asked));
}
