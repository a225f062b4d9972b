import type { ReactElement, Ref } from 'react';
import type { ScrollViewProps } from 'react-native';

export interface ListHandle {
  scrollToTop: () => void; // to the first row, wherever it stands; a tab's button calls it by this name
  scrollToEnd: () => void; // of a list that is not inverted
}

// All that a list may ask of what draws its rows: a phone and a browser do the same with each.
export interface RowWindowProps<Row> extends Pick<
  ScrollViewProps,
  | 'style'
  | 'contentContainerStyle'
  | 'onScroll'
  | 'onTouchStart'
  | 'refreshControl'
  | 'scrollEnabled'
  | 'role'
  | 'tabIndex'
> {
  rows: readonly Row[];
  idOf: (row: Row) => string;
  draw: (row: Row) => ReactElement;
  empty?: ReactElement; // in the place of no rows
  foot?: ReactElement; // after the last row
  inverted?: boolean; // the first row stands at the bottom, as the newest message does
  onShown?: (first: number, last: number) => void; // which rows are on the screen
  ref?: Ref<ListHandle>;
}
