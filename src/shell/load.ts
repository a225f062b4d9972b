import { useQuery, type QueryKey } from '@tanstack/react-query';
import { useId, useState } from 'react';

import { answered, type ApiResult, type Failed } from '../services/apiResult';
import { answers } from '../store/answers';
import { useScreenFocus } from '../ui/layers/navigation';
import { answerOf, keyOf, type Load } from './keys';

export interface Loading<Answer> {
  data: Answer | undefined;
  failure: Failed | undefined; // why the newest request failed; earlier data stays beside it
  isLoading: boolean; // nothing to show yet
  refresh: () => Promise<unknown>;
}

interface Dated<Answer> extends Loading<Answer> {
  isOld: boolean; // nothing has come since this was opened: the data are from an earlier look
}

export interface Options {
  when?: boolean; // false waits until there is something to ask for
  byMany?: boolean; // each row of a list asks: one request serves them all
  isDated?: boolean; // asks for `isOld`, which draws once more when it changes
}

// What a screen asks a service for. All who make the same call share the answer; it refreshes when the screen gains focus.
export function useServiceQuery<Args extends unknown[], Answer>(
  load: Load<Args, Answer>,
  args: NoInfer<Args>,
  { when = true, byMany, isDated = false }: Options = {},
): Dated<Answer> {
  const isInUse = useScreenFocus();
  const queryKey = keyOf(load, ...args);
  const query = useQuery<Answer, Failed>({
    queryKey,
    queryFn: () => answerOf(() => load(...args)),
    retry: orOnceMore(queryKey),
    enabled: when,
    subscribed: isInUse,
    refetchOnMount: query => !byMany || query.getObserversCount() === 1,
  });
  return {
    data: query.data,
    failure: query.error ?? undefined,
    isLoading: query.isPending && !query.error,
    isOld: isDated && !query.isFetchedAfterMount,
    refresh: query.refetch,
  };
}

const isLost = ({ status }: Failed) => status === undefined || status >= 500;

// A press, or an earlier loss, has made the answer at hand old: it would deny what was done. So a lost one is asked for
// once more, unless it was waited for in vain: a press may last until it is there.
export const orOnceMore = (queryKey: QueryKey) => (failures: number, failure: Failed) => {
  const atHand = answers.getQueryState(queryKey);
  const mayRepeat = failures === 0 && isLost(failure) && !failure.isLate;
  return mayRepeat && atHand?.data !== undefined && atHand.isInvalidated;
};

// For a price that can be confirmed. It is there only as the newest answer of this opening: not one from an earlier look,
// not while it is asked for again, and not once the services have refused it. One that is only lost leaves the last price.
export function usePrice<Args extends unknown[], Answer>(
  load: Load<Args, Answer>,
  args: NoInfer<Args>,
  { when = true }: Options = {},
): Loading<Answer> {
  const isOpen = useScreenFocus() && when;
  const { data, error, isFetching, refetch } = useQuery<ApiResult<Answer>, Failed>({
    queryKey: [...keyOf(load, ...args), useOpening(isOpen)],
    queryFn: () => answerOf(() => orRefusal(load(...args))),
    enabled: isOpen,
    gcTime: 0,
  });
  const isAnswered = isOpen && !isFetching;
  const failure = error ?? (data?.ok ? undefined : data);
  return {
    data: isAnswered && data?.ok ? data.data : undefined,
    failure: isAnswered ? failure : undefined,
    isLoading: !isAnswered,
    refresh: refetch,
  };
}

// A refusal takes the place of the price before it, so a lost answer after it doesn't bring that back.
async function orRefusal<Answer>(asked: Promise<ApiResult<Answer>>): Promise<ApiResult<ApiResult<Answer>>> {
  const answer = await asked;
  return !answer.ok && isLost(answer) ? answer : answered(answer);
}

// Two answers that make sense only beside each other.
export const together = <One, Other>(one: Loading<One>, other: Loading<Other>): Loading<[One, Other]> => ({
  data: one.data === undefined || other.data === undefined ? undefined : [one.data, other.data],
  failure: one.failure ?? other.failure,
  isLoading: one.isLoading || other.isLoading,
  refresh: () => Promise.all([one.refresh(), other.refresh()]),
});

// Another name each time that something opens or closes.
function useOpening(isOpen: boolean) {
  const [last, setLast] = useState({ isOpen, count: 0 });
  if (last.isOpen !== isOpen) setLast({ isOpen, count: last.count + 1 });
  return `${useId()} ${last.count}`;
}
