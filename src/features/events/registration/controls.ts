// What the players of a registration can do on its page.
import type { Registration } from '../../../services/events';

export interface Mode {
  isConfirmation?: boolean; // it offers nothing
  isEditing?: boolean;
  isCrossedOut?: boolean; // by the host, who has not chosen another partner yet
}

export type Control = 'edit' | 'pair' | 'handOver' | 'add' | 'unpair' | 'crossOut' | 'withdraw' | 'solo';

// Who declined to pair up is no partner.
const isPaired = ({ pair, partner_status }: Registration) =>
  pair === true && partner_status !== 'Pair Rejected';

/**
 * Tells whether a second player has a place on the page, even one who declined: a team marked
 * 'Rejected' still has the row, and `hasPartner` is what says it is empty.
 */
export const hasPartnerRow = (registration: Registration) =>
  registration.team === true || isPaired(registration);

export const hasPartner = (registration: Registration) =>
  hasPartnerRow(registration) && registration.partner_status !== 'Rejected';

/**
 * Without `canEdit` the controls that hang on edit mode go as well, so an entry marked `manual`
 * can offer no more than 'pair' or 'add'.
 */
export function controlsOf(registration: Registration, userId: string, mode: Mode): Control[] {
  if (mode.isConfirmation) return [];
  const { team, manual, host, partner_status, partner_user_id, selected_category } = registration;
  const isPlain = !selected_category?.length;
  const isHost = host?._id === userId;
  const hasAccepted = partner_status === 'Accepted';
  const canEdit = isPlain && team !== undefined && hasPartnerRow(registration) && !manual;
  const isEditing = canEdit && mode.isEditing;
  // A team with 'Rejected' has a row but no partner, so it is vacant and offers 'add'. Crossing
  // out has the same effect on a partner who is still there.
  const isVacant = hasPartnerRow(registration) && (!hasPartner(registration) || mode.isCrossedOut);
  const canRemove = isEditing && !isPaired(registration) && !isVacant;

  // The type demands an entry for each control, so a new one cannot be forgotten here. Values need
  // not be booleans: undefined hides a control just as false does.
  const shown: Record<Control, unknown> = {
    edit: canEdit,
    pair: isPlain && !hasPartnerRow(registration),
    handOver: isEditing && team && isHost && hasAccepted,
    add: isVacant,
    unpair: isEditing && isPaired(registration),
    crossOut: canRemove && isHost,
    withdraw: canRemove && !isHost && hasAccepted,
    solo: isEditing && team && partner_user_id !== userId,
  };
  // Keeps the order in which the keys are written above, which the tests rely on.
  return (Object.keys(shown) as Control[]).filter(control => shown[control]);
}
