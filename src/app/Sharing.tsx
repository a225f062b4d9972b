import { useEffect } from 'react';

import { endShare, useShared } from '../shell/share';
import { errorToast } from '../shell/toast';
import { useUser } from '../store/store';
import { Guard } from '../ui/Guard';
import { onceFetched } from '../ui/onceFetched';

const ShareSheet = onceFetched(() => import('../features/sharing/Share'), NoShareSheet);

function NoShareSheet() {
  useEffect(() => {
    errorToast('Sharing did not load. Check your connection and try once more.');
    endShare();
  }, []);
  return null;
}

// Draws what `share` offers.
export function Sharing() {
  const asked = useShared();
  const userId = useUser()?._id;
  useEffect(() => () => void endShare(), [userId]); // the next user finds no open sheet
  if (!asked || !userId) return null;
  return (
    <Guard instead={() => <NoShareSheet />}>
      <ShareSheet asked={asked} userId={userId} onClose={() => endShare(asked)} />
    </Guard>
  );
}
