import { useState } from 'react';

import { Refresh } from './Refresh';

// The `refreshControl` of what scrolls. Its sign stays until the request has ended.
export function useRefresh(onRefresh?: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  if (!onRefresh) return undefined;

  const refresh = () => {
    setRefreshing(true);
    onRefresh().finally(() => setRefreshing(false));
  };
  return <Refresh refreshing={isRefreshing} onRefresh={refresh} />;
}
