import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import type { Failed } from '../services/apiResult';
import { answers } from '../store/answers';
import { useScreenFocus } from '../ui/layers/navigation';
import { answerOf, askAgain, keyOf, type Load } from './keys';
import { orOnceMore, type Loading, type Options } from './load';

export interface LoadingPages<Row> extends Loading<Row[]> {
  question: string; // changes with the search or filter
  onShown: (first: number, last: number) => void; // the list tells which rows of `data` are on the screen
  hasEnded: boolean; // the last row is the last there is
  isLoadingMore: boolean;
  moreFailure: Failed | undefined; // why the next page is missing; `refresh` asks for it again
}

interface Paging<Row> extends Options {
  idOf: (row: Row) => string;
  firstPage?: 0 | 1; // where the service begins to count
}

interface Page<Row> {
  data?: Row[];
  dataUpdatedAt: number;
}

const margin = 5; // rows beyond the screen that count as near it

// A list that comes in numbered pages, until one is empty. Each page is a query of its own, and only those near the screen
// are asked for. A refresh makes all of them old: the others are asked for again when they come near.
export function usePagedQuery<Args extends unknown[], Row>(
  load: Load<Args, Row[]>,
  argsOf: (page: number) => [...NoInfer<Args>],
  { idOf, firstPage = 1, when = true }: Paging<Row>,
): LoadingPages<Row> {
  const isInUse = useScreenFocus();
  const key = [...keyOf(load, ...argsOf(firstPage)), 'page'];
  const question = JSON.stringify(key);
  const [place, setPlace] = useState({ question, first: 0, last: 0 });
  const { first, last } = place.question === question ? place : { first: 0, last: 0 };

  const near: UseQueryResult<Row[], Failed>[] = useQueries({
    queries: Array.from({ length: last - first + 1 }, (_, at) => ({
      queryKey: [...key, first + at],
      queryFn: () => answerOf(() => load(...argsOf(firstPage + first + at))),
      retry: orOnceMore([...key, first + at]),
      enabled: when,
      staleTime: Infinity,
    })),
    subscribed: isInUse,
  });

  // Who comes back, to the screen or to an earlier search, finds every page old.
  const enter = useEffectEvent(() => () => void askAgain(key));
  useEffect(() => (isInUse ? enter() : undefined), [isInUse, question]);

  // An old page that comes near is asked for together with its neighbours: rows may have moved from one to the other.
  const isOld = near.some(({ data, isStale }) => data && isStale);
  const renew = useEffectEvent(() => answers.invalidateQueries({ queryKey: key }, { cancelRefetch: false }));
  useEffect(() => {
    if (isInUse && isOld) renew();
  }, [isInUse, isOld, first, last]);

  const pageAt = (page: number): Page<Row> | undefined =>
    near[page - first] ?? answers.getQueryState([...key, page]);
  const pages = untilEnd(pageAt, idOf);
  const rows = joined(pages, idOf);
  const isKnown = pageAt(0)?.data !== undefined;
  const next = near[pages.length - first];

  return {
    question,
    data: isKnown ? rows.map(({ row }) => row) : undefined,
    failure: near.find(({ error }) => error)?.error ?? undefined,
    isLoading: !isKnown && !next?.error,
    refresh: () => askAgain(key),
    onShown(top, bottom) {
      const from = rows[Math.min(top, rows.length) - margin]?.page ?? 0;
      const to = rows[bottom + margin]?.page ?? pages.length;
      setPlace(now =>
        now.question === question && now.first === from && now.last === to
          ? now
          : { question, first: from, last: to },
      );
    },
    hasEnded: pageAt(pages.length)?.data !== undefined,
    isLoadingMore: isKnown && next?.isFetching === true && !next.data,
    moreFailure: (isKnown && !next?.isFetching && next?.error) || undefined,
  };
}

// A service that answers every further number with its last page would be asked for ever. Two equal pages prove nothing
// yet: a page's worth of new rows may have arrived between them.
function untilEnd<Row>(pageAt: (page: number) => Page<Row> | undefined, idOf: (row: Row) => string) {
  const pages: Page<Row>[] = [];
  const starts: string[] = [];
  for (let page = pageAt(0); page?.data?.[0]; page = pageAt(pages.length)) {
    const start = idOf(page.data[0]);
    if (starts.at(-1) === start && starts.at(-2) === start) break;
    pages.push(page);
    starts.push(start);
  }
  return pages;
}

// Each row once, with its page. Two pages hold it when it moved between their answers: the later one is right.
function joined<Row>(pages: Page<Row>[], idOf: (row: Row) => string) {
  const all = pages.flatMap(({ data = [], dataUpdatedAt: at }, page) => data.map(row => ({ row, page, at })));
  const right = new Map<string, (typeof all)[number]>();
  for (const one of all) {
    if (one.at >= (right.get(idOf(one.row))?.at ?? 0)) right.set(idOf(one.row), one);
  }
  return all.filter(one => right.get(idOf(one.row)) === one);
}
