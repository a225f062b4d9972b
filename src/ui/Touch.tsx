import { View } from 'react-native';

import { Pressable, type Props as PressableProps } from './Pressable';
import { height as heights } from './theme';

interface Props extends PressableProps {
  label?: string; // spoken where the content has no words
  width?: number; // as drawn
  height?: number;
}

const missing = (length: number) => Math.max(0, (heights.touch - length) / 2);

// What is drawn smaller than a fingertip takes a fingertip's room all the same, without moving its neighbours.
export function Touch({ label, width = heights.touch, height = heights.touch, style, ...others }: Props) {
  const [across, along] = [missing(width), missing(height)];
  const room = {
    paddingHorizontal: across,
    marginHorizontal: -across,
    paddingVertical: along,
    marginVertical: -along,
  };
  // What opens nothing is no button.
  if (!others.onPress && !others.onLongPress) return <View style={[room, style]}>{others.children}</View>;
  return <Pressable role="button" aria-label={label} style={[room, style]} {...others} />;
}
