import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, radius, space } from '../theme';

// Keeps what is said while one waits apart from the words of the page behind.
export const WaitingCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    maxWidth: '90%',
    alignItems: 'center',
    gap: space.l,
    padding: space.xl,
    borderRadius: radius.card,
    backgroundColor: Colors.card,
  },
});
