import { useEffect, useState } from 'react';

const windows = new Set<(isAside: boolean) => void>();

// On an iPhone the layers lie over the system's own screens too: the photo picker, the share sheet. Those that are open
// step aside while such a screen shows, and come back as they were.
export async function stepAside<Result>(show: () => Promise<Result>) {
  const open = [...windows];
  open.forEach(setAside => setAside(true));
  try {
    return await show();
  } finally {
    open.forEach(setAside => setAside(false));
  }
}

export function useIsAside() {
  const [isAside, setAside] = useState(false);
  useEffect(() => {
    windows.add(setAside);
    return () => void windows.delete(setAside);
  }, []);
  return isAside;
}
