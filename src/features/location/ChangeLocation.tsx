import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';

import { answered, type ApiResult, type Failed } from '../../services/apiResult';
import { useAction } from '../../shell/act';
import { openWebAddress } from '../../shell/HtmlText';
import { useServiceQuery } from '../../shell/load';
import { goBack, navigateToScreen } from '../../shell/navigate';
import { offerSettings } from '../../shell/offerSettings';
import { errorToast } from '../../shell/toast';
import type { Place } from '../../store/records';
import { store, useStore } from '../../store/store';
import { Card } from '../../ui/Card';
import { Emphasis } from '../../ui/Emphasis';
import { FailedCard } from '../../ui/FailedCard';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { useIsHere } from '../../ui/layers/navigation';
import { Row } from '../../ui/Row';
import { Screen } from '../../ui/Screen';
import { SearchField } from '../../ui/SearchField';
import { Section } from '../../ui/Section';
import { Spinner } from '../../ui/Spinner';
import { Text } from '../../ui/Text';
import { Colors, edge, space } from '../../ui/theme';
import { loadCities, searchCities } from './cities';
import { locateUser, NO_POSITION } from './locateUser';

// The city in which the app looks for clubs, matches and players.
export default function ChangeLocation() {
  const [text, setText] = useState('');
  const cities = useServiceQuery(getAllCities, []);
  const recent = useStore(state => state.UserInfo.userRecentSearchedLocation);
  const isHere = useIsHere();
  const locate = useAction(() => locateUser({ isAskedFor: true }), {
    done: place => isHere() && choose(place),
    failed: failure => isHere() && explain(failure),
  });
  const found = searchCities(cities.data ?? [], text);

  return (
    <Screen
      title="Enter Your Location"
      onBack={goBack}
      scroll={false}
      top={
        <View style={styles.search}>
          <SearchField label="Search by city" value={text} onChange={setText} />
        </View>
      }
    >
      <View style={styles.page}>
        <Row
          title={locate.isRunning ? 'Getting current location' : 'Use my current location'}
          left={<Icon name="navigation-arrow" filled size={20} color={Colors.active} />}
          right={locate.isRunning ? <Spinner size={20} /> : undefined}
          onPress={locate.run}
        />
        {text !== '' && cities.failure && !cities.data && (
          <FailedCard
            title="The cities did not load"
            reason={cities.failure.message}
            onRetry={cities.refresh}
          />
        )}
        {found.length > 0 && (
          <>
            <Section title="Search Results" />
            <Card style={styles.found}>
              <FlatList
                data={found}
                keyExtractor={({ name, latitude, longitude }) => `${name} ${latitude} ${longitude}`}
                renderItem={({ item }) => <Row title={item.name} left={pin} onPress={() => choose(item)} />}
                ListFooterComponent={Source}
                keyboardShouldPersistTaps="handled"
              />
            </Card>
          </>
        )}
        {recent.length > 0 && (
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.recent}>
            <Section title="Recent Search">
              <View>
                {recent.map(place => (
                  <Recent key={place.name} place={place} />
                ))}
              </View>
            </Section>
          </ScrollView>
        )}
        {found.length === 0 && <Source />}
      </View>
    </Screen>
  );
}

const pin = <Icon name="map-pin" size={20} color={Colors.blueGrey} />;

const Recent = ({ place }: { place: Place }) => (
  <View style={styles.place}>
    <View style={styles.name}>
      <Row
        title={place.name}
        left={pin}
        onPress={() => {
          store.dispatch({ type: 'CHANGE_LOCATION', payload: place });
          navigateToScreen('home');
        }}
      />
    </View>
    <IconButton
      icon="x-circle"
      label={`Remove ${place.name}`}
      color={Colors.deactivate}
      onPress={() => store.dispatch({ type: 'REMOVE_LOCATION', payload: place })}
    />
  </View>
);

// The licence of the cities asks for these words and links.
const Source = () => (
  <Text look="note" tone="third" style={styles.source}>
    Contains information from the{' '}
    <Link to="https://github.com/dr5hn/countries-states-cities-database">
      Countries States Cities Database
    </Link>{' '}
    (<Link to="https://github.com/dr5hn/countrystatecity">@countrystatecity/countries</Link>), which is made
    available here under the{' '}
    <Link to="https://opendatacommons.org/licenses/odbl/1-0/">Open Database License (ODbL)</Link>.
  </Text>
);

const Link = ({ to, children }: { to: string; children: string }) => (
  <Emphasis weight="regular" color={Colors.light_blueGrey} onPress={() => openWebAddress(to)}>
    {children}
  </Emphasis>
);

async function getAllCities(): Promise<ApiResult<Place[]>> {
  try {
    return answered(await loadCities());
  } catch {
    return { ok: false, code: 'NOT_LOADED', message: 'Check your connection and try once more.' };
  }
}

function choose(place: Place) {
  store.dispatch({ type: 'USER_RECENT_SEARCHED_LOCATION', payload: place });
  navigateToScreen('home');
}

const explain = ({ code, message }: Failed) =>
  code === NO_POSITION ? void offerSettings(message) : errorToast(message);

const styles = StyleSheet.create({
  search: { paddingHorizontal: edge, paddingBottom: space.m },
  page: { flex: 1, paddingHorizontal: edge },
  found: { flexShrink: 1, maxHeight: 300, marginVertical: space.m, paddingVertical: 0 }, // above a keyboard too
  recent: { flex: 1 },
  place: { flexDirection: 'row', alignItems: 'center', gap: space.xl },
  name: { flex: 1 },
  source: { marginTop: 'auto', paddingVertical: space.m },
});
