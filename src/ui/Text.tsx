import { Text as NativeText, type TextProps } from 'react-native';

import { textLooks, textTones } from './theme';

interface Props extends TextProps {
  look?: keyof typeof textLooks;
  tone?: keyof typeof textTones | (string & {}); // one of the three strengths, or a colour
  lines?: number; // cut off after these
  center?: boolean;
}

export function Text({ look = 'body', tone = 'first', lines, center, style, ...others }: Props) {
  const color = tone in textTones ? textTones[tone as keyof typeof textTones] : tone;
  return (
    <NativeText
      allowFontScaling={false}
      numberOfLines={lines}
      style={[textLooks[look], { color }, center && { textAlign: 'center' }, style]}
      {...others}
    />
  );
}
