import { useEffect, useRef, useState } from 'react';

import { navigateToScreen, pushScreen } from '../../shell/navigate';
import { shared } from '../../ui/shared';
import { payForOrder, type Bought, type Outcome, type Purchase } from './payForOrder';
import type { Kind } from './records';
import { tellConfirmed, tellPlayer } from './tellPlayer';

interface Options {
  unpaid?: () => unknown; // where a closed or failed payment leads: "Payment Failed" unless told otherwise
}

// The press that pays. Further presses wait for its outcome, and whatever is not bought is told here.
export function usePayment({ unpaid = () => pushScreen('PaymentFailed') }: Options = {}) {
  const isLocked = useRef(false);
  const [isPaying, setPaying] = useState(false);
  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => void (isThere.current = false);
  }, []);

  async function pay<K extends Kind>(purchase: Purchase<K>): Promise<Bought | undefined> {
    if (isLocked.current) return;
    isLocked.current = true;
    setPaying(true);
    try {
      const outcome = await outcomeOf(purchase, () => isThere.current);
      if (outcome.is === 'bought') return outcome;
      await (outcome.is === 'unpaid' ? unpaid() : tellPlayer(outcome));
    } finally {
      isLocked.current = false;
      setPaying(false);
    }
  }

  return { pay, isPaying };
}

// Set while a payment has arrived and its record takes longer. A player who doesn't wait for it calls this.
export const leaveWaiting = shared<(() => void) | undefined>(undefined);

const outcomeOf = <K extends Kind>(purchase: Purchase<K>, isWanted: () => boolean) =>
  new Promise<Outcome>((resolve, reject) => {
    let isLeft = false;
    const leave = () => {
      isLeft = true;
      leaveWaiting.set(undefined);
      navigateToScreen('home');
      resolve({ is: 'left' });
    };
    payForOrder(purchase, { isWanted, onDelay: () => isLeft || leaveWaiting.set(leave) }).then(outcome => {
      if (!isLeft) {
        leaveWaiting.set(undefined);
        resolve(outcome);
      } else if (outcome.is === 'bought') tellConfirmed();
      else if (outcome.is === 'refunded' || outcome.is === 'unconfirmed') tellPlayer(outcome);
    }, reject);
  });
