import type { ComponentProps } from 'react';

import { piecesOf } from '../rules/links';
import { Emphasis } from '../ui/Emphasis';
import { Text } from '../ui/Text';
import { Colors } from '../ui/theme';
import { openWebAddress } from './HtmlText';

interface Props extends ComponentProps<typeof Text> {
  children: string;
  areLinksOff?: boolean; // while a press on it means something else
}

const underlined = { textDecorationLine: 'underline', color: Colors.skyblue } as const;

// A plain text from others, whose web addresses can be pressed.
export const LinkedText = ({ children, areLinksOff, ...look }: Props) => (
  <Text {...look}>
    {piecesOf(children).map(({ words, address }, at) =>
      address ? (
        <Text key={at} style={[look.style, underlined]}>
          <Emphasis
            weight="regular"
            color={Colors.skyblue}
            onPress={areLinksOff ? undefined : () => openWebAddress(address)}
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
