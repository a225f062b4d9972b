import type { ReactNode, Ref } from 'react';
import {
  Platform,
  // eslint-disable-next-line no-restricted-imports -- the one place that wraps it
  Pressable as NativePressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import { fellThrough, hold } from './fellThrough';

export interface Props extends Omit<PressableProps, 'children' | 'style'> {
  dim?: number; // how much of it shows while pressed
  'aria-pressed'?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  children?: ReactNode;
}

// React Native Web would wait until a quick tap is over. Phones don't wait, and their types don't know the option.
const atOnce = { delayPressIn: 0 };

// On an iPhone, Safari would also open its own menu of the picture that is pressed long.
const withoutMenu = Platform.OS === 'web' && ({ WebkitTouchCallout: 'none' } as object);

// All that can be pressed is one of these: it shows the finger at the touch, and takes no tap meant for another page.
export function Pressable({ dim = 0.7, style, onPress, onPressIn, onLongPress, ...others }: Props) {
  return (
    <NativePressable
      {...atOnce}
      {...(Platform.OS !== 'web' && { 'aria-selected': others['aria-pressed'] })} // phones know only this one
      {...others}
      onPressIn={event => {
        hold(false);
        onPressIn?.(event);
      }}
      onLongPress={
        onLongPress &&
        (event => {
          hold(true);
          onLongPress(event);
        })
      }
      onPress={event => (fellThrough(event, others['aria-label']) ? undefined : onPress?.(event))}
      style={({ pressed }) => [onLongPress && withoutMenu, style, pressed && onPress && { opacity: dim }]}
    />
  );
}
