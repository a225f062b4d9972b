import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { height as heights } from './theme';

interface Props extends Omit<PressableProps, 'children' | 'style'> {
  label?: string; // spoken where the content has no words
  width?: number; // as drawn
  height?: number;
  dim?: number; // how much of it shows while pressed
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const missing = (length: number) => Math.max(0, (heights.touch - length) / 2);

// What is drawn smaller than a fingertip takes a fingertip's room all the same, without moving its neighbours.
export function Touch({
  label,
  width = heights.touch,
  height = heights.touch,
  dim = 0.7,
  style,
  children,
  ...others
}: Props) {
  const [across, along] = [missing(width), missing(height)];
  const room = {
    paddingHorizontal: across,
    marginHorizontal: -across,
    paddingVertical: along,
    marginVertical: -along,
  };
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [room, pressed && { opacity: dim }, style]}
      {...others}
    >
      {children}
    </Pressable>
  );
}
