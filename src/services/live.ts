// The one connection over which members of a conversation tell each other what the service has just taken.
import type { Socket } from 'socket.io-client';

import { store } from '../store/store';
import type { ChatSocketEvents } from './chat';
import { SOCKET_ENDPOINT } from './settings';

// What a room hears comes from other phones, and from all rooms: it is unchecked.
type Listener = (event: keyof ChatSocketEvents | 'connect', told?: unknown) => void;

const visits = new Set<{ room: string; hear: Listener }>();
let connection: Promise<Socket | undefined> | undefined;

const userId = () => store.getState().UserInfo.user?._id;

const pass: Listener = (...heard) =>
  new Set([...visits].map(({ hear }) => hear)).forEach(hear => hear(...heard));

function connected() {
  const token = store.getState().AuthReducer.accessToken;
  if (!token) return undefined;
  return (connection ??= import('socket.io-client').then(({ io }) => {
    const socket = io(SOCKET_ENDPOINT, { auth: { token }, forceNew: true });
    // A new connection is in no room, and nobody repeats what was said while there was none.
    return socket.onAny(pass).on('connect', () => {
      visits.forEach(({ room }) => socket.emit('joinNewRoom', room, userId()));
      pass('connect');
    });
  }, tryLater));
}

// Without a network the library itself is missing.
function tryLater() {
  connection = undefined;
  setTimeout(() => visits.size > 0 && connected(), 5000);
  return undefined;
}

// A conversation's room is its id, and so is a user's own. Answers the way out.
export function enterRoom(room: string, hear: Listener) {
  const visit = { room, hear };
  const say = (event: string) =>
    void connected()?.then(socket => socket?.connected && socket.emit(event, room, userId()));
  visits.add(visit);
  say('joinNewRoom');
  return () => {
    visits.delete(visit);
    if (![...visits].some(other => other.room === room)) say('leaveNewRoom');
  };
}

// Without a connection it waits for the next one.
export function tellRoom<Event extends keyof ChatSocketEvents>(event: Event, told: ChatSocketEvents[Event]) {
  void connected()?.then(socket => socket?.emit(event as string, told));
}

export function closeLive() {
  void connection?.then(socket => socket?.close());
  connection = undefined;
  visits.clear();
}
