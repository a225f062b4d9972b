/*
 * Lets the creator pick the club of a new match, from a searchable list or from a strip of
 * favourites. Both ways end in choose, which turns an id back into the whole club record before
 * handing it up. The chosen club itself is kept by the parent, so a tap shows only when it comes
 * back as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { cut } from '../../../rules/cut';
import { getFavouriteClubs, type Facility } from '../../../services/clubs';
import { useServiceQuery, type Loading } from '../../../shell/load';
import { useUser } from '../../../store/store';
import { FailedCard } from '../../../ui/FailedCard';
import { FormSection } from '../../../ui/FormSection';
import { IntoView } from '../../../ui/IntoView';
import { Picture } from '../../../ui/Picture';
import { Pressable } from '../../../ui/Pressable';
import { SelectField } from '../../../ui/SelectField';
import { Strip } from '../../../ui/Strip';
import { Text } from '../../../ui/Text';
import { height, space } from '../../../ui/theme';
import { isTestClub, pictureOf } from '../../clubs';

interface Props {
  clubs: Loading<Facility[]>;
  club: Facility | undefined;
  attempts: number; // to go on
  onChoose: (club: Facility) => void;
}

// Any club from the list, or a favourite with one tap.
export function ClubChoice({ clubs: { data: clubs, failure, refresh }, club, attempts, onChoose }: Props) {
  // Favourites are an extra: until they load, or if they fail, the list is empty and the strip is
  // left out without a word.
  const { data: marked = [] } = useServiceQuery(getFavouriteClubs, [useUser()?._id ?? '']);
  const favourites = marked.filter(one => !isTestClub(one));
  // The count matters as well as its being above zero: it is the key of IntoView below, so each
  // further failed attempt mounts a fresh one.
  const isMissing = attempts > 0 && !club;
  // Until the list is there, a club already chosen is offered alone, so that the field has a title
  // for its value.
  const known = clubs ?? (club ? [club] : []);

  function choose(id: string) {
    // A favourite may be absent from the list, above all while that still loads, so both are
    // searched. The list comes first and wins where both have the club; an id in neither changes
    // nothing.
    const chosen = [...known, ...favourites].find(({ _id }) => _id === id);
    if (chosen) onChoose(chosen);
  }

  return (
    <FormSection title="Facility" isRequired>
      {isMissing && <IntoView key={attempts} height={110} alsoUp />}
      <SelectField
        label="Facility"
        isLabelHidden
        isSearchable
        placeholder="Select Facility"
        choices={known.map(({ _id, name }) => ({ title: name, value: _id }))}
        isLoading={!clubs && !failure}
        value={club?._id}
        error={isMissing ? 'Please select the facility' : undefined}
        onChange={choose}
      />
      {failure && !clubs && (
        <FailedCard title="The clubs did not load" reason={failure.message} onRetry={refresh} />
      )}
      {favourites.length > 0 && (
        <Strip gap={20}>
          {favourites.map(favourite => (
            <Pressable
              key={favourite._id}
              role="button"
              aria-label={favourite.name}
              onPress={() => choose(favourite._id)}
              style={styles.favourite}
            >
              <Picture source={pictureOf(favourite)} width={36} height={36} round={18} />
              <View aria-hidden>
                <Text look="note" tone={favourite._id === club?._id ? 'first' : 'second'}>
                  {cut(favourite.name ?? '', 7)}
                </Text>
              </View>
            </Pressable>
          ))}
        </Strip>
      )}
    </FormSection>
  );
}

const styles = StyleSheet.create({
  favourite: { alignItems: 'center', gap: space.xs, minWidth: height.touch },
});
