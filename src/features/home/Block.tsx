import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../ui/theme';

// Keeps sections 24 apart. A title brings half of that itself.
export const Block = ({ untitled, children }: { untitled?: boolean; children: ReactNode }) => (
  <View style={untitled ? styles.untitled : styles.titled}>{children}</View>
);

const styles = StyleSheet.create({
  untitled: { marginTop: space.xl },
  titled: { marginTop: space.m },
});
