/*
 * Lists facts line by line, the label on the left and the value at the right edge, either as plain
 * words or as a status label.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { StatusLabel } from './StatusLabel';
import { Text } from './Text';
import { space } from './theme';

export interface Fact {
  label: string;
  /**
   * An action goes with it: neither is drawn when the value is undefined. An empty string still
   * makes a line.
   */
  value?: string; // without one the line stays away
  isStatus?: boolean;
  action?: ReactNode;
}

/**
 * Keys are positions in the full list, so a line that stays away doesn't shift the keys of those
 * after it.
 */
export const Facts = ({ facts }: { facts: Fact[] }) => (
  <View>
    {facts.map(
      ({ label, value, isStatus, action }, at) =>
        value !== undefined && (
          <View key={at} style={styles.line}>
            <Text tone="second">{label}</Text>
            <View style={styles.value}>
              {isStatus ? <StatusLabel status={value} /> : <Text style={styles.words}>{value}</Text>}
              {action}
            </View>
          </View>
        ),
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.m, minHeight: 28, alignItems: 'center' },
  value: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: space.s },
  words: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
});
