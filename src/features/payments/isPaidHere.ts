import { payments, subjectOf } from './paid';
import { settledWithin } from './records';

// Paid on this device, though the services may not know it yet. Later on they know better. Where the page knows no id, it
// goes by the payment's `what`.
export const isPaidHere = (userId: string, idOrWhat: string) =>
  payments
    .of(userId)
    .some(
      paid => [subjectOf(paid), paid.what].includes(idOrWhat) && Date.now() - paid.paidAt <= settledWithin,
    );
