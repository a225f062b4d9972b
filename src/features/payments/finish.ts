import { answered, type ApiResult } from '../../services/apiResult';
import { paymentCapture } from '../../services/payments';
import { untilAnswered } from '../../shell/untilAnswered';
import { idOf, payments, type Paid } from './paid';
import { records, REFUNDED, settledWithin, type Kind } from './records';

type Ending =
  | 'recorded'
  | 'refunded'
  | 'unconfirmed' // the services refuse the record again and again: they go by what the gateway tells them
  | 'left'; // somebody else tells of it: who has asked later, or the same user's next session

interface Finished {
  ending: Ending;
  id?: string; // of what was bought, where the record tells it
}

const underWay = new Map<string, { finished: Promise<Finished>; lastAsked?: symbol }>();

export const isUnderWay = (payment: Paid) => underWay.has(idOf(payment));

const refused = new Set<string>(); // payments whose record was refused for good since the start

// For a page that knows no id, only `what` is paid for.
export const isBeingRecorded = (userId: string, what: string) =>
  payments.of(userId).some(paid => paid.what === what && !refused.has(idOf(paid)));

// Tells the services until they know. Of all who ask about one payment meanwhile only the last hears how it ended, so the
// player does once.
export async function finish(payment: Paid, onDelay?: () => void): Promise<Finished> {
  const id = idOf(payment);
  if (underWay.has(id)) onDelay?.();
  const one = underWay.get(id) ?? { finished: record(payment, onDelay).finally(() => underWay.delete(id)) };
  underWay.set(id, one);
  const mine = (one.lastAsked = Symbol());
  const finished = await one.finished;
  return one.lastAsked === mine ? finished : { ending: 'left' };
}

async function record(payment: Paid, onDelay?: () => void): Promise<Finished> {
  let id: string | undefined;
  async function tellAndListen() {
    const answer = await tell(payment);
    if (answer.ok && records[payment.kind].tellsId) id = (answer.data as { _id?: string })._id;
    return answer;
  }
  const ending = payment.isRecorded ? 'recorded' : await endingOf(payment, tellAndListen, onDelay);
  if (ending === 'recorded' && records[payment.kind].isCaptured) {
    payments.put({ ...payment, isRecorded: true });
    void capture(payment);
  } else forget(payment, ending);
  return { ending, id };
}

const tell = <K extends Kind>({ kind, details, proof, paidAt }: Paid<K>) =>
  records[kind].record(details, proof, paidAt);

async function capture(payment: Paid) {
  const request = { amount: payment.amount, currency: 'INR', payment_id: idOf(payment) } as const;
  forget(payment, await endingOf(payment, () => paymentCapture(request)));
}

// What is not settled yet stays: its order must not be paid again, and the app's next start asks once more.
function forget(payment: Paid, ending: Ending) {
  const isSettled =
    ending === 'unconfirmed' ? Date.now() - payment.paidAt > settledWithin : ending !== 'left';
  if (isSettled) payments.forget(payment);
  else if (ending === 'unconfirmed') refused.add(idOf(payment));
}

async function endingOf(
  { userId }: Paid,
  ask: () => Promise<ApiResult<unknown>>,
  onDelay?: () => void,
): Promise<Ending> {
  async function askAndListen() {
    const answer = await ask();
    return !answer.ok && answer.code === REFUNDED ? answered(REFUNDED) : answer;
  }
  const answer = await untilAnswered(userId, askAndListen, onDelay);
  if (!answer) return 'left';
  if (!answer.ok) return 'unconfirmed';
  return answer.data === REFUNDED ? 'refunded' : 'recorded';
}
