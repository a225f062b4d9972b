import type { FadingProps } from './FadingFoot';

// A browser lets the page itself shine through.
export function FadingFoot({ share = 0.2, children }: FadingProps) {
  const mask = `linear-gradient(#000 ${100 - 100 * share}%, transparent)`;
  return <div style={{ maskImage: mask, WebkitMaskImage: mask }}>{children}</div>;
}
