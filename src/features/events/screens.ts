export { default as DetailSummary } from './checkout/DetailSummary';
export { default as EventCheckout } from './checkout/EventCheckout';
export { default as Events } from './lists/Events';
export { default as MyEvents } from './lists/MyEvents';
export { default as EventDetails } from './page/EventDetails';
export { default as InviteConfirmation, InviteConfirmationPlayer } from './partners/InviteConfirmation';
export { default as InvitePartner, InvitePlayer } from './partners/InvitePartner';
export { default as EventConfirmation } from './registration/EventConfirmation';
