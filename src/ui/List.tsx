import { useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Guard } from './Guard';
import { RowWindow } from './list/RowWindow';
import type { RowWindowProps } from './list/window';
import { ScreenScroll } from './Screen';
import { Text } from './Text';
import { edge, space } from './theme';
import { useRefresh } from './useRefresh';

export type { ListHandle } from './list/window';

export interface ListProps<Row> extends Omit<RowWindowProps<Row>, 'draw' | 'onScroll' | 'refreshControl'> {
  draw: (row: Row) => ReactNode;
  gap?: number; // after each row
  bare?: boolean; // what holds it keeps the distance from the edges, as a sheet does
  onRefresh?: () => Promise<unknown>; // pulled down at its top
}

// Rows that scroll, in a Screen or Sheet with scroll={false}. Only those near the window are drawn: a row out of sight
// is gone with its state, so what must last belongs above it.
export function List<Row>({
  draw,
  gap = space.m,
  bare,
  onRefresh,
  contentContainerStyle,
  ...others
}: ListProps<Row>) {
  const onScroll = useContext(ScreenScroll);
  const refreshControl = useRefresh(others.inverted ? undefined : onRefresh);
  return (
    <RowWindow
      draw={row => (
        <Guard of={row} instead={oddRow}>
          <Drawn row={row} draw={draw} gap={gap} />
        </Guard>
      )}
      onScroll={bare ? undefined : onScroll}
      refreshControl={refreshControl}
      contentContainerStyle={[styles.content, !bare && styles.edges, contentContainerStyle]}
      {...others}
    />
  );
}

// However often the list moves, a row is drawn again only when it has changed. The gap is part of the row: a list that
// doesn't measure it is wrong about what is on the screen.
function Drawn<Row>({ row, draw, gap }: Pick<ListProps<Row>, 'draw' | 'gap'> & { row: Row }) {
  return <View style={{ paddingBottom: gap }}>{draw(row)}</View>;
}

// A list doesn't pass over a row in silence: it may be someone's booking.
const oddRow = () => (
  <Text tone="third" center style={styles.odd}>
    This entry can not be shown.
  </Text>
);

const styles = StyleSheet.create({
  odd: { paddingTop: space.m, paddingBottom: space.xl },
  content: { flexGrow: 1 },
  edges: { paddingTop: space.m, paddingBottom: space.m, paddingHorizontal: edge },
});
