import { useEffect, useEffectEvent } from 'react';

import { confirm } from '../../shell/ask';
import { useAskFirst } from '../../shell/useAskFirst';
import { useScreenFocus } from '../../ui/layers/navigation';

// How to drop each of the unsaved things on the page in front.
const unsaved = new Set<() => void>();

const asksToDiscard = () =>
  confirm({
    title: 'Unsaved changes',
    description: 'Your changes have not been saved.',
    yes: 'Discard',
    no: 'Keep Editing',
    look: 'danger',
  });

// Before another category, group or tab takes the place of what is being edited.
export async function mayLeave() {
  if (unsaved.size > 0 && !(await asksToDiscard())) return false;
  unsaved.forEach(drop => drop());
  return true;
}

// For who holds such a thing. Back asks too.
export function useUnsaved(isUnsaved: boolean, onDiscard: () => void) {
  const isInFront = useScreenFocus() && isUnsaved;
  const discard = useEffectEvent(onDiscard);
  useEffect(() => {
    if (!isInFront) return;
    const drop = () => discard();
    unsaved.add(drop);
    return () => void unsaved.delete(drop);
  }, [isInFront]);
  useAskFirst(isUnsaved, asksToDiscard);
}
