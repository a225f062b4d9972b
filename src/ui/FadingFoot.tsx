import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from './Gradient';
import { Colors } from './theme';

export interface FadingProps {
  share?: number; // of the picture's height; a fifth unless told
  children: ReactNode;
}

// The lower part of a picture fades into the page.
export const FadingFoot = ({ share = 0.2, children }: FadingProps) => (
  <View>
    {children}
    <View style={[styles.foot, { height: `${100 * share}%` }]}>
      <Gradient down colors={[`${Colors.bluebg}00`, Colors.bluebg]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
