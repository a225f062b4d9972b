import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { space } from './theme';

interface Props {
  title: string;
  badge?: ReactNode; // beside the title
  action?: ReactNode; // at the right
  children?: ReactNode;
}

export const Section = ({ title, badge, action, children }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <View style={styles.title}>
        <Text role="heading" look="heading" lines={1} style={styles.words}>
          {title}
        </Text>
        {badge}
      </View>
      {action}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: space.m, marginTop: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flexShrink: 1 },
});
