import { useRef, useState } from 'react';
import { View } from 'react-native';

import type { Tournament } from '../../../services/events';
import { navigateToScreen } from '../../../shell/navigate';
import { FailedCard } from '../../../ui/FailedCard';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { Tabs } from '../../../ui/Tabs';
import { height } from '../../../ui/theme';
import { mayLeave } from '../unsaved';
import { useTournament } from '../useTournament';
import { Banner, bannerHeight } from './Banner';
import { OnePage, OwnBox } from './frames';
import type { TabName } from './tabs';
import { useTabs } from './useTabs';

export interface HomeOf {
  id: string;
  event?: Tournament; // its first picture
  tab?: TabName; // that it opens on
}

// Nothing of one tournament shows in the next.
export default function TournamentHome(props: HomeOf) {
  return <Home key={props.id} {...props} />;
}

const toEvents = () => navigateToScreen('AllEvent');

function Home({ id, event, tab: first = 'Information' }: HomeOf) {
  const { data: home, failure, refresh } = useTournament(id);
  const [chosen, setChosen] = useState<{ name: TabName; moved?: number }>({ name: first });
  const tabs = useTabs(home, chosen.name);
  const tab = tabs.find(({ name }) => name === chosen.name) ?? tabs[0];
  const moved = useRef(0);
  const [isPastBanner, setPastBanner] = useState(false);

  function onMove(by: number) {
    moved.current = by;
    setPastBanner(by > bannerHeight - height.header - 16);
  }

  async function choose(name: TabName) {
    if (name !== tab?.name && (await mayLeave())) setChosen({ name, moved: moved.current });
  }

  if (!home && failure) {
    return (
      <Screen name="Tournament" onBack={toEvents}>
        <FailedCard title="The tournament did not load" reason={failure.message} onRetry={refresh} />
      </Screen>
    );
  }

  const isInformation = !tab || tab.name === 'Information';
  const Frame = isInformation ? OnePage : OwnBox;
  const head = (
    <>
      <Banner tournament={home?.tournament ?? event} />
      {tab ? (
        <Tabs
          titles={tabs.map(({ name }) => name)}
          chosen={tab.name}
          onChoose={choose}
          takesFocus={chosen.moved !== undefined}
        />
      ) : (
        <View style={{ height: height.touch + 1 }} />
      )}
    </>
  );
  return (
    <Screen
      overPicture
      isShaded={isPastBanner}
      scroll={false}
      name={home && isInformation ? undefined : (home?.tournament.tournament_name ?? 'Tournament')}
      onBack={toEvents}
    >
      <Frame head={head} start={chosen.moved ?? 0} onMove={onMove} onRefresh={refresh}>
        {home && tab ? (
          <tab.Body key={tab.name} tournament={home.tournament} isOrganiser={home.isOrganiser} />
        ) : (
          <Outlines />
        )}
      </Frame>
    </Screen>
  );
}
