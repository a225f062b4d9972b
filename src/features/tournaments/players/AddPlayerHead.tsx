import { StyleSheet, View } from 'react-native';

import { categoryLabel } from '../../../rules/categoryLabel';
import { Loaded } from '../../../shell/Loaded';
import type { Search } from '../../../shell/useSearch';
import { CardStripOutline } from '../../../ui/CardStrip';
import { Icon } from '../../../ui/Icon';
import { Pressable } from '../../../ui/Pressable';
import { SearchField } from '../../../ui/SearchField';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { Colors, height, radius, space } from '../../../ui/theme';
import { isPlayedAlone } from '../../events';
import { useTeams } from '../teams';
import { teamTile, TeamTiles } from '../TeamTiles';
import type { TournamentCategory } from '../useCategory';

export interface CategoryChoice {
  tournamentId: string;
  categories: TournamentCategory[];
  category: TournamentCategory;
  onCategory: (categoryId: string) => void;
}

interface Props extends CategoryChoice {
  search: Search;
  count: number; // of the picked players
  isTyping: boolean;
}

const searchFor = 'Search players with (name or phone number) to add';

// What stands above the players. Over a keyboard there is room only for the search and what it finds.
export function AddPlayerHead({ search, count, isTyping, ...choice }: Props) {
  const isForPairs = !isPlayedAlone(choice.category);
  return (
    <View style={styles.head}>
      {!isTyping && <Categories {...choice} />}
      {!isTyping && <Teams {...choice} />}
      <View style={styles.search}>
        <SearchField
          label="Search players"
          placeholder={isForPairs ? `${searchFor} (select 2 players)` : searchFor}
          value={search.text}
          onChange={search.type}
        />
        {isForPairs && (
          <Text tone={Colors.spent}>Please ensure to select even number of players ({count})</Text>
        )}
      </View>
    </View>
  );
}

const Categories = ({ categories, category: chosen, onCategory }: CategoryChoice) => (
  <Section title="Categories">
    <View role="radiogroup" aria-label="Categories" style={styles.options}>
      {categories.map(category => {
        const { title, note } = categoryLabel(category);
        const isChosen = category === chosen;
        return (
          <Pressable
            key={category.category_id}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onCategory(category.category_id)}
            style={styles.option}
          >
            <View style={styles.words}>
              <Text lines={3}>{title}</Text>
              {note ? (
                <Text look="note" tone="third" lines={2}>
                  {note}
                </Text>
              ) : null}
            </View>
            <Icon
              name={isChosen ? 'check-circle' : 'circle'}
              filled
              size={20}
              color={isChosen ? Colors.active : Colors.blueGrey}
            />
          </Pressable>
        );
      })}
    </View>
  </Section>
);

// The category's count tells whether teams will come, so the players below stay where they are.
const Teams = ({ tournamentId, category }: CategoryChoice) => (
  <Loaded
    of={useTeams(tournamentId, category.category_id)}
    name="The teams"
    outline={category.registration_count !== 0 && <CardStripOutline {...teamTile} />}
  >
    {teams => (
      <Section title={`Already Added Player(${teams.length})`}>
        <TeamTiles key={category.category_id} tournamentId={tournamentId} teams={teams} />
      </Section>
    )}
  </Loaded>
);

const styles = StyleSheet.create({
  head: { gap: space.m, marginTop: -space.m, paddingBottom: space.xs },
  search: { gap: space.s, marginTop: space.m },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.s },
  option: {
    width: '48.8%',
    minHeight: height.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.card,
    backgroundColor: Colors.card,
  },
  words: { flex: 1 },
});
