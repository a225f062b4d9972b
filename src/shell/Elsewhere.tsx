import { useEffect } from 'react';

import { Screen } from '../ui/Screen';
import { replaceScreen } from './navigate';

// After a reload in the browser a page that others fill has nothing to show. `go` is always the same function.
export function Elsewhere({ go }: { go: () => void }) {
  useEffect(() => go(), [go]);
  return <Screen />;
}

export const toMyBookings = () => replaceScreen('MyBookings');
