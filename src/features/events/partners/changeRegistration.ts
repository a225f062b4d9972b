import type { ApiResult } from '../../../services/apiResult';
import {
  getUnpairPartner,
  updateHost,
  updateUTRegistration,
  type InvitedPartner,
  type Registration,
} from '../../../services/events';
import { hasPartner } from '../registration/controls';
import { partnerName } from '../registration/playerRows';
import { tellStatus } from './answerPartner';
import { inOurWords } from './inOurWords';

export type Change =
  | { is: 'partner' | 'pair'; partner_id: string }
  | { is: 'invite'; partner: InvitedPartner }
  | { is: 'solo' | 'withdraw' | 'unpair' | 'host' };

// An edit tells the payment as the services have it, but never `payment_id`: that would make it the record of a payment, and
// the partner would be lost.
export function changeRegistration(registration: Registration, change: Change): Promise<ApiResult<unknown>> {
  const { _id, tournament_id, user_id, host_id, payment_status, coupon } = registration;
  const { coupon_name, percentage, razorpay_order_id, razorpay_signature } = registration;
  const entry = { tournament_id, user_id, payment_status, payment_type: 'RazorPay', coupon };
  const order = { coupon_name, percentage, razorpay_order_id, razorpay_signature };
  const edit = async (fields: Partial<Registration>) =>
    inOurWords(await updateUTRegistration(_id, { ...entry, ...fields }));
  const listed = (partner_id: string) => ({ ...order, host_id, partner_id, partner_from: 'list' }) as const;

  switch (change.is) {
    case 'partner':
      return edit({ ...listed(change.partner_id), team: true, pair: false, partner_status: 'Invited' });
    case 'pair':
      return edit({ ...listed(change.partner_id), team: false, pair: true, partner_status: 'Pair Invited' });
    case 'invite':
      return edit({ ...order, partner_id: '', team: true, partner_from: 'invite', ...change.partner });
    case 'solo':
      return edit({ team: false, manual: false, partner_from: '' });
    case 'withdraw':
      return tellStatus(_id, registration, 'Rejected');
    case 'unpair':
      return getUnpairPartner(_id);
    case 'host':
      return updateHost(_id);
  }
}

// Whom a change would send away, or make the host, though the player has not seen them yet. Who is wanted may be there
// already: a lost answer tells nothing.
export function unseenPartner(newest: Registration, change: Change, seen?: Registration) {
  const { partner } = newest;
  const isWanted =
    ('partner_id' in change && change.partner_id === partner?._id) ||
    ('partner' in change && change.partner.name === partner?.name);
  const name = partnerName(newest);
  return hasPartner(newest) && !isWanted && name !== (seen && partnerName(seen)) ? name : undefined;
}
