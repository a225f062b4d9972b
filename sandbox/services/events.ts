import { z } from 'zod';

import type { PartnerStatus } from '../../src/services/events.ts';
import { indiaDay } from '../clock.ts';
import { events, registrations } from '../events.ts';
import { operation, refuse } from '../operation.ts';
import { notify } from './notifications.ts';

// What the host reads of each answer. Whatever has no kind of its own is an accepted invitation.
const told: Record<string, { type: string; show?: boolean }> = {
  Accepted: { type: 'Accepted' },
  Rejected: { type: 'Rejected', show: true },
  'Pair Accepted': { type: 'PairAccepted' },
  'Pair Rejected': { type: 'PairRejected' },
} satisfies Partial<Record<PartnerStatus, object>>;

export const eventOperations = [
  operation({
    call: 'GET facility tournament/upcoming-tournaments',
    answer: ({ now }) =>
      events
        .list()
        .filter(({ end_date }) => end_date >= indiaDay(now))
        .sort((one, other) => one.start_date.localeCompare(other.start_date)),
  }),
  operation({
    call: 'POST main UTRegistration/update-status/:registration',
    body: z.object({ partner_status: z.enum(['Accepted', 'Rejected', 'Pair Accepted', 'Pair Rejected']) }),
    answer({ user, params, body: { partner_status } }) {
      const entry = registrations.get(params.registration) ?? refuse(404, 'There is no such registration.');
      if (entry.partner_user_id !== user._id) refuse(403, 'This invitation is not yours.', 'FORBIDDEN');
      if (entry.partner_status === partner_status) return entry;
      const changed = registrations.change(entry._id, { partner_status });
      notify(entry.user_id, {
        ...told[partner_status],
        type: told[partner_status]?.type ?? '',
        partner_name: `${user.firstname} ${user.lastname}`,
        utr: changed,
        utr_id: entry._id,
      });
      return changed;
    },
  }),
];
