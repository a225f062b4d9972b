import type { ComponentProps } from 'react';

import { piecesOf, taggedPiecesOf } from '../rules/links';
import { Emphasis } from '../ui/Emphasis';
import { Text } from '../ui/Text';
import { Colors } from '../ui/theme';
import { openWebAddress } from './HtmlText';

interface Props extends ComponentProps<typeof Text> {
  children: string;
  areLinksOff?: boolean; // while a press on it means something else
  onHashtag?: (hashtag: string) => void; // makes links of them too
}

const underlined = { textDecorationLine: 'underline', color: Colors.skyblue } as const;

// A plain text from others, whose web addresses can be pressed.
export const LinkedText = ({ children, areLinksOff, onHashtag, ...look }: Props) => (
  <Text {...look}>
    {(onHashtag ? taggedPiecesOf : piecesOf)(children).map(({ words, address, isHashtag }, at) =>
      address || isHashtag ? (
        <Text key={at} style={[look.style, underlined]}>
          <Emphasis
            weight="regular"
            color={Colors.skyblue}
            onPress={areLinksOff ? undefined : () => (address ? openWebAddress(address) : onHashtag?.(words))}
          >
            {words}
          </Emphasis>
        </Text>
      ) : (
        words
      ),
    )}
  </Text>
);
