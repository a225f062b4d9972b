import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { Colors, Fonts } from './theme';

interface Props {
  weight?: keyof typeof Fonts;
  color?: string;
  onPress?: () => void; // makes it a link
  children: ReactNode;
}

// Some words within a Text that stand out: they keep its size.
export function Emphasis({ weight = 'medium', onPress, color, children }: Props) {
  const link = onPress && {
    role: 'link' as const,
    onPress,
    onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress(), // a browser leaves the key to us
  };
  return (
    <Text
      allowFontScaling={false}
      style={{ fontFamily: Fonts[weight], color: color ?? (onPress ? Colors.active : Colors.text) }}
      {...link}
    >
      {children}
    </Text>
  );
}
