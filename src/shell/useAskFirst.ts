import { useNavigation, usePreventRemove } from '@react-navigation/native';

import { leavePage } from '../ui/layers/useBack';

// While something on the page would be lost with it, the page stays until `mayGo` has said yes: for the header's arrow,
// the phone's key and swipe, and the browser's Back alike.
export function useAskFirst(wouldLose: boolean, mayGo: () => Promise<boolean>) {
  const page = useNavigation();
  usePreventRemove(wouldLose, async ({ data }) => {
    if (await mayGo()) leavePage(() => page.dispatch(data.action));
  });
}
