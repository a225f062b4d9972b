import { useEffect, useRef } from 'react';

import { getCategory } from '../../../services/tournaments';
import { keyOf } from '../../../shell/keys';
import { renew } from '../../../shell/renew';
import { tournamentKey } from '../useTournament';
import { useReserved } from './categories/useReserved';
import type { Setup } from './useSetup';

// The tabs of a browser share the drafts. What waits in them no longer may have been saved in another one.
export function useOtherTabs({ tournament, changes }: Setup) {
  const id = tournament?._id ?? '';
  const waiting = Object.keys({ ...changes, ...changes.typed }).length + useReserved().length;
  const before = useRef(waiting);
  useEffect(() => {
    if (waiting < before.current) {
      [keyOf(getCategory), tournamentKey(id)].forEach(queryKey => void renew({ queryKey }));
    }
    before.current = waiting;
  }, [waiting, id]);
}
