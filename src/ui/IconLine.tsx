import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { Colors, space } from './theme';

interface Props {
  icon: IconName;
  small?: boolean; // on a card
  large?: boolean; // what a page tells first
  lines?: number;
  children: ReactNode;
}

// A fact behind its sign: where, when, how much.
export const IconLine = ({ icon, small, large, lines = 2, children }: Props) => (
  <View style={styles.line}>
    <Icon name={icon} size={small ? 14 : large ? 20 : 16} color={Colors.light_blueGrey} />
    <Text
      look={small ? 'note' : undefined}
      tone={large ? 'first' : 'second'}
      lines={lines}
      style={styles.words}
    >
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flexShrink: 1 },
});
