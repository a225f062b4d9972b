import type { ReactNode } from 'react';

import { FailedCard } from '../ui/FailedCard';
import type { Loading } from './load';

interface Props<Answer> {
  of: Loading<Answer>;
  name: string; // "The clubs", as in "The clubs did not load"
  outline: ReactNode; // a quiet picture of what will come
  empty?: ReactNode; // in the place of an empty list
  children: (data: NonNullable<Answer>) => ReactNode;
}

// Loading, failed and empty never look alike.
export function Loaded<Answer>({ of, name, outline, empty, children }: Props<Answer>) {
  const { data, failure, refresh } = of;
  if (data === undefined && failure) {
    return <FailedCard title={`${name} did not load`} reason={failure.message} onRetry={refresh} />;
  }
  if (data === undefined) return outline;
  if (data === null || (Array.isArray(data) && data.length === 0)) return empty;
  return children(data as NonNullable<Answer>);
}
