import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors, radius, space } from './theme';

interface Props {
  onPress?: () => void;
  label?: string; // spoken when it can be pressed; its texts otherwise
  hasButtons?: boolean; // of its own: a screen reader reaches them too
  flush?: boolean; // the content reaches the card's edges
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Card({ onPress, label, hasButtons, flush, style, children }: Props) {
  const look = [styles.card, !flush && styles.inside, style];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessible={!hasButtons}
      onPress={onPress}
      style={({ pressed }) => [look, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: Colors.card },
  inside: { padding: space.m },
  pressed: { opacity: 0.7 },
});
