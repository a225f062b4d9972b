/*
 * Lets the user find a club in a list or on a map and open it. Two loads stand side by side: the
 * list takes the clubs for the chosen filter and narrows them by the typed words, while the map
 * takes the load without a filter. Both pass through knownClubs with the same settings before they
 * are drawn. Words, filter and view are held in BookCourt, whose handlers reset one another so
 * that words and a filter don't narrow the list together.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { watchPosition } from '../../platform/location';
import { MapView } from '../../platform/map';
import type { Facility } from '../../services/clubs';
import { sendCleverTapEvent } from '../../shell/analytics';
import { LoadedList } from '../../shell/LoadedList';
import { goBack } from '../../shell/navigate';
import type { Position } from '../../store/records';
import { useStore } from '../../store/store';
import { Card } from '../../ui/Card';
import { EmptyList } from '../../ui/EmptyList';
import { IconButton } from '../../ui/IconButton';
import { Outline } from '../../ui/Outline';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { SearchField } from '../../ui/SearchField';
import { edge, space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import { knownClubs, searchClubs } from './club';
import { cardPictureHeight, ClubCard } from './ClubCard';
import { FilterClub } from './FilterClub';
import { markersOf, regionAround } from './onMap';
import { noFilter, useClubs, useSeesTestClubs } from './useClubs';
import { useFavouriteClubs } from './useFavouriteClubs';
import { useOpenClub } from './useOpenClub';

// Search and filter narrow the list, whichever was used last. The map shows all clubs.
export default function BookCourt() {
  const [text, setText] = useState('');
  const [filter, setFilter] = useState(noFilter);
  // Only the wish for the map: as long as all.data is undefined, the list is drawn even when this
  // is true.
  const [isMap, setMap] = useState(false);
  const [position, setPosition] = useState<Position>();
  const openClub = useOpenClub();
  const known = { seesTests: useSeesTestClubs(), now: new Date(useNow()) };
  const all = useClubs();
  const listed = useClubs(filter);
  useFavouriteClubs(); // for the hearts, also when a fling brings nothing but new ones

  useEffect(() => void sendCleverTapEvent('Book Court List Screen'), []);
  // What watchPosition returns goes to React as the effect's cleanup; the void above keeps the
  // event's result from being taken for one.
  useEffect(() => watchPosition(setPosition), []);

  // New words drop the filter: with one in force, the first letter typed goes back to noFilter and
  // narrows those clubs by that letter.
  function search(words: string) {
    setText(words);
    setFilter(noFilter);
  }

  function turnOver() {
    sendCleverTapEvent('Court List Map Button');
    Keyboard.dismiss();
    // Empties words and filter in both directions, so a return from the map starts with the whole
    // list and not with an old search.
    search('');
    setMap(!isMap);
  }

  return (
    <Screen
      title="Search Club"
      scroll={false}
      onBack={() => {
        sendCleverTapEvent('Court List Back Button');
        goBack();
      }}
      actions={
        <FilterClub
          inForce={filter}
          onApply={wanted => {
            // Compared by identity: only the noFilter object itself counts as no filter, and then
            // words and view stay as they are. An equal copy would empty the search and leave the
            // map.
            if (wanted !== noFilter) {
              setText('');
              setMap(false);
            }
            setFilter(wanted);
          }}
        />
      }
      top={
        <View style={styles.search}>
          <View style={styles.field}>
            <SearchField
              label="Search for a club"
              value={text}
              onChange={search}
              onFocus={() => {
                sendCleverTapEvent('Court List Search Button');
                setMap(false);
              }}
            />
          </View>
          <IconButton
            icon={isMap ? 'list' : 'map-trifold'}
            label={isMap ? 'Show the list' : 'Show the map'}
            onPress={turnOver}
          />
        </View>
      }
    >
      {isMap && all.data ? (
        <ClubMap clubs={knownClubs(all.data, known)} position={position} onOpen={openClub} />
      ) : (
        <LoadedList
          of={listed}
          name="The clubs"
          rows={searchClubs(knownClubs(listed.data ?? [], known), text)}
          idOf={club => club._id}
          draw={club => <ClubCard club={club} onOpen={() => openClub(club)} />}
          outline={<Outlines>{clubOutline}</Outlines>}
          empty={notFound}
          onRefresh={() => {
            search('');
            return all.refresh();
          }}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingHorizontal: edge,
    paddingBottom: space.m,
  },
  field: { flex: 1 },
  words: { gap: space.m, padding: space.m },
});

const notFound = <EmptyList message="Facility not found." />;

/**
 * Reads styles while the module loads, so it must stay below that constant; moved above it,
 * loading would fail.
 */
const clubOutline = (
  <Card flush>
    <Outline height={cardPictureHeight} round={0} />
    <View style={styles.words}>
      <Outline width="60%" />
      <Outline width="35%" />
    </View>
  </Card>
);

interface MapProps {
  clubs: Facility[];
  position?: Position;
  onOpen: (club: Facility) => void;
}

function ClubMap({ clubs, position, onOpen }: MapProps) {
  const { latitude, longitude } = useStore(state => state.UserInfo.userCurrentLocation);
  const markers = markersOf(clubs);
  // A live position goes first; until one arrives the stored location is the middle, turned into
  // numbers for the region.
  const middle = position ?? { latitude: Number(latitude), longitude: Number(longitude) };
  return (
    <MapView
      label="Clubs"
      region={regionAround(middle, markers)}
      markers={markers}
      position={position}
      onMarker={id => clubs.filter(club => club._id === id).forEach(onOpen)}
    />
  );
}
