import type { Conversation } from '../../services/chat';
import { administers, filterChats, listedMembersOf, previewOf, standingIn, titleOf } from './chats';
import { summaryOf } from './conversation/rows';

jest.mock('../players', () => jest.requireActual('../players/person'));

const [me, asha, bala] = [
  { _id: 'me', firstname: 'Rohan', lastname: 'Mehta' },
  { _id: 'asha', firstname: 'Asha', lastname: 'Rao' },
  { _id: 'bala', firstname: 'Bala', lastname: null },
];
const chat = (fields: object) =>
  ({ _id: 'chat', chatname: 'sender', users: [asha, me], ...fields }) as Conversation;
const group = (fields: object) =>
  chat({ is_group: true, chatname: 'Fridays', users: [me, asha, bala], ...fields });

test.each([
  [chat({}), 'Asha Rao'],
  [chat({ users: [me, bala] }), 'Bala'],
  [chat({ users: null }), ''],
  [group({}), 'Fridays'],
])('title %#', (conversation, title) => expect(titleOf(conversation, 'me')).toBe(title));

test.each([
  [{ content: 'Hello' }, { words: 'Hello' }],
  [{ content: 'Hello', image: 'a.jpg' }, { medium: 'image' }],
  [{ image: '', video: 'a.mp4' }, { medium: 'video' }],
  [{ content: 'Message...' }, { words: 'Start a conversation' }],
  [null, { words: 'Start a conversation' }],
])('preview of %j', (latest_message, preview) =>
  expect(previewOf(chat({ latest_message }))).toEqual(preview),
);

test.each([
  [group({ group_admin: 'me' }), 'member', true],
  [group({ users: ['me'], group_exit_users: null }), 'member', false],
  [chat({ group_admin: 'me' }), 'member', false],
  [group({ group_admin: 'me', group_exit_users: ['me'] }), 'left', false],
  [group({ users: [asha], join_request: ['me'] }), 'asked', false],
  [group({ users: [asha], join_request: ['me'], is_public: true }), 'stranger', false],
])('standing and rights %#', (conversation, standing, isAdmin) => {
  expect([standingIn(conversation, 'me'), administers(conversation, 'me')]).toEqual([standing, isAdmin]);
});

test.each([
  [{ group_exit_users: ['asha'] }, ['me', 'bala']],
  [{ is_public: true, group_admin: 'me' }, ['me', 'asha', 'bala']],
  [{ is_public: true, group_admin: 'asha' }, ['asha']],
  [{ is_public: true, group_admin: 'asha', group_exit_users: ['asha'] }, []],
  [{ is_public: true }, []],
])('the members that %j lists', (fields, ids) => {
  expect(listedMembersOf(group(fields), 'me').map(({ _id }) => _id)).toEqual(ids);
});

test('each conversation stands once, in one tab', () => {
  const [pair, own, open] = [
    chat({ _id: '1', is_public: true }),
    group({ _id: '2' }),
    group({ _id: '3', is_public: true }),
  ];
  const all = [pair, open, own, { ...pair }, group({ _id: '4', is_superadmin: true })];
  expect(filterChats(all)).toEqual({ privateChats: [pair, own], publicGroups: [open] });
});

test.each([
  [['😂'], '😂'],
  [['😂', '😂'], '😂 2'],
  [['❤️', '❤️', '😂', '👍'], '❤️ 😂 4'],
])('the badge of %j', (all, badge) => expect(summaryOf(all.map(emoji => ({ emoji }) as never))).toBe(badge));
