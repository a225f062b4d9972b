import { tell } from '../../shell/ask';
import { askAgain } from '../../shell/keys';
import { errorToast, successToast } from '../../shell/toast';
import type { Bought, Outcome } from './payForOrder';
import type { Kind } from './records';

export const tellConfirmed = () => successToast('Your payment is confirmed.');

// To who has gone elsewhere meanwhile.
export function tellBought(kind: Kind, { amount }: Bought) {
  if (kind === 'move') successToast('Rescheduled successfully');
  else if (amount > 0) tellConfirmed();
  else successToast('Booking Confirmed.');
}

export function tellPlayer(outcome: Exclude<Outcome, { is: 'bought' | 'unpaid' }>) {
  const mayShowAsBought = outcome.is === 'refunded' || outcome.is === 'unconfirmed';
  if (mayShowAsBought) void askAgain([]);
  switch (outcome.is) {
    case 'refused': {
      const { code, message } = outcome.failure;
      return errorToast(code === 'SLOTS_ALREADY_BOOKED' ? taken : message);
    }
    case 'refunded':
      return tell(
        'Your payment came too late for what you chose. The money is on its way back to you.',
        'Payment refunded',
      );
    case 'unconfirmed':
      return tell(
        'Your payment has arrived, but your purchase could not be confirmed yet. You will get what you paid for or your money back. You do not have to pay again.',
        'Payment received',
      );
    case 'unsure':
      return tell(
        'We could not see whether you have paid. If you have, you will hear from us in a moment. If you try again, nothing is charged twice.',
        'No answer yet',
      );
    case 'left':
  }
}

const taken = 'Slot already being selected by another person. Please try again after sometime.';
