export { EventPayment, PaymentConfirmation } from './PaymentConfirmation';
export { default as PaymentFailed } from './PaymentFailed';
