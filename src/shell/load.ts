import { useQuery, useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { ApiResult, Failed } from '../services/apiResult';
import { useScreenFocus } from '../ui/layers/navigation';
import { firstPageAgain, withPage, type Pages } from './pages';

// What a screen asks a service for. Every reader of the same key shares the answer; it refreshes when the screen gains focus.
export interface Loading<Answer> {
  data: Answer | undefined;
  failure: Failed | undefined; // why the newest request failed; earlier data stays beside it
  isLoading: boolean; // nothing to show yet
  refresh: () => Promise<unknown>;
}

interface Options {
  when?: boolean; // false waits until there is something to ask for
}

export function useServiceQuery<Answer>(
  key: QueryKey,
  load: () => Promise<ApiResult<Answer>>,
  { when = true }: Options = {},
): Loading<Answer> {
  const isInUse = useScreenFocus();
  const query = useQuery<Answer, Failed>({
    queryKey: key,
    queryFn: () => answerOf(load()),
    enabled: when,
    subscribed: isInUse,
  });
  return {
    data: query.data,
    failure: query.error ?? undefined,
    isLoading: query.isPending && !query.error,
    refresh: query.refetch,
  };
}

// The query library wants a rejection where our functions answer a failure.
async function answerOf<Answer>(loading: Promise<ApiResult<Answer>>): Promise<Answer> {
  const answer = await loading;
  if (!answer.ok) throw answer;
  return answer.data ?? (null as Answer);
}

export interface LoadingPages<Row> extends Loading<Row[]> {
  more: () => void; // the next page; a failed one is asked for again
  isLoadingMore: boolean;
  moreFailure: Failed | undefined;
}

interface Paged<Row> {
  load: (page: number) => Promise<ApiResult<Row[]>>; // pages count from 1
  size: number;
  idOf: (row: Row) => string;
}

export function usePagedQuery<Row>(
  key: QueryKey,
  { load, size, idOf }: Paged<Row>,
  options?: Options,
): LoadingPages<Row> {
  const cache = useQueryClient();
  const id = JSON.stringify(key);
  const asking = useRef<string>(undefined);
  const [asked, setAsked] = useState<{ id: string; failure?: Failed }>();
  const now = asked?.id === id ? asked : undefined;

  const first = useServiceQuery<Pages<Row>>(
    key,
    async () => {
      const answer = await load(1);
      const kept = cache.getQueryData<Pages<Row>>(key);
      return answer.ok ? { ...answer, data: firstPageAgain(kept, answer.data, idOf) } : answer;
    },
    options,
  );

  async function more() {
    if (!first.data || first.data.isWhole || asking.current === id) return;
    asking.current = id;
    setAsked({ id });
    const answer = await load(Math.floor(first.data.rows.length / size) + 1);
    if (answer.ok) {
      cache.setQueryData<Pages<Row>>(key, pages => pages && withPage(pages, answer.data, idOf));
    }
    asking.current = undefined;
    setAsked(answer.ok ? undefined : { id, failure: answer });
  }

  return {
    ...first,
    data: first.data?.rows,
    more,
    isLoadingMore: now !== undefined && !now.failure,
    moreFailure: now?.failure,
  };
}
