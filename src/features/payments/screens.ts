export { default as PaymentConfirmation } from './PaymentConfirmation';
export { default as PaymentFailed } from './PaymentFailed';
