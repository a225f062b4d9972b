import type { ReactNode } from 'react';

import type { Match } from '../../../services/matches';
import type { Loading } from '../../../shell/load';
import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { NoMatches } from '../../../ui/NoMatches';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { Tabs } from '../../../ui/Tabs';
import { radius } from '../../../ui/theme';
import { MatchCard } from '../MatchCard';

const tabs = ['All Matches', 'History'] as const;

export type MatchTab = (typeof tabs)[number];

interface Props {
  tab: MatchTab;
  onTab: (tab: MatchTab) => void;
  matches: Loading<Match[]>; // of that tab
  actions?: ReactNode;
  empty?: string; // why the list is
}

// Matches to come and matches that were played.
export const MatchTabs = ({ tab, onTab, matches, actions, empty }: Props) => (
  <Screen
    title="Matches"
    scroll={false}
    onBack={goBack}
    actions={actions}
    top={<Tabs titles={tabs} chosen={tab} onChoose={onTab} />}
  >
    <LoadedList
      key={tab}
      of={matches}
      name="The matches"
      idOf={({ _id }) => _id}
      draw={match => <MatchCard match={match} />}
      outline={
        <Outlines>
          <Outline height={274} round={radius.card} />
        </Outlines>
      }
      empty={<NoMatches reason={empty} />}
    />
  </Screen>
);
