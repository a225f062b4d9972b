import { confirm } from '../../../shell/ask';

export const soloPlayer = 'I am a solo player, help me find a player.';

export const agrees = (description: string) => confirm({ description, yes: 'I Agree', no: 'Go Back' });

export const soloWarning =
  'Registration may get cancelled if there is no partner available before the tournament deadline closes and add partner feature will be disabled! kindly contact tournament organizer for further details.';
