import { finish } from './finish';
import { payments } from './paid';
import { tellConfirmed, tellPlayer } from './tellPlayer';

export function resumePayments(userId: string) {
  for (const payment of payments.of(userId)) {
    finish(payment).then(({ ending }) => {
      if (ending === 'refunded' || ending === 'unconfirmed') tellPlayer({ is: ending });
      else if (ending === 'recorded' && !payment.isRecorded) tellConfirmed();
    });
  }
}
