import { StyleSheet, View } from 'react-native';

import { currentPosition } from '../../../../platform/location';
import type { ApiResult } from '../../../../services/apiResult';
import { addressAt, findPlaces, locatePlace, type Spot } from '../../../../services/places';
import { useAction } from '../../../../shell/act';
import { useServiceQuery } from '../../../../shell/load';
import { Loaded } from '../../../../shell/Loaded';
import { errorToast } from '../../../../shell/toast';
import { useSearch } from '../../../../shell/useSearch';
import { Card } from '../../../../ui/Card';
import { Field } from '../../../../ui/Field';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { IntoView } from '../../../../ui/IntoView';
import { Outline } from '../../../../ui/Outline';
import { Pressable } from '../../../../ui/Pressable';
import { Spinner } from '../../../../ui/Spinner';
import { Text } from '../../../../ui/Text';
import { Colors, height, radius, space } from '../../../../ui/theme';
import type { Setup } from '../useSetup';

async function spotHere(): Promise<ApiResult<Spot>> {
  const position = await currentPosition({ isAskedFor: true });
  return position ? addressAt(position) : { ok: false, code: 'NO_POSITION', message: '' };
}

export function PlaceField({ form: { start, values, change, offer } }: { form: Setup }) {
  const search = useSearch(300);
  const places = useServiceQuery(findPlaces, [search.words], { when: search.words !== '' });

  function take({ description, position }: Spot) {
    search.type('');
    change({ tournament_geo_location: description, location: position });
  }

  // Other words no longer stand for the place that was picked.
  function type(text: string) {
    search.type(text);
    change({ tournament_geo_location: text, location: start.location });
  }

  const choice = useAction(locatePlace, { done: take });
  const here = useAction(spotHere, { done: take, failed: () => errorToast(offer.noLocation) });

  return (
    <View style={styles.field}>
      <Field
        label="Geo Location"
        placeholder="Search the location"
        autoCorrect={false}
        value={values.tournament_geo_location}
        onChange={type}
        right={
          choice.isRunning || here.isRunning ? (
            <Spinner size={20} />
          ) : (
            <IconButton
              icon="navigation-arrow"
              label="Use my current location"
              look="accent"
              size={30}
              onPress={here.run}
            />
          )
        }
      />
      {search.words !== '' && (
        <View>
          <IntoView height={3 * height.touch} />
          <Loaded
            of={places}
            name="The places"
            outline={<Outline height={height.touch} round={radius.card} />}
            empty={<Text tone="third">No place found</Text>}
          >
            {found => (
              <Card flush>
                {found.map(place => (
                  <Pressable
                    key={place.place_id}
                    role="button"
                    onPress={() => choice.run(place)}
                    style={styles.place}
                  >
                    <Icon name="map-pin" size={20} color={Colors.blueGrey} />
                    <Text lines={2} style={styles.words}>
                      {place.description}
                    </Text>
                  </Pressable>
                ))}
              </Card>
            )}
          </Loaded>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.touch,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  words: { flex: 1 },
});
