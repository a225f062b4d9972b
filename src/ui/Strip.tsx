import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { edge, space } from './theme';

interface Props {
  gap?: number;
  ref?: Ref<ScrollView>;
  children: ReactNode;
}

// What lies side by side and scrolls out to the edges of the window.
export const Strip = ({ gap = space.m, ref, children }: Props) => (
  <ScrollView
    ref={ref}
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={stripStyles.strip}
    contentContainerStyle={[stripStyles.content, { gap }]}
  >
    {children}
  </ScrollView>
);

export const stripStyles = StyleSheet.create({
  // The content of a screen is 90 % of the window wide: this takes back the 5 % on either side.
  strip: { flexGrow: 0, marginHorizontal: `${-500 / 90}%` },
  content: { paddingHorizontal: edge },
});
