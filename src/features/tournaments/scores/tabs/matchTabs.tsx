// The three tabs of a tournament's home that list its matches.
import { useState, type ReactNode } from 'react';

import { formatOf } from '../../../../rules/formats';
import type { Tournament } from '../../../../services/events';
import { updateMatchRefree } from '../../../../services/tournamentMatches';
import { useAction } from '../../../../shell/act';
import { TournamentPlayerSheet } from '../../../players';
import { ByCategory } from '../../ByCategory';
import { ByGroup } from '../../ByGroup';
import type { OfTournament } from '../../useTournament';
import type { CardProps } from '../card/CardFrame';
import { ScoringCard } from '../card/ScoringCard';
import { TournamentMatchCard } from '../card/TournamentMatchCard';
import { matchLists } from '../scoreChanges';
import { MatchSections, type Stage } from './MatchSections';
import { ScheduleKnockout } from './ScheduleKnockout';

const plainCard = (card: CardProps) => <TournamentMatchCard {...card} />;

export const MatchList = ({ tournament }: OfTournament) => (
  <ByStage tournament={tournament}>
    {stage => <MatchSections list="all" {...stage} card={plainCard} />}
  </ByStage>
);

export const MyMatches = ({ tournament }: OfTournament) => (
  <ByStage tournament={tournament}>
    {stage => <MatchSections list="mine" {...stage} card={plainCard} />}
  </ByStage>
);

export function UpdateScore({ tournament, isOrganiser }: OfTournament) {
  // One sheet for all cards: a card out of sight is gone.
  const [appointingFor, setAppointingFor] = useState<string>();
  const close = () => setAppointingFor(undefined);
  const appointing = useAction(updateMatchRefree, { changes: matchLists, done: close });

  const scoringCard = (card: CardProps) => (
    <ScoringCard {...card} tournamentId={tournament._id} onAppoint={() => setAppointingFor(card.match._id)} />
  );

  return (
    <>
      <ByStage tournament={tournament}>
        {(stage, categoryId) => (
          <>
            <MatchSections
              list={stage.groupId ? 'toScoreInGroup' : 'toScore'}
              {...stage}
              card={scoringCard}
            />
            {isOrganiser && categoryId && (
              <ScheduleKnockout tournamentId={tournament._id} categoryId={categoryId} />
            )}
          </>
        )}
      </ByStage>
      <TournamentPlayerSheet
        title="Update Referee"
        isOpen={appointingFor !== undefined}
        busy={appointing.isRunning}
        onPick={({ _id }) => appointingFor && appointing.run(appointingFor, { match_referee: _id })}
        onClose={close}
      />
    </>
  );
}

interface ByStageProps {
  tournament: Tournament;
  children: (stage: Stage, categoryId?: string) => ReactNode;
}

// Groups plus knockout is looked through category by category and group by group, every other format as a whole.
function ByStage({ tournament, children }: ByStageProps) {
  const tournamentId = tournament._id;
  if (!formatOf(tournament.tournament_formate).hasGroups) return children({ tournamentId });
  return (
    <ByCategory tournament={tournament}>
      {({ category_id }) => (
        <ByGroup tournamentId={tournamentId} categoryId={category_id}>
          {group => children({ tournamentId, groupId: group._id }, category_id)}
        </ByGroup>
      )}
    </ByCategory>
  );
}
