import { send } from '../../services/client';
import type { Notification } from '../../services/notifications';
import { opens } from '../../shell/opens';
import { answerNotification, isTooLate, questionOf, type Answer } from './answers';

jest.mock('../../services/client', () => ({ send: jest.fn() }));
jest.mock('../../shell/opens', () => ({ opens: jest.fn(() => () => {}) }));

const sending = jest.mocked(send);
const done = { ok: true, status: 200, data: undefined } as const;
const refused = { ok: false, status: 409, code: 'REFUSED', message: 'No.' } as const;

const ids = { _id: 'n1', user_id: 'me', booking_id: 'b1', utr_id: 'r1' };
const utr = { tournament_id: 't1', user_id: 'host', payment_status: 'Completed' };

const match = { ...ids, type: 'In App', content_for: 'SPLITPAY_PAYMENT_MATCH_INVITATION' };
const partner = { ...ids, type: 'Invitation', utr };
const pair = { ...ids, type: 'PairInvitation', utr };
const game = { ...ids, type: 'In App', title: 'Game Invitation' };
const score = { ...ids, type: 'In App', content_for: 'matchmakingscoreapproval' };

const answer = async (notice: object, given: Answer) => {
  const outcome = await answerNotification(notice as Notification, 'me', given);
  return {
    outcome,
    requests: sending.mock.calls.map(([{ call }, { path, body }]) => [`${call} ${path}`, body]),
  };
};

beforeEach(() => sending.mockReset());

const inviteAnswer = 'POST main pushnotifications/accept-reject-match-invite';
const registration = 'POST main UTRegistration/update-status/r1';
const notice = 'PUT main notifications/edit-by-id/n1';

// The last column: which requests decide.
test.each<[string, object, Answer, [string, object?][], number | number[]]>([
  [
    'a match, accepted',
    match,
    'Accepted',
    [
      [inviteAnswer, { bookingId: 'b1', userId: 'me', acceptOrReject: 'Accepted' }],
      [
        'POST main pushnotifications/send-joined-match-notification',
        { matchId: 'b1', joinedUserId: 'me', matchAdminId: 'NOT_FOUND', notificationId: 'n1' },
      ],
    ],
    0,
  ],
  [
    'a match, rejected',
    match,
    'Rejected',
    [
      [inviteAnswer, { bookingId: 'b1', userId: 'me', acceptOrReject: 'Rejected' }],
      [
        'POST main pushnotifications/reject-match-invite',
        { rejectedByUserId: 'me', bookingId: 'b1', notificationId: 'n1' },
      ],
    ],
    1,
  ],
  [
    'a partner, accepted',
    partner,
    'Accepted',
    [
      [registration, { ...utr, partner_status: 'Accepted' }],
      [notice, { user_id: 'me', show: true, type: 'Accepted_P' }],
    ],
    0,
  ],
  [
    'a partner, rejected',
    partner,
    'Rejected',
    [
      [registration, { ...utr, partner_status: 'Rejected' }],
      [notice, { user_id: 'me', show: false, type: 'Rejected' }],
    ],
    0,
  ],
  [
    'a pair, accepted',
    pair,
    'Accepted',
    [
      [registration, { ...utr, partner_status: 'Pair Accepted' }],
      [notice, { user_id: 'me', show: true, type: 'PairAccepted_P' }],
    ],
    0,
  ],
  [
    'a pair, rejected',
    pair,
    'Rejected',
    [
      [registration, { ...utr, partner_status: 'Pair Rejected' }],
      [notice, { user_id: 'me', show: false, type: 'PairRejected' }],
    ],
    0,
  ],
  [
    'a game',
    game,
    'Rejected',
    [
      [
        'POST main bookings/add-player-booking-status/n1',
        { booking_id: 'b1', user_id: 'me', status: 'Rejected' },
      ],
    ],
    0,
  ],
  [
    'a score',
    score,
    'Accepted',
    [
      ['GET main bookings/match-details/b1', undefined],
      ['POST main bookings/accept-or-reject-score', { bookingId: 'b1', userId: 'me', approved: true }],
    ],
    [0, 1],
  ],
])('%s', async (_, asked, given, requests, deciding) => {
  sending.mockResolvedValue(done);
  expect(await answer(asked, given)).toEqual({ outcome: { ...done, data: given }, requests });

  for (const failing of requests.keys()) {
    sending
      .mockReset()
      .mockImplementation(async () => (sending.mock.calls.length - 1 === failing ? refused : done));
    const { outcome, requests: sent } = await answer(asked, given);
    const isDeciding = [deciding].flat().includes(failing);
    expect(outcome.ok).toBe(!isDeciding);
    expect(sent).toHaveLength(isDeciding ? failing + 1 : requests.length);
  }
});

test.each([
  ['with a share to pay', { content: { split_amount: 295_00 } }, 'UserMatchJoinSummary'],
  ['with a share that nobody has named', {}, 'UserMatchJoinSummary'],
  ['where the owner has paid the court', { content: { split_amount: 0 } }, 'MatchDetails'],
  ['as an extra player', { description: 'Ananya invites you as an EXTRA PLAYER.' }, 'MatchDetails'],
])('who accepts a match %s: %j finds %s', (_, more, screen) => {
  const notice = { ...match, ...more } as Notification;
  questionOf(notice)?.next?.(notice, 'Accepted');
  expect(opens).toHaveBeenLastCalledWith(screen, { id: 'b1' });
});

const start = Date.parse('2026-07-12T18:00:00+05:30');
const content = { startTimestamp: start };

test.each([
  ['a match invitation before the start', { ...match, content }, start, false],
  ['after it', { ...match, content }, start + 1, true],
  ['one that is answered', { ...match, content, disable_buttons: true }, start, true],
  ['one without a start', match, start + 1, false],
  ['a pair up request', { ...pair, content }, start + 1, false],
  ['the score of a match that was played', { ...score, content }, start + 1, false],
])('%s is too late: %s', (_, asked, now, tooLate) => {
  const notice = asked as Notification;
  expect(isTooLate(notice, questionOf(notice)!, now)).toBe(tooLate);
});
