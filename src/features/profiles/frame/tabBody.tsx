/*
 * Turns a tab's content into rows for the page's list. Ready content becomes one row, while a
 * loaded list becomes a row per entry and a last one that tells how the loading stands; the grid
 * of posts is that second way with its own settings.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loaded } from '../../../shell/Loaded';
import { PagesFoot, type LoadedRows } from '../../../shell/LoadedList';
import { Outlines } from '../../../ui/Outlines';
import { edge, space } from '../../../ui/theme';
import { PostGrid, PostGridOutline, type usePostGrid } from '../../feed';

// What stands under a profile's tabs, as rows of the list that holds the whole page.
export interface TabBody {
  /**
   * Ids must differ within the whole page, where "head" is the frame's row and "end" the one that
   * inRows adds.
   */
  rows: { id: string; content: ReactNode }[];
  onShown?: (first: number, last: number) => void;
  refresh?: () => Promise<unknown>;
}

const inset = (content: ReactNode) => <View style={styles.inset}>{content}</View>;

export const inOnePiece = (id: string, content: ReactNode, refresh?: TabBody['refresh']): TabBody => ({
  rows: [{ id, content: inset(content) }],
  refresh,
});

export function inRows<Row>(list: LoadedRows<Row>, place: (row: ReactNode) => ReactNode = inset): TabBody {
  const { of, name, idOf, draw, outline = <Outlines />, empty } = list;
  // Before there is data this is empty, and the end row stands alone.
  const rows = (of.data ?? []).map(row => ({ id: idOf(row), content: place(draw(row)) }));
  const end = (
    <Loaded of={of} name={name} outline={outline} empty={empty}>
      {() => <PagesFoot of={of} end={list.end} />}
    </Loaded>
  );
  // While loading, the end row holds the outline and is placed like the rows to come; afterwards
  // it holds a message or the foot, which is inset even under a grid.
  return {
    rows: [...rows, { id: 'end', content: of.isLoading ? place(end) : inset(end) }],
    onShown: of.onShown,
    refresh: of.refresh,
  };
}

// From edge to edge.
export const inGrid = (posts: ReturnType<typeof usePostGrid>) =>
  inRows(
    {
      of: posts,
      name: 'The posts',
      // A line is known by what it holds: a, b and c give "a,b,c".
      idOf: line => line.join(),
      draw: line => <PostGrid line={line} />,
      outline: <PostGridOutline />,
      empty: <PagesFoot of={posts} end={noMore} />,
      end: noMore,
    },
    line => line,
  );

const noMore = 'No More Data to load';

const styles = StyleSheet.create({ inset: { gap: space.m, paddingTop: space.m, paddingHorizontal: edge } });
