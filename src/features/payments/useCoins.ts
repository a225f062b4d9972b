import { useEffect } from 'react';

import { setUserProfile } from '../../platform/analytics';
import { getProfileInternal } from '../../services/profiles';
import { useServiceQuery } from '../../shell/load';

// The user's coins, 0 until they are known.
export function useCoins(userId: string) {
  const { data: coins = 0 } = useServiceQuery(getProfileInternal, [userId]);
  useEffect(() => setUserProfile({ QuilloCoins: coins }), [coins]);
  return coins;
}
