import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../ui/theme';

interface Props {
  untitled?: boolean;
  children: ReactNode;
}

// Keeps sections 24 apart. A title brings half of that itself.
export const Block = ({ untitled, children }: Props) => (
  <View style={untitled ? styles.untitled : styles.titled}>{children}</View>
);

const styles = StyleSheet.create({
  untitled: { marginTop: space.xl },
  titled: { marginTop: space.m },
});
