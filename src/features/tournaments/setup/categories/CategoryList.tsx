/*
 * Provides the list of a tournament's categories and the card that one of them is shown on. The
 * list knows nothing of the card: its caller passes a draw function that brings the two together.
 * While there are neither rows nor a failure, an outline holds the place; a list that loaded empty
 * shows nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { categoryLabel } from '../../../../rules/categoryLabel';
import type { Category } from '../../../../services/tournaments';
import { Card } from '../../../../ui/Card';
import { FailedCard } from '../../../../ui/FailedCard';
import { Guard } from '../../../../ui/Guard';
import { IconButton } from '../../../../ui/IconButton';
import { Outline } from '../../../../ui/Outline';
import { Text } from '../../../../ui/Text';
import { radius, space } from '../../../../ui/theme';
import { idOf } from './categoryValues';
import type { Categories } from './useCategories';

interface ListProps {
  of: Categories;
  /**
   * Its result is wrapped in a Guard keyed by the category's id, so a row keeps its state when
   * others are added or removed.
   */
  draw: (category: Category) => ReactNode;
}

// A failure shows beside older rows too: the tournament is sent with what stands here.
export const CategoryList = ({ of: { data, failure, refresh }, draw }: ListProps) => (
  <>
    {data?.map(category => (
      <Guard key={idOf(category)}>{draw(category)}</Guard>
    ))}
    {failure && <FailedCard title="The categories did not load" reason={failure.message} onRetry={refresh} />}
    {!data && !failure && <Outline height={56} round={radius.card} />}
  </>
);

interface CardProps {
  category: Category;
  removeIcon: 'trash' | 'x';
  /**
   * Disables the delete button alone; whatever is passed as action has to look after its own
   * waiting.
   */
  isWaiting: boolean;
  onRemove: (category: Category) => void;
  action?: ReactNode; // beside the button that deletes it
  children?: ReactNode;
}

/**
 * The card asks nothing before it calls onRemove with the whole category, so a question belongs in
 * the handler.
 */
export function CategoryCard({ category, removeIcon, isWaiting, onRemove, action, children }: CardProps) {
  const { title, note } = categoryLabel(category);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text look="strong">{title}</Text>
          {note !== undefined && <Text tone="second">{note}</Text>}
        </View>
        <IconButton
          icon={removeIcon}
          label={`Delete ${title}`}
          look="round"
          size={32}
          disabled={isWaiting}
          onPress={() => onRemove(category)}
        />
        {action}
      </View>
      {children}
    </Card>
  );
}

/**
 * The words take the free width, which pushes the buttons to the right edge.
 */
const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
});
