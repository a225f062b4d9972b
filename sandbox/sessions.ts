/*
 * Keeps who is signed in: a random token leads to a user id, and push devices are tied to the
 * session they belong to, so both end together.
 */
import { randomBytes } from 'node:crypto';

import { users } from './people.ts';
import { collection } from './store.ts';

const sessions = collection<{ _id: string; userId: string }>('sessions', 'userId');

// Where a user's pushes go.
interface Device {
  _id: string; // its push token
  userId: string;
  session: string;
}

export const devices = collection<Device>('devices', 'userId', 'session');

export const startSession = (userId: string) =>
  sessions.put({ _id: randomBytes(24).toString('base64url'), userId })._id;

/**
 * Gives undefined for an unknown token, and also when the session's user no longer exists.
 */
export function userOf(token: string) {
  const session = sessions.get(token);
  return session && users.get(session.userId);
}

// Whoever is signed out hears nothing more.
export function endSession(token: string) {
  sessions.remove({ _id: token });
  devices.remove({ session: token });
}

export function endSessions(userId: string) {
  for (const { _id } of sessions.list({ userId })) endSession(_id);
}
