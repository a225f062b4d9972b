import { useQuery } from '@tanstack/react-query';

import type { Failed } from '../services/apiResult';
import { useScreenFocus } from '../ui/layers/navigation';
import { answerOf, keyOf, type Load } from './keys';

export interface Loading<Answer> {
  data: Answer | undefined;
  failure: Failed | undefined; // why the newest request failed; earlier data stays beside it
  isLoading: boolean; // nothing to show yet
  refresh: () => Promise<unknown>;
}

export interface Options {
  when?: boolean; // false waits until there is something to ask for
}

// What a screen asks a service for. All who make the same call share the answer; it refreshes when the screen gains focus.
export function useServiceQuery<Args extends unknown[], Answer>(
  load: Load<Args, Answer>,
  args: NoInfer<Args>,
  { when = true }: Options = {},
): Loading<Answer> {
  const isInUse = useScreenFocus();
  const query = useQuery<Answer, Failed>({
    queryKey: keyOf(load, ...args),
    queryFn: () => answerOf(load(...args)),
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
