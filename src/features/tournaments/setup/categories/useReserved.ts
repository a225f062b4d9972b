import { useSyncExternalStore } from 'react';

import { fitting } from '../../../../rules/fitting';
import { draftsOf } from '../../../../store/drafts';
import { useUser } from '../../../../store/store';
import type { Draft } from '../useSetup';

// The categories that were made for stored tournaments, and wait in the drafts of their edits.
export function useReserved() {
  const drafts = draftsOf(useUser()?._id ?? '');
  const all = useSyncExternalStore(drafts.subscribe, drafts.now);
  return Object.values(all).flatMap(
    entries => fitting<Partial<Draft>>(entries, { addedIds: [''] })?.addedIds ?? [],
  );
}
