import { useState } from 'react';

import { publishTable } from '../../../services/tournaments';
import { useAction } from '../../../shell/act';
import { successToast } from '../../../shell/toast';
import { FloatingButton } from '../../../ui/FloatingButton';
import { OverPage } from '../aroundBody';
import { mayLeave } from '../unsaved';
import { tournamentKey } from '../useTournament';
import type { OfCategory } from './useDraw';

// Shows a category's draw to its players.
export function Publish({ tournament, category, isOrganiser }: OfCategory) {
  const [isDone, setDone] = useState(false); // before the tournament has loaded again
  const { run, isRunning } = useAction(publishTable, {
    changes: [tournamentKey(tournament._id)],
    done() {
      setDone(true);
      successToast('Published');
    },
  });

  // Players get the stored draw: an unsaved arrangement must not look published.
  async function publish() {
    if (await mayLeave()) await run(category.category_id);
  }

  if (!isOrganiser || category.is_published || isDone) return null;
  return (
    <OverPage>
      <FloatingButton title="Publish" busy={isRunning} onPress={publish} />
    </OverPage>
  );
}
