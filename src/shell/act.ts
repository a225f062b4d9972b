import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { ApiResult, Failed } from '../services/apiResult';
import { errorToast } from './toast';

interface Outcome<Answer> {
  changes?: QueryKey[]; // what the press changed: these load again
  done?: (answer: Answer) => unknown;
  failed?: (failure: Failed) => unknown; // says why in a toast unless told otherwise
}

// One press, one request: further presses wait for its outcome.
export function useAction<Args extends unknown[], Answer>(
  act: (...args: Args) => Promise<ApiResult<Answer>>,
  { changes = [], done, failed = ({ message }) => errorToast(message) }: Outcome<Answer> = {},
) {
  const cache = useQueryClient();
  const isLocked = useRef(false);
  const [isRunning, setRunning] = useState(false);

  async function run(...args: Args) {
    if (isLocked.current) return;
    isLocked.current = true;
    setRunning(true);
    try {
      const answer = await act(...args);
      if (!answer.ok) return void (await failed(answer));
      changes.forEach(queryKey => cache.invalidateQueries({ queryKey }));
      await done?.(answer.data);
    } finally {
      isLocked.current = false;
      setRunning(false);
    }
  }

  return { run, isRunning };
}
