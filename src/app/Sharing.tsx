import { lazy, Suspense } from 'react';

import { endShare, useShared } from '../shell/share';
import { useUser } from '../store/store';

const ShareSheet = lazy(() => import('../features/sharing/ShareSheet'));

// Draws what `share` offers.
export function Sharing() {
  const item = useShared();
  const user = useUser();
  if (!item || !user) return null;
  return (
    <Suspense>
      <ShareSheet item={item} userId={user._id} onClose={endShare} />
    </Suspense>
  );
}
