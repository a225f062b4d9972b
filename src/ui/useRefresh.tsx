import { useState } from 'react';

import { Refresh } from './Refresh';

// The `refreshControl` of what scrolls. Its sign stays until the request has ended.
export function useRefresh(onRefresh?: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  // It is only switched off: with its coming and going React Native builds what scrolls anew, at its top.
  const [isThere, setThere] = useState(false);
  if (onRefresh && !isThere) setThere(true);
  if (!onRefresh && !isThere) return undefined;

  const refresh = () => {
    if (!onRefresh) return; // an iPhone's can't be switched off
    setRefreshing(true);
    onRefresh().finally(() => setRefreshing(false));
  };
  return <Refresh enabled={onRefresh !== undefined} refreshing={isRefreshing} onRefresh={refresh} />;
}
