/*
 * Keeps the notices shown in the app's inbox and registers devices for pushes. Other modules add
 * and change notices through the two exported helpers, which stamp the time so that callers need
 * not. What a notice shows of a match or a person is not stored with it but put together on each
 * reading, so it follows later changes.
 */
import { z } from 'zod';

import type { Notification } from '../../src/services/notifications.ts';
import { now } from '../clock.ts';
import { shownById } from '../matches.ts';
import { operation, refuse } from '../operation.ts';
import { personOf } from '../people.ts';
import { countClick } from '../pushes.ts';
import { devices } from '../sessions.ts';
import { collection } from '../store.ts';

/**
 * The content is left out because it is worked out when the notice is read; the sender's id is
 * kept in its place.
 */
export interface KeptNotice extends Omit<Notification, 'content'> {
  from?: string; // whose face it shows
}

export const notifications = collection<KeptNotice>('notifications', 'user_id');

/**
 * Callers can pass neither an _id nor a time: the id is left to the collection, the time is taken
 * from the sandbox's clock.
 */
export const notify = (user_id: string, notification: Omit<KeptNotice, '_id' | 'user_id' | 'updatedAt'>) =>
  notifications.add({ ...notification, user_id, updatedAt: now().toISOString() });

// Whoever has answered sees what became of it.
export const changeNotice = (id: string, fields: Partial<KeptNotice>) =>
  notifications.change(id, { ...fields, updatedAt: now().toISOString() });

// A notice about a match shows the match as it stands now.
function shown({ from, ...notice }: KeptNotice) {
  const match = notice.booking_id && shownById(notice.booking_id);
  const face = from && { profile_url: personOf(from).profile_url };
  // The sender's id stays behind, only the picture goes out. The face is spread last, so its
  // profile_url wins over one in the match. With neither match nor face there is no content field
  // at all.
  return { ...notice, ...((match || face) && { content: { ...match, ...face } }) };
}

const wholeNumber = z.coerce.number().int().min(1);

export const notificationOperations = [
  operation({
    call: 'GET main notifications/get-by-user/:page/:size/:me',
    answer({ user, params }) {
      // At most 100 notices a page. Page 3 with a size of 20 skips (3 - 1) * 20 = 40 notices,
      // counted from the newest.
      const limit = wholeNumber.max(100).parse(params.size);
      const offset = (wholeNumber.parse(params.page) - 1) * limit;
      // Lists by the signed-in user; the :me in the path is not read.
      return notifications.list({ user_id: user._id }, { newestFirst: true, limit, offset }).map(shown);
    },
  }),
  operation({
    call: 'PUT main notifications/edit-by-id/:notification',
    body: z.object({ show: z.boolean(), type: z.string().max(30) }),
    answer({ user, params, body }) {
      // An unknown notice is a 404, somebody else's a 403, and both end the request before
      // anything is written.
      const { _id, user_id } =
        notifications.get(params.notification) ?? refuse(404, 'There is no such notice.');
      if (user_id !== user._id) refuse(403, 'This notice is for somebody else.', 'FORBIDDEN');
      // Goes through changeNotice, so hiding a notice also renews its updatedAt.
      return changeNotice(_id, body);
    },
  }),
  operation({
    call: 'POST main pushnotifications/add-pushnotification-token',
    body: z.object({ token: z.string().min(1).max(500) }),
    answer({ user, token, body }) {
      // The push token is the row's id, which ties one device to one user and one session at a
      // time.
      devices.put({ _id: body.token, userId: user._id, session: token });
    },
  }),
  operation({
    call: 'POST main pushnotifications/record-pushnotification-click-count',
    body: z.object({ notificationId: z.string() }),
    answer: ({ body }) => countClick(body.notificationId),
  }),
];
