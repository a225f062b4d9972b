import { useEffect } from 'react';

import { Dialog } from '../../ui/layers/Dialog';
import { finish, paidBy } from './paid';
import { tellConfirmed, tellPlayer } from './tellPlayer';
import { leaveWaiting } from './usePayment';

// Goes with a signed-in user: finishes what was paid before a restart, and stands by while a record takes longer.
export function Payments({ userId }: { userId: string }) {
  const leave = leaveWaiting.useValue();

  useEffect(() => {
    for (const payment of paidBy(userId)) {
      finish(payment).then(ending => {
        if (ending === 'refunded' || ending === 'unconfirmed') tellPlayer({ is: ending });
        else if (ending === 'recorded' && !payment.isRecorded) tellConfirmed();
      });
    }
    return () => leaveWaiting.set(undefined);
  }, [userId]);

  return (
    <Dialog
      isOpen={leave !== undefined}
      title="Payment received"
      description="Your purchase is being confirmed. This finishes by itself, and you don't have to pay again."
      buttons={[{ title: 'Continue in the app', look: 'outline', onPress: () => leave?.() }]}
    />
  );
}
