import { createContext, use, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Captured } from './captured';
import { Pressable } from './Pressable';
import { Colors, radius, space } from './theme';

interface Props {
  onPress?: () => void;
  onLongPress?: () => void;
  label?: string; // spoken when it can be pressed; its texts otherwise
  hasButtons?: boolean; // of its own: then its CardTitle stands for the card where it is spoken or reached by keys
  flush?: boolean; // the content reaches the card's edges
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>; // of a card whose picture is taken
  children: ReactNode;
}

const Press = createContext<Pick<Props, 'label' | 'onPress' | 'onLongPress'>>({});

export function Card({ onPress, onLongPress, label, hasButtons, flush, style, ref, children }: Props) {
  const look = [styles.card, !flush && styles.inside, style];
  const inside = ref ? <Captured value>{children}</Captured> : children;
  if (!onPress)
    return (
      <View ref={ref} style={look}>
        {inside}
      </View>
    );
  const button = hasButtons
    ? { accessible: false, tabIndex: -1 as const }
    : { role: 'button' as const, 'aria-label': label };
  return (
    <Press value={hasButtons ? { label, onPress, onLongPress } : {}}>
      <Pressable ref={ref} {...button} onPress={onPress} onLongPress={onLongPress} style={look}>
        {inside}
      </Pressable>
    </Press>
  );
}

// The part of a card with buttons that is no button of these.
export function CardTitle({ children }: { children: ReactNode }) {
  const { label, onPress, onLongPress } = use(Press);
  if (!onPress) return children;
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} onLongPress={onLongPress}>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: Colors.card },
  inside: { padding: space.m },
});
