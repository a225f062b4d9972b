import { useState } from 'react';

import { toggled } from '../../rules/toggled';
import { useScreenFocus } from '../../ui/layers/navigation';
import { useBackFirst } from '../../ui/layers/useBackFirst';

// Rows that a long press began to select. It ends with the last one taken out, with Back, and when the screen is left.
export function useSelection(isThere: (id: string) => boolean) {
  const isInUse = useScreenFocus();
  const [chosen, setChosen] = useState<string[]>([]);
  if (!isInUse && chosen.length > 0) setChosen([]);

  const ids = chosen.filter(isThere);
  const end = () => setChosen([]);
  useBackFirst(ids.length > 0, end);

  return {
    ids,
    isOn: ids.length > 0,
    end,
    add: (id: string) => setChosen(now => [...now.filter(other => other !== id), id]),
    toggle: (id: string) => setChosen(now => toggled(now, id)),
  };
}
