import type { Conversation } from '../../services/chat';

export const partnerIn = ({ users }: Conversation, userId: string) =>
  users.findLast(({ _id }) => _id !== userId);

interface Kind {
  heading: string;
  isMine: (chat: Conversation) => boolean;
  nameOf: (chat: Conversation, userId: string) => string; // what the search looks in
}

export const kinds = {
  friends: {
    heading: 'Share this post with your friends',
    isMine: ({ is_group, users }) => !is_group && users.length > 1,
    nameOf(chat, userId) {
      const partner = partnerIn(chat, userId);
      return partner ? `${partner.firstname} ${partner.lastname}` : '';
    },
  },
  groups: {
    heading: 'Share this link with your groups',
    isMine: ({ is_group }) => is_group === true,
    nameOf: ({ chatname = '' }) => chatname,
  },
} satisfies Record<string, Kind>;

export function found(chats: Conversation[], kind: keyof typeof kinds, search: string, userId: string) {
  const asked = search.trim().toLowerCase();
  return chats.filter(chat => kinds[kind].nameOf(chat, userId).toLowerCase().includes(asked));
}
