import { useContext, type ReactElement, type Ref } from 'react';
import { FlatList, StyleSheet, type FlatListProps } from 'react-native';

import { ScreenScroll } from './Screen';
import { edge, space } from './theme';
import { useRefresh } from './useRefresh';

interface Props<Row> extends Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'keyExtractor' | 'onRefresh'> {
  rows: readonly Row[];
  idOf: (row: Row) => string;
  draw: (row: Row, index: number) => ReactElement | null;
  onRefresh?: () => Promise<unknown>; // pulled down at its top
  ref?: Ref<FlatList<Row>>;
}

// Rows that scroll, in a Screen with scroll={false}: only those near the window are drawn.
export function List<Row>({ rows, idOf, draw, onRefresh, contentContainerStyle, ...others }: Props<Row>) {
  const onScroll = useContext(ScreenScroll);
  const refreshControl = useRefresh(onRefresh);
  return (
    <FlatList
      data={rows}
      keyExtractor={idOf}
      renderItem={({ item, index }) => draw(item, index)}
      onScroll={onScroll}
      scrollEventThrottle={32}
      windowSize={7}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, contentContainerStyle]}
      {...others}
    />
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    gap: space.m,
    paddingTop: space.m,
    paddingBottom: space.xl,
    paddingHorizontal: edge,
  },
});
