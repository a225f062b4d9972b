import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from './Gradient';
import { Colors } from './theme';

// The lower fifth of a picture fades into the page.
export const FadingFoot = ({ children }: { children: ReactNode }) => (
  <View>
    {children}
    <View style={styles.foot}>
      <Gradient down colors={[`${Colors.bluebg}00`, Colors.bluebg]} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '20%' },
});
