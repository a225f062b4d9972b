import { useEffect, useRef } from 'react';

import { getCategory } from '../../../services/tournaments';
import { keyOf } from '../../../shell/keys';
import { renew } from '../../../shell/renew';
import { tournamentKey } from '../useTournament';
import type { Setup } from './useSetup';

// The tabs of a browser share the draft. What waits in it no longer may have been saved in another one.
export function useOtherTabs({ tournament, changes }: Setup) {
  const id = tournament?._id ?? '';
  const waiting = Object.keys({ ...changes, ...changes.typed }).length;
  const before = useRef(waiting);
  useEffect(() => {
    if (waiting < before.current) {
      [keyOf(getCategory), tournamentKey(id)].forEach(queryKey => void renew({ queryKey }));
    }
    before.current = waiting;
  }, [waiting, id]);
}
