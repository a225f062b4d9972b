import type { GatewayPayment } from '../../platform/checkout';
import { KeyValueStorage } from '../../platform/storage';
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
const place = (userId: string) => `payments ${userId}`;

export function paidBy(userId: string): Paid[] {
  const kept = KeyValueStorage.getItem(place(userId));
  return Array.isArray(kept) ? kept : [];
}

const beside = (payment: Paid) => paidBy(payment.userId).filter(other => idOf(other) !== idOf(payment));

export const save = (payment: Paid) =>
  KeyValueStorage.setItem(place(payment.userId), [...beside(payment), payment]);

export const remove = (payment: Paid) => KeyValueStorage.setItem(place(payment.userId), beside(payment));
