import { useEffect } from 'react';

import { setUserProfile } from '../../platform/analytics';
import { getProfileInternal } from '../../services/profiles';
import { useServiceQuery } from '../../shell/load';

export function useCoins(userId: string) {
  const balance = useServiceQuery(getProfileInternal, [userId]);
  const { data: coins } = balance;
  useEffect(() => {
    if (coins !== undefined) setUserProfile({ QuilloCoins: coins });
  }, [coins]);
  return balance;
}
