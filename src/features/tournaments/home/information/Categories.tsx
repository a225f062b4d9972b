import { StyleSheet, View } from 'react-native';

import { categoryLabel } from '../../../../rules/categoryLabel';
import { isFull, standingIn, type CategoryStanding } from '../../../../rules/categoryStanding';
import type { Category } from '../../../../services/tournaments';
import { Icon, type IconName } from '../../../../ui/Icon';
import { Pill } from '../../../../ui/Pill';
import { Pressable } from '../../../../ui/Pressable';
import { Section } from '../../../../ui/Section';
import { Text } from '../../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../../ui/theme';
import { feesOf } from '../../feesOf';
import { useCategory } from '../../useCategory';
import type { OfTournament } from '../../useTournament';
import { useIsShown } from './useIsShown';

export function Categories(home: OfTournament) {
  const { categories, category: chosen, choose } = useCategory(home.tournament);
  const showsCount = useIsShown('hide_fillrate_v3', home);
  if (categories.length === 0) return null;
  return (
    <Section title="Categories">
      <View role="radiogroup" aria-label="Categories" style={styles.cards}>
        {categories.map(category => (
          <Pressable
            key={category.category_id}
            role="radio"
            aria-checked={category === chosen}
            onPress={() => choose(category.category_id)}
            style={[styles.card, category === chosen && styles.chosen]}
          >
            <Name category={category} />
            <Figures category={category} showsCount={showsCount} />
          </Pressable>
        ))}
      </View>
    </Section>
  );
}

const quiet = { color: Colors.light_blueGrey, fill: Colors.opwhite };

// That it is full stands beside its count.
const badges: Partial<
  Record<CategoryStanding, { title: string; icon: IconName; color: string; fill: string }>
> = {
  registered: { title: 'Registered', icon: 'check-circle', color: Colors.beginner, fill: '#25F12130' },
  open: { title: 'Join Now', icon: 'plus-circle', color: Colors.active, fill: '#F171211A' },
  'not eligible': { title: 'Not Eligible', icon: 'prohibit', ...quiet },
  closed: { title: 'Closed', icon: 'lock-simple', ...quiet },
};

function Name({ category }: { category: Category }) {
  const { title, note } = categoryLabel(category);
  const standing = standingIn(category);
  const badge = standing && badges[standing];
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <Text look="strong">{title}</Text>
        {note ? <Text tone="second">{note}</Text> : null}
      </View>
      {badge && (
        <Pill fill={badge.fill}>
          <Icon name={badge.icon} filled size={14} color={badge.color} />
          <Text look="note" tone={badge.color} style={styles.badge}>
            {badge.title}
          </Text>
        </Pill>
      )}
    </View>
  );
}

const Figures = ({ category, showsCount }: { category: Category; showsCount: boolean }) => (
  <View style={styles.row}>
    <View style={styles.fill}>
      <Text look="note" tone="third">
        Max Registration
      </Text>
      <Text look="strong" style={styles.figure}>
        {showsCount && `${category.registration_count ?? 0}/`}
        {category.max_registration ?? '-'}
        {isFull(category) && (
          <Text look="note" tone={Colors.spent}>
            . Registration Full
          </Text>
        )}
      </Text>
    </View>
    <View style={styles.fee}>
      <Text look="note" tone="third">
        Fee
      </Text>
      <Text look="strong" style={styles.figure}>
        ₹{feesOf(category).team}
      </Text>
    </View>
  </View>
);

const border = 3;

const styles = StyleSheet.create({
  cards: { gap: space.m },
  card: {
    gap: space.s,
    padding: space.m - border,
    borderWidth: border,
    borderColor: Colors.card,
    borderRadius: radius.card,
    backgroundColor: Colors.card,
  },
  chosen: { borderColor: Colors.active },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  fill: { flex: 1 },
  fee: { alignItems: 'flex-end' },
  badge: { fontFamily: Fonts.medium },
  figure: { fontFamily: Fonts.semiBold },
});
