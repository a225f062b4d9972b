import { lazy, Suspense } from 'react';
import { useWindowDimensions } from 'react-native';

import { openOutside } from '../platform/links';
import { webAddress } from '../rules/webAddress';

// The renderer is large and comes with the first text that needs it.
const Html = lazy(() => import('../ui/html/Html'));

interface Props {
  html: string | undefined;
  width?: number;
  color?: string;
}

// A formatted text from others: allow-listed tags, and links only to web addresses.
export function HtmlText({ html, width, color }: Props) {
  const window = useWindowDimensions();
  if (!html) return null;
  return (
    <Suspense>
      <Html html={html} width={width ?? window.width * 0.9} color={color} onLink={openWebAddress} />
    </Suspense>
  );
}

export function openWebAddress(text: string | undefined) {
  const address = webAddress(text);
  if (address) openOutside(address);
}
