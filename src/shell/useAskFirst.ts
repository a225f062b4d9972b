import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { pageInUse } from '../ui/layers/navigation';
import { leavePage, onceStayed } from '../ui/layers/useBack';

// While something on the page would be lost with it, the page stays until `mayGo` has said yes: for the header's arrow,
// the phone's key and swipe, and the browser's Back alike. When another tab is opened it waits in its own, unasked.
export function useAskFirst(wouldLose: boolean, mayGo: () => Promise<boolean>) {
  const page = useNavigation();
  usePreventRemove(wouldLose, async ({ data }) => {
    if (!pageInUse().includes(page.getState()?.routes.at(-1)?.key ?? '')) return;
    await onceStayed();
    if (await mayGo()) leavePage(() => page.dispatch(data.action));
  });
}
