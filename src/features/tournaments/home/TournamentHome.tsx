/*
 * Puts a tournament's home together: banner and tabs in the scrolling page, the chosen tab's body
 * below them, and a foot on the Information tab. The loaded tournament feeds the tabs, the owner's
 * icons, the foot and the body. Until it is there, the event passed in can fill the banner, and
 * outlines hold the other places. Scrolling reports back from the page to shade the header.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Tournament } from '../../../services/events';
import { Elsewhere } from '../../../shell/Elsewhere';
import { backTo, replaceScreen } from '../../../shell/navigate';
import { answers } from '../../../store/answers';
import { FailedCard } from '../../../ui/FailedCard';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { Tabs } from '../../../ui/Tabs';
import { height, radius } from '../../../ui/theme';
import { TabPage } from '../TabPage';
import { mayLeave } from '../unsaved';
import { useIsOwner, useTournament } from '../useTournament';
import { Banner, bannerHeight } from './Banner';
import { Foot } from './Foot';
import { OwnerIcons } from './OwnerIcons';
import { Page } from './Page';
import type { TabName } from './tabs';
import { useBanner } from './useBanner';
import { useTabs } from './useTabs';

export interface HomeOf {
  id: string;
  event?: Tournament; // its first picture
  tab?: TabName; // that it opens on
}

// Nothing of one tournament shows in the next.
export default function TournamentHome(props: HomeOf) {
  // The key makes React build a new Home for another id, which drops the chosen tab and the scroll
  // position. Without an id there is nothing to load, and the screen gives way to the list of
  // events.
  return props.id ? <Home key={props.id} {...props} /> : <Elsewhere go={toEventsInstead} />;
}

const toEvents = () => backTo('AllEvent');
const toEventsInstead = () => replaceScreen('AllEvent');

function Home({ id, event, tab: first = 'Information' }: HomeOf) {
  const { data: home, failure, refresh: refreshTournament } = useTournament(id);
  // The tab passed in counts only at the start; from then on the choice is kept here.
  const [chosen, setChosen] = useState(first);
  const { tabs, refreshTabs } = useTabs(home, chosen);
  // The chosen tab may not be among those the tournament has. The first then takes its place, and
  // with no tabs at all this is undefined.
  const tab = tabs.find(({ name }) => name === chosen) ?? tabs[0];
  const banner = useBanner(id);
  const isOwner = useIsOwner(home?.tournament);
  const headerEnd = useSafeAreaInsets().top + height.header;
  const [isPastBanner, setPastBanner] = useState(false);

  const refresh = () => Promise.all([refreshTournament(), refreshTabs()]);

  // A tap on the tab already shown does nothing. Otherwise mayLeave is awaited first, so a refusal
  // leaves both the tab and its unsaved work standing. The refresh is not awaited: the new tab
  // shows at once.
  async function choose(name: TabName) {
    if (name === tab?.name || !(await mayLeave())) return;
    setChosen(name);
    refresh(); // a draw may have been published meanwhile, or a referee appointed
  }

  // A failure takes over the screen only while there is nothing to show. If a later reload fails,
  // the loaded tournament stays.
  if (!home && failure) {
    return (
      <Screen name="Tournament" onBack={toEvents}>
        <FailedCard title="The tournament did not load" reason={failure.message} onRetry={refresh} />
      </Screen>
    );
  }

  // Having no tab yet counts as Information, so the foot's outline is there from the start.
  const isInformation = !tab || tab.name === 'Information';
  // The blank strip is as high as the page reckons the tabs to be, so the body doesn't move when
  // they appear.
  const head = (
    <>
      <Banner tournament={home?.tournament ?? event} change={banner} />
      {tab ? (
        <Tabs titles={tabs.map(({ name }) => name)} chosen={tab.name} onChoose={choose} mayGrow />
      ) : (
        <View style={{ height: height.touch + 1 }} />
      )}
    </>
  );
  // Information goes without a title once loaded; the other tabs carry the tournament's name. The
  // header is shaded 16 before the banner has passed under it: with a header ending at 100, beyond
  // 280 - 100 - 16 = 164. Pulling down refetches all queries in use, those of the tab's body
  // included.
  return (
    <Screen
      overPicture
      isShaded={isPastBanner}
      scroll={false}
      name={home && isInformation ? undefined : (home?.tournament.tournament_name ?? 'Tournament')}
      onBack={toEvents}
      actions={isOwner && <OwnerIcons id={id} banner={banner} />}
      foot={
        isInformation &&
        (home ? <Foot {...home} /> : <Outline height={height.button} round={radius.button} />)
      }
    >
      <Page
        tab={chosen}
        head={head}
        onMove={by => setPastBanner(by > bannerHeight - headerEnd - 16)}
        onRefresh={() => answers.refetchQueries({ type: 'active' })}
      >
        {home && tab ? (
          <tab.Body key={tab.name} tournament={home.tournament} isOrganiser={home.isOrganiser} />
        ) : (
          <TabPage>
            <Outlines />
          </TabPage>
        )}
      </Page>
    </Screen>
  );
}
