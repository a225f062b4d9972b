import { payments, subjectOf } from './paid';
import { settledWithin } from './records';

// Paid on this device, though the services may not know it yet. Later on they know better.
export const isPaidHere = (userId: string, id: string) =>
  payments.of(userId).some(paid => subjectOf(paid) === id && Date.now() - paid.paidAt <= settledWithin);
