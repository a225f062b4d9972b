import { ScrollView, StyleSheet, View } from 'react-native';

import { knownSport, sportOf } from '../../../rules/sports';
import { Icon } from '../../../ui/Icon';
import { rare } from '../../../ui/icons/rare';
import { scrollsByKeys } from '../../../ui/scrollsByKeys';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import type { PlayerFacts } from '../sport';
import { ratingText } from '../words';

type Ratings = NonNullable<PlayerFacts['rating']>;

export function formatOf({ sport_type, single }: Pick<Ratings[number], 'sport_type' | 'single'>) {
  const { title, icon } = sportOf(sport_type);
  return knownSport(sport_type)?.ratesSinglesApart && single === false
    ? { name: `${title} doubles`, icon: rare['sport-pickleball-doubles'] }
    : { name: title, icon };
}

export const RatingChips = ({ ratings }: { ratings: Ratings }) =>
  ratings.length > 0 && (
    <ScrollView
      horizontal
      {...scrollsByKeys}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {ratings.map((entry, at) => {
        const { name, icon } = formatOf(entry);
        const rating = ratingText(entry.rating);
        return (
          <View key={at} accessible role="img" aria-label={`${name} ${rating}`} style={styles.chip}>
            <Icon name={icon} size={14} />
            <Text style={styles.rating}>{rating}</Text>
          </View>
        );
      })}
    </ScrollView>
  );

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  chips: { gap: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: 28,
    paddingHorizontal: 7,
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite,
  },
  rating: { fontFamily: Fonts.medium },
});
