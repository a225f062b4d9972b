import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';

import { io, type Socket } from 'socket.io-client';

import type { ChatMessage, Conversation } from '../src/services/chat.ts';
import { bookingsOf } from './courtBookings.ts';
import { readLog } from './logs.ts';
import { startSandbox } from './main.ts';
import { ownAddress } from '../scripts/ownAddress.mjs';
import { userWith } from './people.ts';
import { seededId } from './seededId.ts';
import { addPlayers, answerInvitation } from './services/bookingPlayers.ts';
import { startSession } from './sessions.ts';
import { buildWorld } from './world/world.ts';

const host = ownAddress('127.0.0.24');
const fridays = seededId('chat Friday Night Padel'); // Rohan's, with Ananya, Priya and Vikram
const pair = seededId('chat 1,2');
const open = seededId('chat Bengaluru Pickleball');
const sockets: Socket[] = [];

function player(number: number) {
  const user = userWith(`900000000${number}`)!;
  const token = `Bearer ${startSession(user._id)}`;
  async function ask<Data>(path: string, body?: object) {
    const response = await fetch(`http://${host}:3001/vantor/api/chat/${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { authorization: token, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return { ...((await response.json()) as { data: Data }), status: response.status };
  }
  return {
    user,
    id: user._id,
    ask,
    say: (chat: string, content: string) => ask<{ _id: string }>('send-message', { chat, content }),
    page: (chat: string, page = 1) => ask<ChatMessage[]>(`get-message/${page}/20?chatId=${chat}`),
    row: async (id: string) =>
      (await ask<Conversation[]>(`chat-list/${user._id}`)).data.find(({ _id }) => _id === id),

    // Its own ping comes back after all that was said to it before.
    async enter(room: string) {
      const socket = io(`http://${host}:3001`, { auth: { token }, forceNew: true });
      sockets.push(socket);
      const heard: unknown[] = [];
      socket.on('chat', ([{ text }]) => heard.push(text));
      socket.emit('joinNewRoom', room).emit('joinNewRoom', user._id);
      const settled = () =>
        new Promise((resolve, reject) => {
          setTimeout(reject, 10_000, new Error('The channel is silent')).unref();
          socket
            .once('messageRecieved', resolve)
            .emit('messageRecieved', { room: user._id, sender: user._id });
        });
      await settled();
      const tell = (text: string, _id = user._id) =>
        socket.emit('chat', [{ room, text, user: { _id } }]) && settled();
      return { tell, heard: () => settled().then(() => heard) };
    },
  };
}

let stop: () => Promise<void>;
before(async () => void (stop = await startSandbox({ host, data: ':memory:' })));
after(() => stop());
beforeEach(buildWorld);
afterEach(() => sockets.splice(0).forEach(socket => socket.close()));

test('only members hear a room, nobody speaks for another, and who is removed hears nothing more', async () => {
  const [rohan, ananya, arjun] = [player(1), player(2), player(5)];
  const [admin, member, stranger] = [
    await rohan.enter(fridays),
    await ananya.enter(fridays),
    await arjun.enter(fridays),
  ];
  await admin.tell('to all');
  await admin.tell('in her name', ananya.id);
  await stranger.tell('from outside');
  await rohan.ask('remove-user-from-chat-group', { chatId: fridays, userId: [ananya.id] });
  await admin.tell('a secret');
  await member.tell('still here');
  await rohan.say(fridays, 'a secret');

  assert.deepEqual(
    [await admin.heard(), await member.heard(), await stranger.heard()],
    [['to all', 'a secret'], ['to all'], []],
  );
  assert.deepEqual(
    [(await ananya.page(fridays)).status, (await ananya.say(fridays, 'Hi')).status],
    [403, 403],
  );
  const row = await ananya.row(fridays);
  assert.notEqual(row?.latest_message?.content, 'a secret');
  assert.deepEqual([row?.members_length, row?.unread_message], [3, 0]);
});

test('a push goes to members who neither muted the conversation nor have it open', async () => {
  await player(2).enter(fridays);
  await player(4).ask('mute-chat-notification', { chatId: fridays });
  await player(1).say(fridays, 'Eight sharp');
  assert.partialDeepStrictEqual(readLog('pushes'), [{ mobile: '9000000003' }]);
  assert.equal(readLog('pushes')?.length, 1);
});

test("support's answer reaches whoever has left the conversation as a push", async t => {
  const { data: help } = await player(1).ask<Conversation>(`help-chat/${player(1).id}`, {});
  await player(1).say(help._id, 'My refund?');
  const push = { mobile: '9000000001', title: 'Quillo Support', body: 'Quillo: Received: My refund?' };
  await t.waitFor(() => assert.partialDeepStrictEqual(readLog('pushes'), [push]));
});

test("what is the administrator's to do, members can't", async () => {
  const [ananya, arjun] = [player(2), player(5)];
  const others = (await ananya.page(fridays)).data.find(({ user }) => user._id !== ananya.id)!._id;
  const refused: [typeof ananya, string, object][] = [
    [ananya, 'rename-chatname', { chatId: fridays, chatName: 'Mine' }],
    [ananya, 'add-user-to-chat-group', { chatId: fridays, userId: [arjun.id] }],
    [ananya, 'add-user-to-chat-group', { chatId: open, userId: [arjun.id] }],
    [ananya, 'remove-user-from-chat-group', { chatId: fridays, userId: [player(4).id] }],
    [ananya, `clear-chat-messages/${fridays}`, {}],
    [ananya, 'delete-message', { messageId: [others], for: 'everyone' }],
    [ananya, 'remove-added-user-system-message', { chatId: fridays, content: 'Priya Nair left the group' }],
    [player(1), `clear-chat-messages/${pair}`, {}],
    [arjun, 'add-user-to-chat-group', { chatId: fridays, userId: [arjun.id] }],
    [arjun, `message-react/${others}`, { emoji: '👍' }],
    [arjun, 'remove-added-user-system-message', { chatId: fridays, content: 'Arjun joined the group' }],
  ];
  for (const [who, path, body] of refused) assert.equal((await who.ask(path, body)).status, 403, path);
});

test('a wish to join ends with admission; an administrator who leaves hands over and says so once', async () => {
  const [rohan, ananya, arjun] = [player(1), player(2), player(5)];
  await arjun.ask('group-join-request', { chatId: fridays, userId: [arjun.id] });
  assert.equal((await arjun.page(fridays)).status, 403);
  assert.deepEqual((await rohan.row(fridays))?.join_request, [arjun.id]);
  await rohan.ask('add-user-to-chat-group', { chatId: fridays, userId: [arjun.id] });
  await rohan.ask('remove-user-from-chat-group', { chatId: fridays, userId: [rohan.id] });
  const farewell = () =>
    rohan.ask('remove-added-user-system-message', { chatId: fridays, content: 'Rohan left' });
  assert.deepEqual([(await farewell()).status, (await farewell()).status], [200, 403]);
  const row = await arjun.row(fridays);
  assert.deepEqual([row?.group_admin, row?.join_request], [ananya.id, []]);
});

test('pages are full without what was deleted, and a deleted chat comes back empty', async () => {
  const [rohan, ananya] = [player(1), player(2)];
  const { data: first } = await rohan.page(pair);
  await rohan.ask('delete-message', { messageId: [first[0]!._id], for: 'me' });
  await rohan.ask('delete-message', { messageId: [first[7]!._id], for: 'everyone' });
  const { data: now } = await rohan.page(pair);
  assert.deepEqual([now.length, now[0]?._id], [20, first[1]?._id]);
  assert.deepEqual(
    [now[6]?.text, now[6]?.image, now[6]?.reaction],
    ['Message has been deleted.', undefined, []],
  );

  await rohan.ask('delete-chat', { chatId: [pair] });
  assert.equal(await rohan.row(pair), undefined);
  await ananya.say(pair, 'Still there?');
  assert.equal((await rohan.row(pair))?.unread_message, 1);
  assert.deepEqual([(await rohan.page(pair)).data.length, (await ananya.page(pair, 3)).data.length], [1, 6]);
});

test('a booking has one conversation, for those who play', async () => {
  const [rohan, arjun] = [player(1), player(5)];
  const booking = bookingsOf(rohan.id).find(({ isMatch }) => !isMatch)!;
  const asked = { chatname: 'Our game', users: [arjun.id], bookingId: booking._id };
  const { data: first } = await rohan.ask<Conversation>('create-group-chat', asked);
  assert.deepEqual(
    [(await arjun.ask('create-group-chat', asked)).status, (await arjun.page(first._id)).status],
    [403, 403],
  );

  addPlayers(booking, [{ name: 'Arjun', user_id: arjun.id }]);
  answerInvitation(booking._id, arjun.id, 'Accepted');
  assert.equal((await rohan.ask<Conversation>('create-group-chat', asked)).data._id, first._id);
  assert.equal((await arjun.page(first._id)).status, 200);
});
