import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { space } from './theme';

interface Props {
  title: string;
  isMinor?: boolean; // a part of another one, or a step of a form
  note?: string; // under the title
  badge?: ReactNode; // beside the title
  action?: ReactNode; // at the right
  children?: ReactNode;
}

export const Section = ({ title, isMinor, note, badge, action, children }: Props) => (
  <View style={isMinor ? styles.minor : styles.section}>
    <View style={styles.head}>
      <View style={styles.title}>
        <Text role="heading" look={isMinor ? 'strong' : 'heading'} lines={1} style={styles.words}>
          {title}
        </Text>
        {badge}
      </View>
      {action}
    </View>
    {note !== undefined && (
      <Text look="note" tone="third" style={styles.note}>
        {note}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: space.m, marginTop: space.m },
  minor: { gap: space.m, marginTop: space.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  note: { marginTop: -space.m, marginBottom: -space.xs },
  words: { flexShrink: 1 },
});
