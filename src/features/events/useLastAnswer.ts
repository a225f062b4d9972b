import { useState } from 'react';

import type { Loading } from '../../shell/load';

// Keeps in sight what `usePrice` takes away while it asks again. It is for showing: only the newest is acted on.
export function useLastAnswer<Answer>({ data }: Loading<Answer>) {
  const [last, setLast] = useState(data);
  if (data !== undefined && data !== last) setLast(data);
  return data ?? last;
}
