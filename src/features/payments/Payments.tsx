import { useEffect } from 'react';

import { Dialog } from '../../ui/layers/Dialog';
import { leaveWaiting } from './leaveWaiting';

// Goes with a signed-in user, and stands by while a record takes longer.
export function Payments() {
  const leave = leaveWaiting.useValue();

  useEffect(() => () => leaveWaiting.set(undefined), []);

  return (
    <Dialog
      isOpen={leave !== undefined}
      title="Payment received"
      description="Your purchase is being confirmed. This finishes by itself, and you don't have to pay again."
      buttons={[{ title: 'Continue in the app', look: 'outline', onPress: () => leave?.() }]}
    />
  );
}
