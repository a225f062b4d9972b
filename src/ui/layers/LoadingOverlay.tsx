import { StyleSheet, View } from 'react-native';

import { Spinner } from '../Spinner';
import { Text } from '../Text';

// Lies over its owner's content while a request runs, and keeps presses from it.
export const LoadingOverlay = ({ title = 'Please wait …' }: { title?: string }) => (
  <View role="progressbar" aria-label={title} style={styles.overlay}>
    <Spinner size={30} />
    <Text style={styles.title}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#101010AA',
  },
  title: { lineHeight: 60 },
});
