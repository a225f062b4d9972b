import type { Notification } from '../../services/notifications';

type Texts = [title: string, subtitle: string];

const goodLuck = 'Thank you for Registering with Quillo. Good luck for your match!';

const accepted = ({ partner_name }: Notification, event: string): Texts => [
  'Invitation Accepted.',
  `Congratulations!\nTournament invitation was accepted by ${partner_name} for  ${event}.`,
];

// What each type of notice says. `event` is the event's name. An unknown type about a registration is an acceptance.
const wordings: Record<string, (notice: Notification, event: string) => Texts> = {
  Invitation: ({ host_name }, event) => [
    'Join match request',
    `You are invited by ${host_name} to play a ${event}`,
  ],
  Accepted: accepted,
  Accepted_P: () => ['Thanks for Accepting the Match Request', goodLuck],
  Rejected: ({ partner_name }, event) => [
    'Invitation Rejected.',
    `Oops!\nTournament invitation was rejected by ${partner_name} for ${event}.`,
  ],
  new_user: () => ['Welcome to Quillo', goodLuck],
  PairInvitation: ({ host_name }, event) => [
    'Pair up request',
    `You are invited by ${host_name} to pair up for ${event}.`,
  ],
  PairAccepted_P: ({ host_name }) => [
    'You are successfully paired up!',
    `Thank you for pairing up with ${host_name}. Good luck for your Tournament!`,
  ],
  PairAccepted: ({ partner_name }, event) => [
    'Paired up Successfully!',
    `Congratulations!\nTournament Pair up invitation was accepted by ${partner_name} for ${event}.`,
  ],
  PairRejected: ({ partner_name }, event) => [
    'Pair up Invitation Rejected.',
    `Oops!\nTournament pair up invitation was rejected by ${partner_name} for ${event}.`,
  ],
  Host_Change: (_, event) => [
    'You are the host!',
    `Previous host has removed himself from the event now you are the host for ${event}!`,
  ],
};

export function noticeTexts(notice: Notification, firstname = ''): Texts {
  const { type, title = '', description = '', host_name, partner_name, utr } = notice;
  const named = (text: string) => text.replace('{name}', () => firstname);
  const wording = Object.hasOwn(wordings, type) ? wordings[type] : utr && accepted;
  if (type === 'In App' || !wording) return [named(title), named(description)];
  // whoever has answered an invitation is the partner that it names
  const people = { host_name: host_name || 'a player', partner_name: partner_name || 'you' };
  return wording({ ...notice, ...people }, utr?.tournament?.tournament_name || 'an event');
}
