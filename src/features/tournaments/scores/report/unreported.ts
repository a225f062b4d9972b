import { needing } from '../../../../rules/fitting';
import type { RoundReport } from '../../../../services/tournamentMatches';
import { keptUntilAnswered } from '../../../../shell/untilAnswered';

// A round's winners go on only when the services are told of it after its last score, and a locked match can't be
// locked again. So the report is noted under whoever sends a score, before that goes out.
export interface Unreported {
  userId: string;
  matchId: string;
  report: RoundReport;
  notedAt: number;
}

export const unreported = keptUntilAnswered<Unreported>(
  'round reports',
  ({ matchId }) => matchId,
  needing<Unreported>(['matchId', 'report', 'notedAt'], {
    matchId: '',
    report: needing<RoundReport>(['tournament_id', 'category_id'], { tournament_id: '', category_id: '' }),
    notedAt: 0,
  }),
);
