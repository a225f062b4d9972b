import type { QueryKey } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { askAfter } from '../../shell/keys';
import { endWith, pushScreen } from '../../shell/navigate';
import { pressing } from '../../shell/renew';
import { errorToast } from '../../shell/toast';
import { useIsHere } from '../../ui/layers/navigation';
import { leaveWaiting } from './leaveWaiting';
import { payForOrder, type Bought, type Outcome, type Purchase } from './payForOrder';
import type { Kind } from './records';
import { tellBought, tellConfirmed, tellPlayer } from './tellPlayer';

interface Options {
  // What follows a closed or failed payment: "Payment Failed" unless told otherwise.
  unpaid?: (showFailure: (about?: { matchId: string }) => void) => unknown;
}

interface Confirmed extends Bought {
  isInFront: boolean; // the page that asked. Else the player has heard of it elsewhere, and no confirmation opens
}

// Why an order is refused may be anything that the page shows: a price, a court, a seat, a coupon.
const allInView: QueryKey = [];

// The press that pays. Further presses wait for its outcome, and whatever is not bought is told here.
export function usePayment({ unpaid }: Options = {}) {
  const isLocked = useRef(false);
  const [isPaying, setPaying] = useState(false);
  const isHere = useIsHere();

  // Who has gone elsewhere is only told.
  const showFailure = (about?: { matchId: string }) =>
    isHere() ? pushScreen('PaymentFailed', about) : errorToast('The payment was not made.');

  async function payAndTell<K extends Kind>(purchase: Purchase<K>) {
    const outcome = await outcomeOf(purchase, isHere);
    if (outcome.is === 'bought') {
      const isInFront = isHere();
      if (!isInFront) tellBought(purchase.kind, outcome);
      return { ...outcome, isInFront };
    }
    if (outcome.is === 'refused') askAfter(outcome.failure, [allInView]);
    if (outcome.is !== 'unpaid') await tellPlayer(outcome);
    else if (unpaid) await unpaid(showFailure);
    else showFailure();
  }

  async function pay<K extends Kind>(purchase: Purchase<K>): Promise<Confirmed | undefined> {
    if (isLocked.current) return;
    isLocked.current = true;
    setPaying(true);
    return pressing(payAndTell(purchase)).finally(() => {
      isLocked.current = false;
      setPaying(false);
    });
  }

  return { pay, isPaying };
}

const outcomeOf = <K extends Kind>(purchase: Purchase<K>, isWanted: () => boolean) =>
  new Promise<Outcome>((resolve, reject) => {
    let isLeft = false;
    const leave = () => {
      isLeft = true;
      leaveWaiting.set(undefined);
      if (isWanted()) endWith('home'); // a push may have led elsewhere since
      resolve({ is: 'left' });
    };
    const onDelay = () => isWanted() && leaveWaiting.set(leave); // who has gone elsewhere doesn't wait
    payForOrder(purchase, { isWanted, onDelay }).then(outcome => {
      if (!isLeft) {
        leaveWaiting.set(undefined);
        resolve(outcome);
      } else if (outcome.is === 'bought') tellConfirmed();
      else if (outcome.is === 'refunded' || outcome.is === 'unconfirmed') tellPlayer(outcome);
    }, reject);
  });
