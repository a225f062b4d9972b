import { finish, isUnderWay } from './finish';
import { payments } from './paid';
import { tellConfirmed, tellPlayer } from './tellPlayer';

export function resumePayments(userId: string) {
  for (const payment of payments.of(userId)) {
    if (isUnderWay(payment)) continue; // a page was faster, and hears how it ends
    finish(payment).then(({ ending }) => {
      if (ending === 'refunded' || ending === 'unconfirmed') tellPlayer({ is: ending });
      else if (ending === 'recorded' && !payment.isRecorded) tellConfirmed();
    });
  }
}
