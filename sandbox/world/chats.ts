/*
 * Fills the store with a fixed set of conversations, from a long chat of two to groups that are
 * public, muted or left. `seedChats` turns each row into a conversation and then adds its messages
 * one by one, with times counted back from `now`. Reactions follow once a message exists, because
 * they need its id. Who has read what depends on the order of the calls: the members read before
 * each message is added, and at the end those outside `unreadBy` read once more.
 */
import { minutes } from '../clock.ts';
import { addMessage, markRead, messages, openConversation, type Said } from '../conversations.ts';
import { aboutPair } from '../services/chat.ts';
import { seededId } from '../store.ts';
import { personId } from './people.ts';

type Reactions = Record<number, string>; // by person

// Persons go by their numbers: 1 is 9000000001.
interface SeededChat {
  chatname?: string; // none for two
  picture?: string;
  members: number[]; // the first one opened it
  is_public?: boolean;
  /**
   * Oldest first: they are added in the order in which they stand here, whatever their hours say.
   */
  said: [by: number, hoursAgo: number, what: string | Said, reactions?: Reactions][];
  unreadBy?: number[];
  /**
   * Whoever left stays in `members` too, as person 1 does in the last chat.
   */
  leftBy?: number[];
  mutedBy?: number[];
}

const smallTalk = [
  'Game tonight?',
  'Which court?',
  'The one by the café.',
  'I bring new balls.',
  'See you there.',
];

/**
 * By message number, which counts from 1: key 38 replaces the small talk at index 37.
 */
const special: Record<number, [Said, Reactions?]> = {
  38: [{ content: 'Our court for Friday', image: 'media:/pictures/club-blue.svg' }, { 1: '❤️' }],
  41: [{ content: 'That last rally', video: 'media:/videos/rally.webm' }, { 2: '😮' }],
  43: [{ content: 'Great game last night! Your lobs were mean.' }, { 1: '😂', 2: '👍' }],
  44: [{ content: 'Thanks, I practised in secret. Same time next week?' }],
  45: [{ content: 'Yes! I will look for a court.' }],
};

// More than two pages of them, numbered so that a missing or doubled one shows.
const numbered = Array.from({ length: 45 }, (_, at): SeededChat['said'][number] => {
  const [said, reactions] = special[at + 1] ?? [{ content: smallTalk[at % smallTalk.length] }];
  // Even indexes are person 2's. Message 1 is 3 + 44 × 1.5 = 69 hours old, message 45 is 3 hours
  // old, and both are hers.
  return [at % 2 ? 1 : 2, 3 + (44 - at) * 1.5, { ...said, content: `${at + 1}. ${said.content}` }, reactions];
});

const chats: SeededChat[] = [
  { members: [1, 2], said: numbered, unreadBy: [1] },
  {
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
      [1, 29, { content: 'Vikram Shetty added to the group', system: true }],
      [3, 28, 'Court 2 is ours from 8 pm.', { 1: '👍', 2: '🎉', 4: '👍' }],
      [4, 27, 'I am in.'],
      [2, 26, 'Me too, with snacks.'],
    ],
  },
  {
    chatname: 'Office League',
    members: [3, 1, 4, 7],
    said: [[3, 96, 'The table is up to date. Finance leads.']],
    mutedBy: [1],
  },
  {
    chatname: 'Bengaluru Pickleball',
    picture: 'club-green',
    members: [3, 2, 6, 7],
    is_public: true,
    said: [[3, 72, 'Welcome! Look for partners here, and be kind to beginners.']],
  },
  {
    chatname: 'Early Birds Indiranagar',
    picture: 'club-clay',
    members: [4, 1, 6, 14],
    is_public: true,
    said: [[4, 80, 'Six sharp. The gate is open.']],
    leftBy: [1],
  },
];

export function seedChats(now: Date) {
  for (const { chatname, picture, members, is_public, said, unreadBy = [], leftBy, mutedBy } of chats) {
    const users = members.map(personId);
    // The id hangs on the name or, for two, on the members in their order, as in `chat 1,2`.
    // Another name or order makes another conversation.
    const { _id } = openConversation({
      _id: seededId(`chat ${chatname ?? members.join()}`),
      ...(chatname
        ? { chatname, is_group: true, type: 'group' }
        : { chatname: 'sender', is_group: false, about: aboutPair(users) }),
      is_public,
      group_profile: picture && `media:/pictures/${picture}.svg`,
      users,
      group_admin: users[0],
      group_exit_users: leftBy?.map(personId),
      users_muted_notifications: mutedBy?.map(personId),
    });
    for (const [by, hoursAgo, what, given = {}] of said) {
      // Reading before each message leaves at most the last one unread. Person 1 so finds number
      // 45 waiting, not everything person 2 ever wrote.
      members.forEach(member => markRead(_id, personId(member)));
      const at = new Date(now.getTime() - hoursAgo * 60 * minutes);
      const message = addMessage(_id, personId(by), typeof what === 'string' ? { content: what } : what, at);
      // The keys of an object come back as text, so `personId` needs them turned into numbers
      // again.
      const reactions = Object.entries(given).map(([person, emoji]) => ({
        _id: seededId(`${message._id} ${person}`),
        emoji,
        user_id: personId(Number(person)),
      }));
      messages.change(message._id, { reactions });
    }
    members.filter(member => !unreadBy.includes(member)).forEach(member => markRead(_id, personId(member)));
  }
}
