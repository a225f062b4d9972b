import { useEffect } from 'react';

import { Dialog } from '../../ui/layers/Dialog';
import { leaveWaiting } from './leaveWaiting';
import { paidBy } from './paid';

// How purchases are recorded is no part of the app's start: it is fetched when a payment waits, until it has come.
function resumeIfDue(userId: string) {
  if (paidBy(userId).length === 0) return;
  import('./resumePayments').then(
    ({ resumePayments }) => resumePayments(userId),
    () => setTimeout(() => resumeIfDue(userId), 5000),
  );
}

// Goes with a signed-in user: finishes what was paid before a restart, and stands by while a record takes longer.
export function Payments({ userId }: { userId: string }) {
  const leave = leaveWaiting.useValue();

  useEffect(() => {
    resumeIfDue(userId);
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
