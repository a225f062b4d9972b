import type { ReactElement, ReactNode } from 'react';

import { FailedCard } from '../ui/FailedCard';
import { List, type ListProps } from '../ui/List';
import { Outlines } from '../ui/Outlines';
import { Spinner } from '../ui/Spinner';
import { Text } from '../ui/Text';
import type { Loading } from './load';
import { Loaded } from './Loaded';
import type { LoadingPages } from './pages';

// A whole list, or one that comes in pages.
export type Listed<Row> = Loading<Row[]> & Partial<LoadingPages<Row>>;

interface Props<Row> extends Omit<ListProps<Row>, 'rows' | 'foot'> {
  of: Listed<Row>;
  name: string; // "Your bookings", as in "Your bookings did not load"
  rows?: readonly Row[]; // those that a search has left of a whole list; pages are searched by their service
  outline?: ReactNode;
  empty: ReactElement;
  end?: string; // said after the last page
}

// What is listed and how, for a screen that has a list of its own to put it in.
export type LoadedRows<Row> = Pick<Props<Row>, 'of' | 'name' | 'idOf' | 'draw' | 'outline' | 'empty' | 'end'>;

// The list of a screen with scroll={false}, from its outline to its last page. Another question starts at its first row.
export function LoadedList<Row>({ of, name, rows, outline, empty, end, ...list }: Props<Row>) {
  return (
    <List
      key={of.question}
      rows={rows ?? of.data ?? []}
      onRefresh={of.refresh}
      onShown={of.onShown}
      empty={
        <Loaded of={of} name={name} outline={outline ?? <Outlines />} empty={empty}>
          {() => empty}
        </Loaded>
      }
      foot={<PagesFoot of={of} end={of.data?.length ? end : undefined} />}
      {...list}
    />
  );
}

// After a list's last row: the next page is on its way, has failed, or there is none.
export function PagesFoot<Row>({ of, end }: Pick<Props<Row>, 'of' | 'end'>) {
  if (of.isLoadingMore) return <Spinner size={36} />;
  if (of.moreFailure)
    return (
      <FailedCard title="The next page did not load" reason={of.moreFailure.message} onRetry={of.refresh} />
    );
  return (
    of.hasEnded &&
    end && (
      <Text tone="third" center>
        {end}
      </Text>
    )
  );
}
