import type { RoundReport } from '../../../../services/tournamentMatches';
import { notes } from '../../../../store/notes';

// A round's winners go on only when the services are told of it after its last score, and a locked match can't be
// locked again. So the report is noted under whoever sends a score, before that goes out.
export interface Unreported {
  userId: string;
  matchId: string;
  report: RoundReport;
  notedAt: number;
}

export const unreported = notes<Unreported>('round reports', ({ matchId }) => matchId);

// After a restart. How they are sent is no part of the app's start: it is fetched when one waits.
export function resumeRoundReports(userId: string) {
  if (unreported.of(userId).length === 0) return;
  import('./reportAll').then(
    ({ reportAll }) => reportAll(userId),
    () => setTimeout(() => resumeRoundReports(userId), 5000),
  );
}
