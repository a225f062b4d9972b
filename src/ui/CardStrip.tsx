import type { ReactElement, ReactNode } from 'react';
import { FlatList } from 'react-native';

import { Section } from './Section';
import { stripStyles } from './Strip';
import { space } from './theme';

interface Props<Item> {
  title: string;
  badge?: ReactNode; // beside the title
  action?: ReactNode; // at the right
  items: readonly Item[];
  idOf: (item: Item) => string;
  card: (item: Item) => ReactElement;
  gap?: number;
}

// A titled row of cards that scrolls out to the edges of the window: only those near it are drawn. No cards, no title.
export function CardStrip<Item>({ title, badge, action, items, idOf, card, gap = space.m }: Props<Item>) {
  if (items.length === 0) return null;
  return (
    <Section title={title} badge={badge} action={action}>
      <FlatList
        horizontal
        data={items}
        keyExtractor={idOf}
        renderItem={({ item }) => card(item)}
        initialNumToRender={5}
        maxToRenderPerBatch={5}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={stripStyles.strip}
        contentContainerStyle={[stripStyles.content, { gap }]}
      />
    </Section>
  );
}
