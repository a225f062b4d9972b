import { refunds } from '../../features/matches/seats/owed';
import { payBack } from '../../features/matches/seats/payBack';
import { payments } from '../../features/payments/paid';
import { resumePayments } from '../../features/payments/resumePayments';
import { reportRound } from '../../features/tournaments/scores/report/reportRound';
import { unreported } from '../../features/tournaments/scores/report/unreported';
import { tell } from '../../shell/ask';

export function goOnWithAll(userId: string) {
  resumePayments(userId);
  refunds.of(userId).forEach(payBack);
  unreported.of(userId).forEach(noted => reportRound(noted, { isSaved: false }));
  if ([payments, refunds, unreported].some(kept => kept.hasUnreadable(userId))) {
    tell(
      'This phone holds a payment, a refund or a result that did not reach Quillo, and that this version of the app cannot read. It is kept. Please update the app, or ask our support about it.',
      'Not finished yet',
    );
  }
}
