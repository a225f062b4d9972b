import { answered, type ApiResult } from '../../services/apiResult';
import { onGameInvitationAPI, type Notification } from '../../services/notifications';
import { goBack } from '../../shell/navigate';
import { opens } from '../../shell/opens';
import { answerPartner } from '../events';
import { answerInvitation, answerScore } from '../matches';

export type Answer = 'Accepted' | 'Rejected';

// One of an answer's requests decides whether it was given. The others only tell somebody, and may fail.
interface Step {
  send: () => Promise<ApiResult<unknown>>;
  decides?: true;
}

export interface Question {
  asks: (notice: Notification) => boolean;
  endsWithMatch?: true; // too late once the match has begun
  steps: (notice: Notification, userId: string, answer: Answer) => Step[]; // one after the other
  says?: Partial<Record<Answer, { text: string; isError?: true }>>;
  next?: (notice: Notification, answer: Answer) => void;
}

const partnerSteps: Question['steps'] = (notice, _userId, answer) => [
  { send: () => answerPartner(notice, answer), decides: true },
];

const questions: Question[] = [
  {
    asks: ({ content_for }) => content_for === 'SPLITPAY_PAYMENT_MATCH_INVITATION',
    endsWithMatch: true,
    steps: ({ _id: notificationId, booking_id: matchId = '' }, userId, answer) => [
      { send: () => answerInvitation({ matchId, userId, notificationId }, answer), decides: true },
    ],
    says: { Rejected: { text: 'Rejected Match Invitation' } },
    next({ booking_id, content, description = '' }, answer) {
      if (answer === 'Rejected' || !booking_id) return;
      // Extra players pay nothing, and nobody does where the owner has paid the court.
      const owesShare = content?.split_amount !== 0 && !/extra player/i.test(description);
      opens(owesShare ? 'UserMatchJoinSummary' : 'MatchDetails', { id: booking_id })();
    },
  },
  {
    asks: ({ type }) => type === 'Invitation',
    endsWithMatch: true,
    steps: partnerSteps,
  },
  {
    asks: ({ type }) => type === 'PairInvitation',
    steps: partnerSteps,
  },
  {
    asks: ({ type, title }) => type === 'In App' && title === 'Game Invitation',
    steps: ({ _id, booking_id = '', user_id }, _userId, status) => [
      { send: () => onGameInvitationAPI(_id, { booking_id, user_id, status }), decides: true },
    ],
    says: {
      Accepted: { text: 'Game Invitation Accepted' },
      Rejected: { text: 'Game Invitation Rejected', isError: true },
    },
    next: goBack,
  },
  {
    asks: ({ content_for }) => content_for === 'matchmakingscoreapproval',
    steps: ({ booking_id = '', content }, userId, answer) => [
      { send: () => answerScore(booking_id, userId, answer, content), decides: true },
    ],
  },
];

export const questionOf = (notice: Notification) => questions.find(({ asks }) => asks(notice));

export const isTooLate = (
  { disable_buttons, content }: Notification,
  { endsWithMatch }: Question,
  now: number,
) => endsWithMatch === true && (disable_buttons === true || now > (content?.startTimestamp ?? Infinity));

export async function answerNotification(
  notice: Notification,
  userId: string,
  answer: Answer,
): Promise<ApiResult<Answer>> {
  for (const { send, decides } of questionOf(notice)?.steps(notice, userId, answer) ?? []) {
    const outcome = await send();
    if (decides && !outcome.ok) return outcome;
  }
  return answered(answer);
}
