/*
 * Sends a partner's answer to an invitation in two steps. The registration is updated first, and
 * only when that succeeds is the notice rewritten with its new type. What comes back is the
 * outcome of the registration alone, so a notice that failed to change goes unreported.
 */
import {
  getUTRegistrationUpdateStatus,
  type PartnerStatus,
  type Registration,
} from '../../../services/events';
import { notificationsEditById, type Notification } from '../../../services/notifications';

type Answer = 'Accepted' | 'Rejected';
type Outcomes = Record<Answer, [status: PartnerStatus, noticeType: string]>;

const asPartner: Outcomes = { Accepted: ['Accepted', 'Accepted_P'], Rejected: ['Rejected', 'Rejected'] };

const asPair: Outcomes = {
  Accepted: ['Pair Accepted', 'PairAccepted_P'],
  Rejected: ['Pair Rejected', 'PairRejected'],
};

/**
 * Text fields missing from the registration go out as empty strings, while `coupon` and `team` may
 * stay undefined. A host's change of kind 'withdraw' comes through here too, with 'Rejected'.
 */
export function tellStatus(id: string, registration: Partial<Registration>, partner_status: PartnerStatus) {
  const { tournament_id = '', user_id = '', payment_status = '', coupon, team } = registration;
  return getUTRegistrationUpdateStatus(id, {
    tournament_id,
    user_id,
    payment_status,
    coupon,
    team,
    partner_status,
  });
}

// The registration takes the answer. The notice's new type only tells what became of it, and may fail.
export async function answerPartner({ _id, type, utr, utr_id = '', user_id }: Notification, answer: Answer) {
  // Accepting a `PairInvitation` gives 'Pair Accepted' and 'PairAccepted_P'; a notice of another
  // type gets the partner wording.
  const [status, told] = (type === 'PairInvitation' ? asPair : asPartner)[answer];
  const outcome = await tellStatus(utr_id, utr ?? {}, status);
  if (outcome.ok) await notificationsEditById(_id, { user_id, show: answer === 'Accepted', type: told });
  return outcome;
}
