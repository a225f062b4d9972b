import { Text as NativeText, type TextProps } from 'react-native';

import { textLooks, textTones } from './theme';

interface Props extends TextProps {
  look?: keyof typeof textLooks;
  tone?: keyof typeof textTones | (string & {}); // one of the three strengths, or a colour
  lines?: number; // cut off after these
  center?: boolean;
  level?: 1 | 2; // of a heading; the first is PageTitle's
  'aria-live'?: 'polite';
}

export function Text({ look = 'body', tone = 'first', lines, center, level = 2, style, ...others }: Props) {
  const color = tone in textTones ? textTones[tone as keyof typeof textTones] : tone;
  return (
    <NativeText
      allowFontScaling={false}
      numberOfLines={lines}
      style={[textLooks[look], { color }, center && { textAlign: 'center' }, style]}
      accessibilityLiveRegion={others['aria-live']} // on phones a text knows only this name for it
      {...(others.role === 'heading' && { 'aria-level': level })}
      {...others}
    />
  );
}
