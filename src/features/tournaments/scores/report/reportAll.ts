import { reportRound } from './reportRound';
import { unreported } from './unreported';

// A door of its own: the web build can't fetch a file by itself that screens import too.
export const reportAll = (userId: string) =>
  unreported.of(userId).forEach(noted => reportRound(noted, { isSaved: false }));
