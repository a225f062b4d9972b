import type { QueryKey } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { givenUp, ownFault, type ApiResult, type Failed } from '../services/apiResult';
import { hideErrors } from '../ui/toasts';
import { askAfter } from './keys';
import { pressing } from './renew';
import { errorToast } from './toast';

export interface Outcome<Answer> {
  changes?: QueryKey[]; // what the press changes, by `keyOf`: these load again, also after a refusal
  done?: (answer: Answer) => unknown;
  failed?: (failure: Failed) => unknown; // says why in a toast unless told otherwise
}

// One press, one request: further presses wait for its outcome. Why an earlier one failed is then said no longer.
export function useAction<Args extends unknown[], Answer>(
  act: (...args: Args) => Promise<ApiResult<Answer>>,
  outcome?: Outcome<Answer>,
) {
  const isLocked = useRef(false);
  const [isRunning, setRunning] = useState(false);

  async function run(...args: Args) {
    if (isLocked.current) return;
    isLocked.current = true;
    setRunning(true);
    hideErrors();
    await carryOut(async () => pressing(act(...args)), outcome).finally(() => {
      isLocked.current = false;
      setRunning(false);
    });
  }

  return { run, isRunning };
}

async function carryOut<Answer>(
  act: () => Promise<ApiResult<Answer>>,
  { changes = [], done, failed = ({ message }) => errorToast(message) }: Outcome<Answer> = {},
) {
  const answer = await act().catch(ownFault);
  askAfter(answer, changes);
  if (answer !== givenUp) await (answer.ok ? done?.(answer.data) : failed(answer));
}
