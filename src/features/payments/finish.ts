import type { ApiResult, Failed } from '../../services/apiResult';
import { paymentCapture } from '../../services/payments';
import { store } from '../../store/store';
import { idOf, remove, save, type Paid } from './paid';
import { records, REFUNDED, settledWithin, type Kind } from './records';

export type Ending =
  | 'recorded'
  | 'refunded'
  | 'unconfirmed' // the services refuse the record again and again: they go by what the gateway tells them
  | 'left'; // the session ended: the same user's next one goes on

interface Finished {
  ending: Ending;
  id?: string; // of what was bought, where the record tells it
}

const underWay = new Map<string, Promise<Finished>>();

// Tells the services until they know. Whoever asks about one payment twice gets the same ending.
export function finish(payment: Paid, onDelay?: () => void): Promise<Finished> {
  const id = idOf(payment);
  const ending = underWay.get(id) ?? record(payment, onDelay).finally(() => underWay.delete(id));
  underWay.set(id, ending);
  return ending;
}

async function record(payment: Paid, onDelay?: () => void): Promise<Finished> {
  let id: string | undefined;
  async function tellAndListen() {
    const answer = await tell(payment);
    if (answer.ok && records[payment.kind].tellsId) id = (answer.data as { _id?: string })._id;
    return answer;
  }
  const ending = payment.isRecorded
    ? 'recorded'
    : await untilAnswered(payment.userId, tellAndListen, onDelay);
  if (ending === 'recorded' && records[payment.kind].isCaptured) {
    save({ ...payment, isRecorded: true });
    void capture(payment);
  } else forget(payment, ending);
  return { ending, id };
}

const tell = <K extends Kind>({ kind, details, proof, paidAt }: Paid<K>) =>
  records[kind].record(details, proof, paidAt);

async function capture(payment: Paid) {
  const request = { amount: payment.amount, currency: 'INR', payment_id: idOf(payment) } as const;
  forget(payment, await untilAnswered(payment.userId, () => paymentCapture(request)));
}

// What is not settled yet stays: its order must not be paid again, and the app's next start asks once more.
function forget(payment: Paid, ending: Ending) {
  const isSettled =
    ending === 'unconfirmed' ? Date.now() - payment.paidAt > settledWithin : ending !== 'left';
  if (isSettled) remove(payment);
}

// An ended session or too many requests say nothing about the payment.
const isRefusal = ({ status = 0 }: Failed) =>
  status >= 400 && status < 500 && status !== 401 && status !== 429;

const firstWait = 1000;
const longestWait = 30_000;

// For what money hangs on, and changes nothing when it is repeated.
export async function untilAnswered(
  userId: string,
  ask: () => Promise<ApiResult<unknown>>,
  onDelay?: () => void,
): Promise<Ending> {
  for (let wait = firstWait; ; wait = Math.min(2 * wait, longestWait)) {
    if (store.getState().UserInfo.user?._id !== userId) return 'left';
    const answer = await ask();
    if (answer.ok) return 'recorded';
    if (answer.code === REFUNDED) return 'refunded';
    if (wait === longestWait && isRefusal(answer)) return 'unconfirmed';
    onDelay?.();
    await new Promise(resolve => setTimeout(resolve, wait));
  }
}
