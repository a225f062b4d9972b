import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type ScrollView, type ViewToken } from 'react-native';

import { Scroller } from '../IntoView';
import type { RowWindowProps } from './window';

export function RowWindow<Row>({
  rows,
  idOf,
  draw,
  empty,
  foot,
  inverted,
  onShown,
  ref,
  ...scrolling
}: RowWindowProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }),
    scrollToEnd: () => list.current?.scrollToEnd(),
  }));
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(scroller, () => list.current?.getScrollResponder() as unknown as ScrollView);

  // While the rows are not drawn yet, the list names none.
  const [seen, setSeen] = useState<ViewToken<Row>[]>([]);
  const look = ({ viewableItems }: { viewableItems: ViewToken<Row>[] }) => {
    if (viewableItems.length > 0) setSeen(viewableItems);
  };
  const tell = useEffectEvent(() => onShown?.(seen[0]?.index ?? 0, seen.at(-1)?.index ?? 0));
  useEffect(() => void tell(), [seen, rows]);

  return (
    <Scroller value={scroller}>
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={idOf}
        renderItem={({ item }) => draw(item)}
        ListEmptyComponent={empty}
        ListFooterComponent={foot}
        inverted={inverted && rows.length > 0} // it would turn what stands for no rows upside down
        maintainVisibleContentPosition={inverted ? followNewest : undefined}
        onViewableItemsChanged={onShown && look}
        scrollEventThrottle={32}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        {...scrolling}
      />
    </Scroller>
  );
}

const followNewest = { minIndexForVisible: 0, autoscrollToTopThreshold: 20 };
