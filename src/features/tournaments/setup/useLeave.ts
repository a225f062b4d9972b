import { useRef } from 'react';

import { answered } from '../../../services/apiResult';
import { ask } from '../../../shell/ask';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { useAskFirst } from '../../../shell/useAskFirst';
import { useIsHere, useScreenFocus } from '../../../ui/layers/navigation';
import { deleteUnused } from './categories/deleteUnused';
import type { Setup } from './useSetup';

// Back from a changed form asks what becomes of its entries. Answers the way out that doesn't ask.
export function useLeave({ tournament, changes, forget, values: { addedIds } }: Setup) {
  const isHere = useIsHere();
  const isDone = useRef(false);

  // Under another page it goes unasked, and its entries are kept.
  const isInFront = useScreenFocus();
  useAskFirst(isInFront && Object.keys(changes).length > 0, async () => {
    if (isDone.current) return true;
    const answer = await ask({
      title: 'Keep your entries?',
      description: 'They will be here when you come back.',
      choices: [
        { title: 'Keep', answer: 'keep' },
        { title: 'Discard', answer: 'discard', look: 'outline' },
      ],
    });
    if (answer !== 'discard') return answer !== undefined;
    const left = tournament ? await deleteUnused(tournament._id, addedIds) : answered();
    if (left.ok) forget();
    else errorToast(left.message);
    return left.ok;
  });

  return () => {
    isDone.current = isHere(); // an answer may come while another tab shows
    if (isDone.current) goBack();
  };
}
