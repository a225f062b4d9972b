import type { Notification } from '../../services/notifications';
import { noticeTexts } from './noticeTexts';

const utr = { tournament: { tournament_name: 'Monsoon Doubles' } };
const people = { host_name: 'Ananya', partner_name: 'Priya' };

test.each([
  [
    { type: 'In App', title: 'Hi {name}', description: '{name}, or {name}?' },
    'Hi $& Rohan',
    '$& Rohan, or {name}?',
  ],
  [{ type: 'In App' }, '', ''],
  [
    { type: 'Rain', title: 'Courts closed', description: 'Until 5', utr: undefined },
    'Courts closed',
    'Until 5',
  ],
  [
    { type: 'Accepted', utr: undefined },
    'Invitation Accepted.',
    'Congratulations!\nTournament invitation was accepted by Priya for  an event.',
  ],
  [
    { type: 'Invitation', title: 'x' },
    'Join match request',
    'You are invited by Ananya to play a Monsoon Doubles',
  ],
  [
    { type: 'PairRejected' },
    'Pair up Invitation Rejected.',
    'Oops!\nTournament pair up invitation was rejected by Priya for Monsoon Doubles.',
  ],
  [
    { type: 'Accepted' },
    'Invitation Accepted.',
    'Congratulations!\nTournament invitation was accepted by Priya for  Monsoon Doubles.',
  ],
  [
    { type: 'toString' },
    'Invitation Accepted.',
    'Congratulations!\nTournament invitation was accepted by Priya for  Monsoon Doubles.',
  ],
])('%j', (notice, title, subtitle) => {
  expect(noticeTexts({ ...people, utr, ...notice } as unknown as Notification, '$& Rohan')).toEqual([
    title,
    subtitle,
  ]);
});
