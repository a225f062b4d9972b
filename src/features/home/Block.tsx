import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { drawnWhenNear } from '../../ui/drawnWhenNear';
import { edge, space } from '../../ui/theme';

// Keeps sections 24 apart. A title brings half of that itself.
export const Block = ({ untitled, children }: { untitled?: boolean; children: ReactNode }) => (
  <View style={untitled ? styles.untitled : styles.titled}>{children}</View>
);

const styles = StyleSheet.create({
  untitled: { marginTop: space.xl, paddingHorizontal: edge },
  titled: { marginTop: space.m, paddingHorizontal: edge, ...drawnWhenNear(260) },
});
