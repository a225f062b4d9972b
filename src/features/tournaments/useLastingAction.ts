import { useSyncExternalStore } from 'react';

import type { ApiResult } from '../../services/apiResult';
import { useAction, type Outcome } from '../../shell/act';
import { shared } from '../../ui/shared';

const underWay = shared<string[]>([]);

// An action whose button may be drawn anew while it runs, as after a look at another group or tab. It is known by its
// name, so the new button waits for the same outcome.
export function useLastingAction<Answer>(
  name: string,
  act: () => Promise<ApiResult<Answer>>,
  outcome: Outcome<Answer>,
) {
  const action = useAction(act, outcome);
  const isUnderWay = () => underWay.get().includes(name);
  const isRunning = useSyncExternalStore(underWay.subscribe, isUnderWay);

  async function run() {
    if (isUnderWay()) return;
    underWay.set([...underWay.get(), name]);
    await action.run().finally(() => underWay.set(underWay.get().filter(other => other !== name)));
  }

  return { run, isRunning };
}
