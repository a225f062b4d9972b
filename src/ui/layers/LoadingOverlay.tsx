import { StyleSheet, View } from 'react-native';

import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { WaitingCard } from './WaitingCard';

// Lies over its owner's content while a request runs, and keeps presses from it.
export const LoadingOverlay = ({ title = 'Please wait …' }: { title?: string }) => (
  <View role="progressbar" aria-label={title} style={styles.overlay}>
    <WaitingCard>
      <Spinner size={30} />
      <Text>{title}</Text>
    </WaitingCard>
  </View>
);

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#101010AA',
  },
});
