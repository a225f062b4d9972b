import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { wantsStillness } from './motion';

// The browser moves it by itself, also while scripts are busy.
export const Pulse = ({ children }: { children: ReactNode }) => (
  <View style={!wantsStillness() && styles.breathing}>{children}</View>
);

const styles = StyleSheet.create({
  breathing: {
    animationKeyframes: { from: { transform: 'scale(0.9)' }, to: { transform: 'scale(1.1)' } },
    animationDirection: 'alternate',
    animationDuration: '500ms',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
