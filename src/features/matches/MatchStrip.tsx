import type { Match } from '../../services/matches';
import { sendCleverTapEvent } from '../../shell/analytics';
import { opens } from '../../shell/opens';
import { CardStrip } from '../../ui/CardStrip';
import { MatchCard } from './MatchCard';

interface Props {
  title: string;
  matches: readonly Match[];
  isNew?: boolean;
  showButton?: boolean; // to create a match and to see all
}

export function MatchStrip({ title, matches, isNew, showButton }: Props) {
  const create = opens('CreateMatches', { selectedMatchMode: 'private' });
  return (
    <CardStrip
      title={title}
      isNew={isNew}
      onCreate={
        showButton && create
          ? () => {
              sendCleverTapEvent('Matchmaking Button');
              create();
            }
          : undefined
      }
      onViewAll={showButton ? opens('Matches', { id: 1 }) : undefined}
      items={matches}
      idOf={({ _id }) => _id}
      card={match => <MatchCard size="small" match={match} />}
      gap={15}
    />
  );
}
