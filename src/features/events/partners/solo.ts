/*
 * Holds the wording put to a player before a change of partner, and asks for their consent with
 * it.
 */
import { confirm } from '../../../shell/ask';

export const soloPlayer = 'I am a solo player, help me find a player.';

/**
 * Kept apart from `agrees` because `useRegistrationChange` hands the same question over as data
 * instead of asking it itself.
 */
export const agreement = (description: string) => ({ description, yes: 'I Agree', no: 'Go Back' });

export const agrees = (description: string) => confirm(agreement(description));

export const hostWarning = (partner: string) =>
  `Upon agreeing, you are making ${partner} as host player and you will not be able to access this event registration anymore.`;

export const soloWarning =
  'Registration may get cancelled if there is no partner available before the tournament deadline closes and add partner feature will be disabled! kindly contact tournament organizer for further details.';
