import type { GatewayPayment } from '../../platform/checkout';
import { needing } from '../../rules/fitting';
import { keptUntilAnswered } from '../../shell/untilAnswered';
import type { Kind, RecordDetails } from './records';

// One that the services told of comes without a signature, and with the id of what it has bought.
export type Proof = GatewayPayment & { bought?: string };

// A payment that the gateway has taken. It stays on the device, under its user, until the services have all of it.
export type Paid<K extends Kind = Kind> = {
  [One in K]: {
    kind: One;
    details: RecordDetails[One];
    what?: string;
    userId: string;
    amount: number; // paise
    proof: Proof;
    paidAt: number;
    isRecorded?: boolean; // only its capture is missing
  };
}[K];

export const idOf = ({ proof }: Paid) => proof.razorpay_payment_id;

// The entry or the match that it pays for, where its details name one.
export const subjectOf = ({ details }: Paid) =>
  'id' in details ? details.id : 'matchId' in details ? details.matchId : undefined;

// Those that this release can record.
const kinds: Record<Kind, true> = {
  booking: true,
  move: true,
  match: true,
  share: true,
  event: true,
  tournament: true,
  pass: true,
  membership: true,
  individual: true,
};

// Its amount is sent back as the services gave it, be that a number or a text.
const like = needing<Paid>(['kind', 'details', 'amount', 'proof', 'paidAt'], {
  details: {},
  proof: needing<Proof>(['razorpay_payment_id', 'razorpay_order_id', 'razorpay_signature'], {
    razorpay_payment_id: '',
    razorpay_order_id: '',
    razorpay_signature: '',
  }),
  paidAt: 0,
});

export const payments = keptUntilAnswered<Paid>('payments', idOf, kept => {
  const paid = like(kept);
  return paid && Object.hasOwn(kinds, paid.kind) ? paid : undefined;
});
