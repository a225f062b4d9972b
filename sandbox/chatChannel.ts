import type { FastifyInstance } from 'fastify';
import { Server, type Socket } from 'socket.io';

import { conversations, isMember } from './conversations.ts';
import { userOf } from './sessions.ts';
import { onceDone } from './store.ts';

interface Told {
  room?: unknown;
  user?: string | { _id?: string };
  user_id?: { _id?: string };
  userId?: string;
  sender?: string;
}

// The events that are relayed, and in whose name each speaks.
const speakerOf: Record<string, (told: Told) => unknown> = {
  chat: ({ user }) => typeof user === 'object' && user?._id,
  reactions: ({ user_id, userId }) => user_id?._id ?? userId,
  deletedMsg: ({ userId }) => userId,
  messageRecieved: ({ sender }) => sender,
  muteNotificationStatus: ({ user }) => user,
};

let channel: Server | undefined;

// Asked anew for each event: a session ends, a member leaves.
const userAt = (socket: Socket) =>
  userOf(String(socket.handshake.auth.token ?? '').replace(/^Bearer /, ''))?._id;

function belongsIn(room: string, userId?: string) {
  if (!userId || room === userId) return room === userId;
  const conversation = conversations.get(room);
  return conversation !== undefined && isMember(conversation, userId);
}

const mayPing = (userId: string, other: string) =>
  conversations.list().some(conversation => [userId, other].every(id => isMember(conversation, id)));

const listenersIn = (room: string) =>
  [...(channel?.sockets.sockets.values() ?? [])].filter(
    socket => socket.rooms.has(room) && belongsIn(room, userAt(socket)),
  );

export const hasOpen = (userId: string, chat: string) =>
  listenersIn(chat).some(socket => userAt(socket) === userId);

// Also for what the service has to say itself.
export const tellRoom = (room: string, event: string, told: unknown) =>
  onceDone(() => listenersIn(room).forEach(socket => socket.emit(event, told)));

// Their chat lists load again.
export const ping = (userIds: string[], sender: string) =>
  userIds.forEach(room => tellRoom(room, 'messageRecieved', { room, sender }));

function relay(userId: string | undefined, event: string, told: unknown) {
  const entries = [told].flat() as (Told | null)[];
  const room = entries[0]?.room;
  if (!userId || typeof room !== 'string') return;
  const isOwn = entries.every(entry => entry?.room === room && speakerOf[event]?.(entry) === userId);
  if (isOwn && (belongsIn(room, userId) || (event === 'messageRecieved' && mayPing(userId, room))))
    tellRoom(room, event, told);
}

// Carries what members of a conversation tell each other while it is open. Who they are comes from their token.
export function openChatChannel(server: FastifyInstance) {
  const opened = (channel = new Server(server.server, { cors: { origin: '*' } }));
  server.addHook('preClose', () => opened.close());

  opened.use((socket, next) => next(userAt(socket) ? undefined : new Error('Please sign in.')));
  opened.on('connection', socket => {
    socket.on('joinNewRoom', room => belongsIn(String(room), userAt(socket)) && socket.join(String(room)));
    socket.on('leaveNewRoom', room => socket.leave(String(room)));
    for (const event of Object.keys(speakerOf)) socket.on(event, told => relay(userAt(socket), event, told));
  });
}
