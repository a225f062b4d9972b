/*
 * Gives each child in a row an equal share of the width; a child that is null or false takes no
 * share, so the others widen.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from './theme';

// Buttons side by side, all equally wide.
export const Buttons = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {Children.map(children, button => button && <View style={styles.part}>{button}</View>)}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  part: { flex: 1 },
});
