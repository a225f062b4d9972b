import type { ReactElement, ReactNode } from 'react';

import type { Player } from '../../services/players';
import { LoadedList, type Listed } from '../../shell/LoadedList';
import type { Search } from '../../shell/useSearch';
import { EmptyList } from '../../ui/EmptyList';
import { SearchField } from '../../ui/SearchField';
import { searchPlayers } from './person';

export interface PlayerSource<Row> {
  of: Listed<Row>; // pages are asked for with the search's words, a whole list is searched here
  search: Search;
  searchLabel?: string;
  onSearchFocus?: () => void;
  top?: ReactNode; // between the search field and the players
  empty?: ReactElement;
}

interface Props<Row> extends PlayerSource<Row> {
  draw: (player: Row) => ReactNode;
}

// A search field and the players that it finds, in a sheet or on a screen with scroll={false}.
export function FoundPlayers<Row extends Player>({
  of,
  search,
  searchLabel,
  onSearchFocus,
  top,
  empty,
  draw,
}: Props<Row>) {
  function refresh() {
    search.type('');
    return of.refresh();
  }

  return (
    <>
      <SearchField
        label={searchLabel ?? 'Search Players'}
        value={search.text}
        onChange={search.type}
        onFocus={onSearchFocus}
      />
      {top}
      <LoadedList
        bare
        gap={0}
        of={of}
        name="The players"
        rows={of.onShown ? undefined : searchPlayers(of.data ?? [], search.text)}
        idOf={({ _id }) => _id}
        draw={draw}
        empty={empty ?? <EmptyList />}
        onRefresh={refresh}
      />
    </>
  );
}
