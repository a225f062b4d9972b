import { useEffect, useState } from 'react';

// Components that are told while something runs. Each hears the end of only what it saw begin: Android can take the
// pages away behind a picker, and its end then never comes.
function told() {
  const listeners = new Set<(runs: boolean) => void>();

  async function during<Result>(run: () => Promise<Result>) {
    const present = [...listeners];
    present.forEach(tell => tell(true));
    try {
      return await run();
    } finally {
      present.forEach(tell => tell(false));
    }
  }

  function useWhether() {
    const [runs, setRuns] = useState(false);
    useEffect(() => {
      listeners.add(setRuns);
      return () => void listeners.delete(setRuns);
    }, []);
    return runs;
  }

  return { during, useWhether };
}

// On an iPhone the layers lie over the system's own screens too: the photo picker, the share sheet. Those that are open
// step aside while such a screen shows, and come back as they were.
export const { during: stepAside, useWhether: useIsAside } = told();

// Phones copy and convert what was picked after the picker has closed, and don't tell when that is. So the notice stands
// under the picker from the start.
export const { during: prepare, useWhether: useIsPreparing } = told();
