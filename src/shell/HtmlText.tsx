import { useWindowDimensions } from 'react-native';

import { plainText } from '../rules/plainText';
import { webAddress } from '../rules/webAddress';
import { onceFetched } from '../ui/onceFetched';
import { Text } from '../ui/Text';
import { goTo } from './navigate';

// The renderer is large and comes with the first text that needs it.
const Html = onceFetched(
  () => import('../ui/html/Html'),
  ({ html, color }) => <Text tone={color}>{plainText(html)}</Text>,
);

interface Props {
  html: string | undefined;
  width?: number;
  color?: string;
}

// A formatted text from others: allow-listed tags, and links only to web addresses.
export function HtmlText({ html, width, color }: Props) {
  const window = useWindowDimensions();
  if (!html) return null;
  return <Html html={html} width={width ?? window.width * 0.9} color={color} onLink={openWebAddress} />;
}

export function openWebAddress(text: string | undefined) {
  const address = webAddress(text);
  if (address) goTo({ address });
}
