import { useEffect } from 'react';

import { replaceScreen } from '../../../shell/navigate';
import { Screen } from '../../../ui/Screen';

// Numbers and codes never stand in an address: after a reload in the browser they're asked for again.
export function StartOver({ at }: { at: 'LoginScreen' | 'ForgotPassword' }) {
  useEffect(() => replaceScreen(at), [at]);
  return <Screen />;
}
