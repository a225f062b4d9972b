// The three tabs of a tournament's home that list its matches.
import { useEffectEvent, useLayoutEffect, useState, type ReactNode } from 'react';

import { formatOf } from '../../../../rules/formats';
import type { Tournament } from '../../../../services/events';
import { updateMatchRefree } from '../../../../services/tournamentMatches';
import { useAction } from '../../../../shell/act';
import { useServiceQuery, type Loading } from '../../../../shell/load';
import { TournamentPlayerSheet } from '../../../players';
import { ByCategory } from '../../ByCategory';
import { ByGroup } from '../../ByGroup';
import { LoadingTab } from '../../LoadingTab';
import { useCategory } from '../../useCategory';
import type { OfTournament } from '../../useTournament';
import type { CardProps } from '../card/CardFrame';
import { ScoringCard } from '../card/ScoringCard';
import { TournamentMatchCard } from '../card/TournamentMatchCard';
import { matchLists } from '../scoreChanges';
import { MatchSections, type Stage } from './MatchSections';
import { ownMatches } from './ownMatches';
import { ScheduleKnockout } from './ScheduleKnockout';

/**
 * Outside the components, as it needs nothing from them; scoringCard below needs the tournament
 * and the sheet's state.
 */
const plainCard = (card: CardProps) => <TournamentMatchCard {...card} />;

export const MatchList = ({ tournament }: OfTournament) => (
  <ByStage tournament={tournament}>
    {stage => <MatchSections list="all" {...stage} card={plainCard} />}
  </ByStage>
);

/**
 * With "mine" a format with groups goes through ByOwnStage and opens where this person plays.
 * MatchList passes no such name and opens without that search.
 */
export const MyMatches = ({ tournament }: OfTournament) => (
  <ByStage tournament={tournament} of="mine">
    {stage => <MatchSections list="mine" {...stage} card={plainCard} />}
  </ByStage>
);

export function UpdateScore({ tournament, isOrganiser }: OfTournament) {
  // One sheet for all cards: a card out of sight is gone.
  const [appointingFor, setAppointingFor] = useState<string>();
  const close = () => setAppointingFor(undefined);
  // A new referee makes only the three match lists old, so the draws, points and boards in
  // scoreChanges are left alone.
  const appointing = useAction(updateMatchRefree, {
    changes: matchLists,
    done: () => setAppointingFor(now => (now === appointingFor ? undefined : now)), // or it is another match's by now
  });

  const scoringCard = (card: CardProps) => (
    <ScoringCard {...card} tournamentId={tournament._id} onAppoint={() => setAppointingFor(card.match._id)} />
  );

  // The stage has a categoryId only in formats with groups, so the knockout button can appear only
  // there, and only for an organiser. The sheet stands outside ByStage, so it stays mounted when
  // another category or group is chosen.
  return (
    <>
      <ByStage tournament={tournament} of="toScore">
        {stage => (
          <>
            <MatchSections
              list={stage.groupId ? 'toScoreInGroup' : 'toScore'}
              {...stage}
              card={scoringCard}
            />
            {isOrganiser && stage.categoryId && (
              <ScheduleKnockout tournamentId={tournament._id} categoryId={stage.categoryId} />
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

/**
 * The children are a function of the stage, so each tab decides what to show while ByStage and its
 * helpers decide where.
 */
interface ByStageProps {
  tournament: Tournament;
  of?: keyof typeof ownMatches; // opens where this person has a match
  children: (stage: Stage) => ReactNode;
}

// Groups plus knockout is looked through category by category and group by group, every other format as a whole.
function ByStage({ tournament, of, children }: ByStageProps) {
  const tournamentId = tournament._id;
  // Without groups the stage is the tournament alone, and the name in "of" plays no part:
  // MatchSections then loads and shows all categories together.
  if (!formatOf(tournament.tournament_formate).hasGroups) return children({ tournamentId });
  if (of) {
    return (
      <ByOwnStage tournament={tournament} of={of}>
        {children}
      </ByOwnStage>
    );
  }
  return (
    <ByCategory tournament={tournament}>
      {({ category_id: categoryId }) => (
        <ByGroup tournamentId={tournamentId} categoryId={categoryId}>
          {group => children({ tournamentId, categoryId, groupId: group._id })}
        </ByGroup>
      )}
    </ByCategory>
  );
}

/**
 * Finds the categories in which this person has a match, and moves the shared choice to the first
 * of them unless the chosen one is already among them. With matches in c2 and c3 while c1 is
 * chosen, own is [c2, c3] and c2 becomes the choice. ByOwnGroup then does the same for the groups
 * within it.
 */
function ByOwnStage({ tournament, of, children }: Required<ByStageProps>) {
  const tournamentId = tournament._id;
  const { category, categories, choose } = useCategory(tournament);
  const { load } = ownMatches[of];
  const matches = useServiceQuery(load, [tournamentId], { isDated: true });
  // Goes through the categories and not the matches, so own keeps the order of the categories and
  // holds each one once, however many matches it has.
  const own = categories
    .map(({ category_id }) => category_id)
    .filter(id => matches.data?.some(({ category_id }) => category_id === id));
  const isPlayed = own.includes(category?.category_id ?? '');

  // It becomes the choice of all tabs. What is chosen by hand after that stays.
  const choosePlayed = useEffectEvent(() => {
    if (own[0] && !isPlayed) choose(own[0]);
  });
  const isKnown = !matches.isOld && own.length > 0; // a category may have been drawn since the last look
  // Runs when isKnown turns true, not when the choice changes; with the category among the
  // dependencies, a choice made by hand would be undone at once. The effect event still reads the
  // newest own and isPlayed. As a layout effect it moves the choice before the wrong category is
  // painted.
  useLayoutEffect(() => {
    if (isKnown) choosePlayed();
  }, [isKnown]);

  // A category with an own match shows at once, even from an old answer. Otherwise an old answer
  // is waited for, and so is an empty one that is missing or followed by a failure. A fresh answer
  // without any match goes on to the category that is chosen.
  if (!isPlayed && (matches.isOld || (own.length === 0 && isUnsure(matches))))
    return <LoadingTab name="The matches" of={matches} />;
  return (
    <ByCategory tournament={tournament}>
      {({ category_id: categoryId }) => (
        <ByOwnGroup tournamentId={tournamentId} categoryId={categoryId} of={of}>
          {groupId => children({ tournamentId, categoryId, groupId })}
        </ByOwnGroup>
      )}
    </ByCategory>
  );
}

interface ByOwnGroupProps {
  tournamentId: string;
  categoryId: string;
  of: keyof typeof ownMatches;
  children: (groupId: string) => ReactNode;
}

/**
 * Within one category, finds the group that holds an own match and lets ByGroup open on it. The
 * rest props keep both ids together, as ByGroup takes the same two.
 */
function ByOwnGroup({ of, children, ...category }: ByOwnGroupProps) {
  const { tournamentId, categoryId } = category;
  const { groupWithOwn } = ownMatches[of];
  // The category is part of the question, so each category has its own answer and changing it
  // starts another search.
  const group = useServiceQuery(groupWithOwn, [tournamentId, categoryId], { isDated: true });
  // A group that was found opens at once, even if the answer is old. "None" counts only when it is
  // fresh and no failure came after it; then ByGroup opens without a group to prefer.
  if (!group.data && (group.isOld || isUnsure(group))) return <LoadingTab name="The matches" of={group} />;
  return (
    <ByGroup {...category} opensOn={group.data}>
      {({ _id }) => children(_id)}
    </ByGroup>
  );
}

// "None" is an answer too, but one from before a failure may be old.
const isUnsure = ({ data, failure }: Loading<unknown>) => data === undefined || failure !== undefined;
