import { shared } from '../../ui/shared';

// Set while a payment has arrived and its record takes longer. A player who doesn't wait for it calls this.
export const leaveWaiting = shared<(() => void) | undefined>(undefined);
