import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';

import { plainText } from '../rules/plainText';
import { webAddress } from '../rules/webAddress';
import type Renderer from '../ui/html/Html';
import { shared } from '../ui/shared';
import { Text } from '../ui/Text';
import { goTo } from './navigate';

// The renderer is large and comes with the first text that needs it. A failed fetch is tried again by the next one.
const renderer = shared<{ Html?: typeof Renderer; isSettled: boolean }>({ isSettled: false });

const fetchRenderer = () =>
  import('../ui/html/Html').then(
    fetched => renderer.set({ Html: fetched.default, isSettled: true }),
    () => renderer.set({ isSettled: true }),
  );

const useFetched = renderer.useValue;

function useRenderer() {
  useEffect(() => {
    if (!renderer.get().Html) fetchRenderer();
  }, []);
  return useFetched();
}

// For what would be pushed down when a text takes its shape.
export const useIsHtmlSettled = () => useRenderer().isSettled;

interface Props {
  html: string | undefined;
  width?: number;
  color?: string;
}

// A formatted text from others: allow-listed tags, and links only to web addresses.
export function HtmlText({ html, width, color }: Props) {
  const window = useWindowDimensions();
  const { Html } = useRenderer();
  if (!html) return null;
  if (!Html) return <Text tone={color}>{plainText(html)}</Text>;
  return <Html html={html} width={width ?? window.width * 0.9} color={color} onLink={openWebAddress} />;
}

export function openWebAddress(text: string | undefined) {
  const address = webAddress(text);
  if (address) goTo({ address });
}
