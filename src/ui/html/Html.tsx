import RenderHTML, { type MixedStyleRecord } from '@native-html/render';

import { Colors, Fonts, space, textLooks } from '../theme';

interface Props {
  html: string;
  width: number;
  color?: string;
  onLink: (address: string) => void;
}

// What a text from others may consist of. Everything else is left out.
const allowed = new Set(
  'a b blockquote body br div em font h1 h2 h3 h4 h5 h6 hr html i img li ol p s small span strong sub sup table tbody td th thead tr u ul'.split(
    ' ',
  ),
);

// The renderer would write their content out as text.
const unseen = /<(script|style)\b.*?<\/\1\s*>/gis;

// The first one starts where the text starts.
const paragraph = { marginTop: 0, marginBottom: space.m };

const tags: MixedStyleRecord = {
  p: paragraph,
  ul: paragraph,
  ol: paragraph,
  a: { color: Colors.skyblue, textDecorationLine: 'none' },
  b: { fontFamily: Fonts.semiBold, fontWeight: 'normal' },
  strong: { fontFamily: Fonts.semiBold, fontWeight: 'normal' },
  h1: textLooks.title,
  h2: textLooks.heading,
  h3: textLooks.strong,
};

export default function Html({ html, width, color = Colors.text, onLink }: Props) {
  return (
    <RenderHTML
      source={{ html: html.replace(unseen, '') }}
      contentWidth={width}
      baseStyle={{ ...textLooks.body, color }}
      tagsStyles={tags}
      systemFonts={Object.values(Fonts)}
      enableCSSInlineProcessing={false}
      ignoreDomNode={node => 'name' in node && !allowed.has(String(node.name))}
      renderersProps={{
        a: { onPress: (_event, address) => onLink(address) },
        ul: { markerBoxStyle: { paddingRight: space.s } },
      }}
    />
  );
}
