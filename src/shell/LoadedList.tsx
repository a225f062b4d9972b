import type { ComponentProps, ReactElement, ReactNode } from 'react';

import { Button } from '../ui/Button';
import { List } from '../ui/List';
import { Outlines } from '../ui/Outlines';
import { Spinner } from '../ui/Spinner';
import type { Loading, LoadingPages } from './load';
import { Loaded } from './Loaded';

interface Props<Row> extends Omit<ComponentProps<typeof List<Row>>, 'rows'> {
  of: Loading<Row[]> & Partial<LoadingPages<Row>>; // a whole list, or one that comes in pages
  name: string; // "Your bookings", as in "Your bookings did not load"
  rows?: readonly Row[]; // those that a search has left
  outline?: ReactNode;
  empty: ReactElement;
}

// The list of a screen with scroll={false}, from its outline to its last page.
export function LoadedList<Row>({
  of,
  name,
  rows = of.data ?? [],
  outline = <Outlines />,
  empty,
  ...list
}: Props<Row>) {
  return (
    <List
      rows={rows}
      onRefresh={of.refresh}
      onEndReached={of.more}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={
        <Loaded of={of} name={name} outline={outline} empty={empty}>
          {() => empty}
        </Loaded>
      }
      ListFooterComponent={
        of.isLoadingMore ? (
          <Spinner size={36} />
        ) : of.moreFailure ? (
          <Button title="Try Again" look="outline" size="small" onPress={of.more} />
        ) : null
      }
      {...list}
    />
  );
}
