import { createContext, useEffect, useState, type ReactNode } from 'react';

import { afterDrawing } from './afterDrawing';

export const HasFrame = createContext(true);

// A page that opens answers the press with its Screen's header and foot. The content follows one drawing later.
export function FrameFirst({ children }: { children: ReactNode }) {
  const [hasFrame, setHasFrame] = useState(false);
  useEffect(() => void afterDrawing().then(() => setHasFrame(true)), []);
  return <HasFrame value={hasFrame}>{children}</HasFrame>;
}
