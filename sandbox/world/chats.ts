import { minutes } from '../clock.ts';
import { addMessage, markRead, openConversation } from '../services/chat.ts';
import { personId } from './people.ts';

interface SeededChat {
  chatname: string;
  members: number[]; // 1 for 9000000001; the first one opened it
  is_public?: boolean;
  said: [by: number, hoursAgo: number, text: string][];
  unreadBy?: number[];
}

const chats: SeededChat[] = [
  {
    chatname: 'sender',
    members: [1, 2],
    said: [
      [2, 50, 'Great game last night! Your lobs were mean.'],
      [1, 49, 'Thanks, I practised in secret. Same time next week?'],
      [2, 3, 'Yes! I will look for a court.'],
    ],
    unreadBy: [1],
  },
  {
    chatname: 'sender',
    members: [4, 1],
    said: [
      [4, 30, 'Do you still have my grip tape?'],
      [1, 29, 'In my bag. I bring it on Friday.'],
    ],
  },
  {
    chatname: 'Friday Night Padel',
    members: [1, 2, 4, 3],
    said: [
      [3, 28, 'Court 2 is ours from 8 pm.'],
      [4, 27, 'I am in.'],
      [2, 26, 'Me too, with snacks.'],
    ],
  },
  {
    chatname: 'Bengaluru Pickleball',
    members: [3, 2, 6, 7],
    is_public: true,
    said: [[3, 72, 'Welcome! Look for partners here, and be kind to beginners.']],
  },
];

export function seedChats(now: Date) {
  for (const { chatname, members, is_public, said, unreadBy = [] } of chats) {
    const users = members.map(personId);
    const is_group = members.length > 2;
    const conversation = openConversation({
      chatname,
      is_group,
      ...(is_group && { type: 'group' }),
      ...(is_public && { is_public }),
      users,
      group_admin: users[0],
    });
    for (const [by, hoursAgo, content] of said) {
      addMessage(
        conversation._id,
        personId(by),
        { content },
        new Date(now.getTime() - hoursAgo * 60 * minutes),
      );
    }
    members
      .filter(member => !unreadBy.includes(member))
      .forEach(member => markRead(conversation._id, personId(member)));
  }
}
