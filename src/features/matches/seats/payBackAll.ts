import { refunds } from './owed';
import { payBack } from './payBack';

// A door of its own: the web build can't fetch a file by itself that screens import too.
export const payBackAll = (ownerId: string) => refunds.of(ownerId).forEach(payBack);
