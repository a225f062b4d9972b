import { getAllQuickOptions } from '../../services/homeContent';
import type { Match } from '../../services/matches';
import { useServiceQuery } from '../../shell/load';
import { MatchStrip, openNewMatch } from './MatchStrip';

// A club's open play. Its "+" comes and goes with the home page's tile.
export function OpenMatches({ matches }: { matches: readonly Match[] }) {
  const { data: tiles } = useServiceQuery(getAllQuickOptions, [], { when: matches.length > 0 });
  const canCreate = tiles?.some(({ title, status }) => title === 'Matchmaking' && status);
  return (
    <MatchStrip
      title="Open Matches"
      showButton
      onCreate={canCreate ? openNewMatch : null}
      matches={matches}
    />
  );
}
