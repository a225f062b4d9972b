import type { ReactNode } from 'react';

const mask = 'linear-gradient(#000 80%, transparent)';

// A browser lets the page itself shine through.
export const FadingFoot = ({ children }: { children: ReactNode }) => (
  <div style={{ maskImage: mask, WebkitMaskImage: mask }}>{children}</div>
);
