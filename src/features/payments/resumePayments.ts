import { finish } from './finish';
import { paidBy } from './paid';
import { tellConfirmed, tellPlayer } from './tellPlayer';

export function resumePayments(userId: string) {
  for (const payment of paidBy(userId)) {
    finish(payment).then(({ ending }) => {
      if (ending === 'refunded' || ending === 'unconfirmed') tellPlayer({ is: ending });
      else if (ending === 'recorded' && !payment.isRecorded) tellConfirmed();
    });
  }
}
