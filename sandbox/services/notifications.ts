import { z } from 'zod';

import type { Notification } from '../../src/services/notifications.ts';
import { now } from '../clock.ts';
import { operation } from '../operation.ts';
import { countClick } from '../pushes.ts';
import { devices } from '../sessions.ts';
import { collection } from '../store.ts';

const notifications = collection<Notification>('notifications', 'user_id');

export const notify = (user_id: string, notification: Omit<Notification, '_id' | 'user_id' | 'updatedAt'>) =>
  notifications.add({ ...notification, user_id, updatedAt: now().toISOString() });

const wholeNumber = z.coerce.number().int().min(1);

export const notificationOperations = [
  operation({
    call: 'GET main notifications/get-by-user/:page/:size/:me',
    answer({ user, params }) {
      const limit = wholeNumber.max(100).parse(params.size);
      const offset = (wholeNumber.parse(params.page) - 1) * limit;
      return notifications.list({ user_id: user._id }, { newestFirst: true, limit, offset });
    },
  }),
  operation({
    call: 'POST main pushnotifications/add-pushnotification-token',
    body: z.object({ token: z.string().min(1).max(500) }),
    answer({ user, token, body }) {
      devices.put({ _id: body.token, userId: user._id, session: token });
    },
  }),
  operation({
    call: 'POST main pushnotifications/record-pushnotification-click-count',
    body: z.object({ notificationId: z.string() }),
    answer: ({ body }) => countClick(body.notificationId),
  }),
];
