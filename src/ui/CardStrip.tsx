import { useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Guard } from './Guard';
import { IconButton } from './IconButton';
import { NewBadge } from './NewBadge';
import { Outline } from './Outline';
import { Pulse } from './Pulse';
import { scrollsByKeys } from './scrollsByKeys';
import { Section } from './Section';
import { stripStyles } from './Strip';
import { space } from './theme';
import { ViewAllButton } from './ViewAllButton';

interface Props<Item> {
  title: string;
  note?: string; // under the title
  isMinor?: boolean;
  isNew?: boolean;
  onCreate?: () => void; // a plus button
  onViewAll?: () => void;
  items: readonly Item[];
  idOf: (item: Item) => string;
  card: (item: Item, index: number) => ReactElement;
  width?: number; // of each card; 70 % of the window unless told
  gap?: number;
  startsAt?: number; // the card that it opens on
  instead?: ReactNode; // of no cards: then the title stays
}

// A titled row of cards that scrolls out to the edges of the window: only those near it are drawn. No cards, no title.
// A card that can not be drawn is left out, and so is a strip.
export const CardStrip = <Item,>(strip: Props<Item>) => (
  <Guard of={strip.items}>
    <Cards {...strip} />
  </Guard>
);

function Cards<Item>({
  title,
  note,
  isMinor,
  isNew,
  onCreate,
  onViewAll,
  items,
  idOf,
  card,
  width,
  gap = space.m,
  startsAt = 0,
  instead,
}: Props<Item>) {
  const window = useWindowDimensions();
  const length = width ?? window.width * 0.7;
  const [start] = useState(startsAt); // later it stays where the finger has left it
  if (items.length === 0 && instead === undefined) return null;
  return (
    <Section
      title={title}
      note={note}
      isMinor={isMinor}
      badge={isNew && <NewBadge />}
      action={
        (onCreate || onViewAll) && (
          <View style={styles.buttons}>
            {onCreate && (
              <Pulse>
                <IconButton icon="plus" label={`Add to ${title}`} look="accent" onPress={onCreate} />
              </Pulse>
            )}
            {onViewAll && <ViewAllButton of={title.trim()} onPress={onViewAll} />}
          </View>
        )
      }
    >
      {items.length === 0 ? (
        instead
      ) : (
        <FlatList
          horizontal
          {...scrollsByKeys}
          data={items}
          keyExtractor={idOf}
          renderItem={({ item, index }) => (
            <Guard of={item}>
              <Drawn item={item} index={index} card={card} width={length} />
            </Guard>
          )}
          getItemLayout={(_, index) => ({ index, length, offset: index * (length + gap) })}
          initialScrollIndex={start < items.length ? start : 0}
          initialNumToRender={Math.ceil((2 * window.width) / (length + gap))}
          maxToRenderPerBatch={5}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={stripStyles.strip}
          contentContainerStyle={[stripStyles.content, { gap }]}
        />
      )}
    </Section>
  );
}

interface DrawnProps<Item> extends Pick<Props<Item>, 'card' | 'width'> {
  item: Item;
  index: number;
}

function Drawn<Item>({ item, index, card, width }: DrawnProps<Item>) {
  return <View style={{ width }}>{card(item, index)}</View>;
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
