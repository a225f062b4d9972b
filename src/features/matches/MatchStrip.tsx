import type { Match } from '../../services/matches';
import { sendCleverTapEvent } from '../../shell/analytics';
import { navigateToScreen } from '../../shell/navigate';
import { CardStrip } from '../../ui/CardStrip';
import { MatchCard } from './MatchCard';

interface Props {
  title: string;
  matches: readonly Match[];
  isAtEvent?: boolean; // one of an event's groups of matches
  isNew?: boolean;
  showButton?: boolean; // to create a match and to see all
  onCreate?: (() => void) | null; // in the place of what "+" does; null for no "+"
}

export const openNewMatch = () => navigateToScreen('CreateMatches', { selectedMatchMode: 'private' });

export function startMatchmaking() {
  sendCleverTapEvent('Matchmaking Button');
  openNewMatch();
}

export const MatchStrip = ({ title, matches, isAtEvent, isNew, showButton, onCreate }: Props) => (
  <CardStrip
    title={title}
    isMinor={isAtEvent}
    isNew={isNew}
    onCreate={showButton && onCreate !== null ? (onCreate ?? startMatchmaking) : undefined}
    onViewAll={showButton ? () => navigateToScreen('Matches', { id: 1 }) : undefined}
    items={matches}
    idOf={({ _id }) => _id}
    card={match => <MatchCard size="small" match={match} wording={isAtEvent ? 'eventMatch' : undefined} />}
    gap={15}
  />
);
