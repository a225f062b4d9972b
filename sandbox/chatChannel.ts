import type { FastifyInstance } from 'fastify';
import { Server, type Socket } from 'socket.io';

import type { User } from '../src/services/accounts.ts';
import { conversationOf } from './services/chat.ts';
import { userOf } from './sessions.ts';

const relayed = ['chat', 'reactions', 'deletedMsg', 'messageRecieved', 'muteNotificationStatus'];

// Carries what members of a conversation tell each other while it is open. Who they are comes from their token.
export function openChatChannel(server: FastifyInstance) {
  const channel = new Server(server.server, { cors: { origin: '*' } });
  server.addHook('preClose', () => channel.close());

  channel.use((socket, next) => {
    const token = String(socket.handshake.auth.token ?? '').replace(/^Bearer /, '');
    socket.data.user = userOf(token);
    next(socket.data.user ? undefined : new Error('Please sign in.'));
  });
  channel.on('connection', (socket: Socket) => {
    const user = socket.data.user as User;
    socket.on(
      'joinNewRoom',
      (room: string) => (room === user._id || conversationOf(user, room)) && socket.join(room),
    );
    socket.on('leaveNewRoom', (room: string) => socket.leave(room));
    for (const event of relayed) {
      socket.on(event, (told: unknown) => {
        const { room } = ([told].flat()[0] ?? {}) as { room?: string };
        if (room && (socket.rooms.has(room) || event === 'messageRecieved'))
          channel.to(room).emit(event, told);
      });
    }
  });
}
