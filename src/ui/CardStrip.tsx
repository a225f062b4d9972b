import type { ReactElement } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { IconButton } from './IconButton';
import { NewBadge } from './NewBadge';
import { Outline } from './Outline';
import { Pulse } from './Pulse';
import { Section } from './Section';
import { stripStyles } from './Strip';
import { space } from './theme';
import { ViewAllButton } from './ViewAllButton';

interface Props<Item> {
  title: string;
  isNew?: boolean;
  onCreate?: () => void; // a plus button
  onViewAll?: () => void;
  items: readonly Item[];
  idOf: (item: Item) => string;
  card: (item: Item) => ReactElement;
  width?: number; // of each card; 70 % of the window unless told
  gap?: number;
}

// A titled row of cards that scrolls out to the edges of the window: only those near it are drawn. No cards, no title.
export function CardStrip<Item>({
  title,
  isNew,
  onCreate,
  onViewAll,
  items,
  idOf,
  card,
  width,
  gap = space.m,
}: Props<Item>) {
  const window = useWindowDimensions();
  if (items.length === 0) return null;
  return (
    <Section
      title={title}
      badge={isNew && <NewBadge />}
      action={
        (onCreate || onViewAll) && (
          <View style={styles.buttons}>
            {onCreate && (
              <Pulse>
                <IconButton icon="plus" label={`Add to ${title}`} look="accent" onPress={onCreate} />
              </Pulse>
            )}
            {onViewAll && <ViewAllButton onPress={onViewAll} />}
          </View>
        )
      }
    >
      <FlatList
        horizontal
        data={items}
        keyExtractor={idOf}
        renderItem={({ item }) => <View style={{ width: width ?? window.width * 0.7 }}>{card(item)}</View>}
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

interface OutlineProps {
  height: number; // of a card
  width?: number;
}

// Stands in the place of a strip that loads.
export function CardStripOutline({ height, width }: OutlineProps) {
  const window = useWindowDimensions();
  const card = <Outline width={width ?? window.width * 0.7} height={height} round={12} />;
  return (
    <View role="progressbar" aria-label="Loading" style={styles.outline}>
      <View style={styles.title}>
        <Outline width={140} height={14} />
      </View>
      <View style={styles.cards}>
        {card}
        {card}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  outline: { gap: space.m, marginTop: space.m, marginRight: '-6%', overflow: 'hidden' },
  title: { height: 24, justifyContent: 'center' },
  cards: { flexDirection: 'row', gap: space.m },
});
