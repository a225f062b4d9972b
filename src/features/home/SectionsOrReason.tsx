import { createContext, use, useEffect, useId, useState, type ReactNode } from 'react';

import type { Failed } from '../../services/apiResult';
import type { Loading } from '../../shell/load';
import { FailedCard } from '../../ui/FailedCard';
import { Block } from './Block';

type Failures = Record<string, Failed | undefined>; // of each section that loads

const Tell = createContext<(change: (failures: Failures) => Failures) => void>(() => {});

// A section that fails stays hidden. When all of them have, the page says why, once.
export function SectionsOrReason({ onRetry, children }: { onRetry: () => void; children: ReactNode }) {
  const [failures, setFailures] = useState<Failures>({});
  const [first, ...others] = Object.values(failures);
  return (
    <Tell value={setFailures}>
      {first && others.every(Boolean) && (
        <Block untitled>
          <FailedCard title="This page did not load" reason={first.message} onRetry={onRetry} />
        </Block>
      )}
      {children}
    </Tell>
  );
}

export function useTellFailure({ data, failure }: Loading<unknown>) {
  const tell = use(Tell);
  const section = useId();
  const reason = data === undefined ? failure : undefined;
  useEffect(() => {
    tell(failures => ({ ...failures, [section]: reason }));
    return () =>
      tell(failures => Object.fromEntries(Object.entries(failures).filter(([id]) => id !== section)));
  }, [tell, section, reason]);
}
