/*
 * Runs a real thread, with its reader, outbox and history, against mocked services, so that a test
 * decides when a request is answered and what is heard meanwhile. A test opens the thread on a
 * first page, holds back an answer where the order matters, acts, lets the answer go and looks at
 * what is shown, drafted or sent. Each opening resets the mocks, so no queued answer passes on to
 * the next test.
 */
import type { PickedMedium } from '../../../platform/media';
import type { User } from '../../../services/accounts';
import * as chat from '../../../services/chat';
import { enterRoom, tellRoom } from '../../../services/live';
import { uploadMedia } from '../../../services/uploads';
import { store } from '../../../store/store';
import { messagesOf } from './history';
import { newThread } from './thread';

jest.mock('../../../services/chat');
jest.mock('../../../services/live');
jest.mock('../../../services/uploads');
jest.mock('../../../platform/push', () => ({}));
jest.mock('../../../platform/storage/device', () => ({
  device: { getString: () => undefined, set: () => {} },
}));
jest.mock('../../../shell/toast');

const user = {
  _id: 'me',
  firstname: 'Rohan',
  lastname: 'Mehta',
  mobileno: 9000000001,
  email: 'r@quillo.example',
} as User;
const said = (_id: string) => ({
  _id,
  text: _id,
  createdAt: '2026-01-01T10:00:00Z',
  user: { _id: 'other', name: 'A' },
});
const medium = {
  kind: 'image',
  uri: 'file:///court.jpg',
  file: { uri: 'file:///clean.jpg' },
} as PickedMedium;
/**
 * A timer fires only after the promise callbacks that are waiting, and those they lead to, so a
 * whole chain of awaits has run by then.
 */
const settled = () => new Promise(done => setTimeout(done));

// Its next call waits for the returned function.
function held<Answer>(service: (...args: never[]) => Promise<unknown>) {
  let answer: (answer: unknown) => void;
  jest.mocked(service).mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  return (data: Answer) => {
    answer({ ok: true, data });
    return settled();
  };
}

async function open(messages = [said('b'), said('a')]) {
  jest.resetAllMocks();
  jest.mocked(chat.getChatById).mockResolvedValueOnce({ ok: true, status: 200, data: messages });
  // Later reads stay open for good unless a test queues an answer, which goes before this default.
  // Reads take turns, so an open one holds back those behind it.
  jest.mocked(chat.getChatById).mockReturnValue(new Promise(() => {}));
  const thread = newThread('room', { user: () => user, isOver: () => false });
  thread.enter();
  await settled();
  const hear = jest.mocked(enterRoom).mock.calls[0]![1];
  return { thread, hear, texts: () => messagesOf(thread.reading.get().history).map(({ text }) => text) };
}

test('what is heard during a request outlasts its older answer', async () => {
  const { thread, hear, texts } = await open();
  const answer = held(chat.getChatById);
  thread.refresh();
  await settled();
  hear('chat', [{ ...said('c'), room: 'room' }]);
  hear('chat', [{ ...said('of another conversation'), room: 'other' }, null]);
  hear('deletedMsg', [{ messageId: ['b'], userId: 'other', for: 'everyone', room: 'room' }]);
  hear('deletedMsg', [{ messageId: ['a'], userId: 'other', for: 'me', room: 'room' }]);
  // This page knows neither c nor the deletion of b. Taking it over empties the arrived messages;
  // the changes noted during the request are then made once more on top, which brings c back to
  // the front. The deletion of a was for another user only.
  await answer([said('b'), said('a')]);
  expect(texts()).toEqual(['c', 'Message has been deleted.', 'a']);
});

test('a reaction tells the room no more of the user than name and picture', async () => {
  const { thread } = await open();
  const answer = held(chat.addReactionMsg);
  thread.react(said('a'), '👍');
  await answer([{ _id: 'reaction', emoji: '👍' }]);
  expect(JSON.parse(JSON.stringify(jest.mocked(tellRoom).mock.calls))).toEqual([
    [
      'reactions',
      [
        {
          type: 'add',
          msgId: 'a',
          _id: 'reaction',
          emoji: '👍',
          room: 'room',
          user_id: { _id: 'me', firstname: 'Rohan', lastname: 'Mehta' },
        },
      ],
    ],
  ]);
});

test('a sent picture takes its own text out of the composer, and pings those who muted the group', async () => {
  const { thread } = await open();
  const group = { _id: 'room', users: [], users_muted_notifications: ['one', 'two'] };
  store.dispatch({ type: 'USER_CHATS', payload: { privateChats: [group], publicGroups: [] } });
  const [uploaded, stored] = [held(uploadMedia), held(chat.sendNewMessage)];
  thread.draft.set({ text: 'Our court', medium });
  thread.sendDraft();
  thread.sendDraft();
  thread.draft.set({ text: 'Our court See you', medium });
  await uploaded('https://media.example/court.jpg');
  await stored('c');
  expect(uploadMedia).toHaveBeenCalledTimes(1);
  expect(jest.mocked(chat.sendNewMessage).mock.calls).toEqual([
    [{ chat: 'room', sender: 'me', content: 'Our court', image: 'https://media.example/court.jpg' }],
  ]);
  // What was sent, 'Our court', is taken off the front of 'Our court See you' and the space after
  // it trimmed, which leaves what was typed during the upload.
  expect(thread.draft.get()).toEqual({ text: 'See you' });
  expect(jest.mocked(tellRoom).mock.calls.slice(1)).toEqual(
    ['one', 'two'].map(room => ['messageRecieved', { room, sender: 'me' }]),
  );
});

test('a preview that is closed during its upload sends nothing', async () => {
  const { thread } = await open();
  const uploaded = held(uploadMedia);
  thread.draft.set({ text: 'Our court', medium });
  thread.sendDraft();
  // Picking nothing drops the unsent message. When the upload is answered and the turn to post
  // comes, it is no longer found, and the post ends before its request.
  thread.pick();
  await uploaded('https://media.example/court.jpg');
  expect(chat.sendNewMessage).not.toHaveBeenCalled();
  expect(thread.draft.get()).toEqual({ text: 'Our court' });
});

test('a text beyond the limit is cut when it is heard, and comes back when it is refused', async () => {
  // An empty first page makes the history whole, so the outbox posts without reading first. Such a
  // read would never be answered here.
  const { thread, hear, texts } = await open([]);
  const long = 'a'.repeat(100_000);
  hear('chat', [{ ...said('b'), text: long, room: 'room' }]);
  expect(texts()[0]).toHaveLength(5000);

  const refusal = { ok: false as const, status: 400, code: '', message: 'This message is too long.' };
  jest.mocked(chat.sendNewMessage).mockResolvedValue(refusal);
  thread.draft.set({ text: long });
  thread.sendDraft();
  await settled();
  expect([thread.draft.get().text, thread.outbox.state.get()]).toEqual([long, []]);

  // Now the composer is in use when the refusal comes, so the long text stays in the outbox
  // instead of overwriting what is being typed.
  thread.sendDraft();
  thread.draft.set({ text: 'Meanwhile' });
  await settled();
  expect([thread.draft.get().text, thread.outbox.state.get().length]).toEqual(['Meanwhile', 1]);
});
