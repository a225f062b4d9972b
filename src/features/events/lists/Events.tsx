import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { getEventList, getTabs } from '../../../services/events';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { useServiceQuery } from '../../../shell/load';
import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { usePagedQuery } from '../../../shell/pages';
import { useSearch } from '../../../shell/useSearch';
import { useStore } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { Outline } from '../../../ui/Outline';
import { Screen } from '../../../ui/Screen';
import { navigation, pageInUse } from '../../../ui/layers/navigation';
import { SearchField } from '../../../ui/SearchField';
import { Tabs } from '../../../ui/Tabs';
import { edge, height, space } from '../../../ui/theme';
import { EventCard } from '../EventCard';
import { EventsCardV3 } from '../EventsCardV3';
import { CreateButton } from './CreateButton';
import { EventFilterSheet } from './EventFilterSheet';
import { EventOutlines } from './EventOutlines';
import { noFilter, searchedBy, tabsOf, type Choices } from './eventSearch';

// What is chosen stands in the route: whoever leads here decides anew.
export default function Events({ tag = 'All', filter = noFilter }: Choices) {
  const page = useNavigation<NavigationProp<{ AllEvent: Choices }, 'AllEvent'>>();
  const { setParams } = page;
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const search = useSearch(1500);
  const events = usePagedQuery(
    getEventList,
    page => [{ page, tag, keyword: search.words, filter: searchedBy(filter), place }],
    { idOf: ({ _id }) => _id },
  );

  useEffect(() => void sendCleverTapEvent('Events Screen Displayed'), []);

  // The search ends with the visit to the tab, not with a look at one event.
  const follow = useEffectEvent(() => {
    const isInTab = page.getState().routes.some(({ key }) => pageInUse().includes(key));
    if (!isInTab) search.type('');
  });
  useEffect(() => navigation.addListener('state', () => follow()), []);

  return (
    <Screen
      title="All Events"
      onBack={goBack}
      actions={
        <>
          <CreateButton />
          <EventFilterSheet inForce={filter} onApply={filter => setParams({ filter })} />
        </>
      }
      scroll={false}
      top={
        <>
          <View style={styles.search}>
            <SearchField label="Search event name" value={search.text} onChange={search.type} />
          </View>
          <Tags chosen={tag} onChoose={tag => setParams({ tag })} />
        </>
      }
    >
      <LoadedList
        of={events}
        name="The events"
        idOf={({ _id }) => _id}
        draw={event => (event.V3 ? <EventsCardV3 event={event} /> : <EventCard event={event} />)}
        outline={<EventOutlines />}
        empty={<EmptyList message="No Events Available" />}
      />
    </Screen>
  );
}

// No tab stands before it is known which ones stand beside it.
function Tags({ chosen, onChoose }: { chosen: string; onChoose: (tag: string) => void }) {
  const { data, isLoading } = useServiceQuery(getTabs, []);
  if (isLoading) {
    return (
      <View style={styles.tabs}>
        <Outline />
      </View>
    );
  }
  return (
    <Tabs
      titles={tabsOf(data)}
      chosen={chosen}
      onChoose={tag => {
        sendCleverTapEvent('Event Type Clicked', { Type: tag });
        onChoose(tag);
      }}
    />
  );
}

const styles = StyleSheet.create({
  search: { paddingTop: space.xs, paddingBottom: space.s, paddingHorizontal: edge },
  tabs: { height: height.touch + 1, justifyContent: 'center', paddingHorizontal: edge },
});
