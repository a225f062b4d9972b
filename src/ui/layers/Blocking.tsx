import { StyleSheet, View } from 'react-native';

import { Button } from '../Button';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { Colors } from '../theme';
import { Layer } from './Layer';
import { useScreenFocus } from './navigation';
import { WaitingCard } from './WaitingCard';

interface Props {
  isOpen: boolean;
  message: string;
  onClose?: () => void; // for what can be left
}

// The screen waits for what must not be interrupted, and only its owner takes this away, unless it can be left. It covers no
// other page, to which a push may lead meanwhile.
export const Blocking = ({ isOpen, message, onClose }: Props) => (
  <Layer isOpen={useScreenFocus() && isOpen} onClose={onClose} label={message} mask="#000000D9">
    {() => (
      <View role="progressbar" aria-label={message} tabIndex={-1} style={styles.place}>
        <WaitingCard>
          <Spinner size={36} color={Colors.active} />
          <Text look="strong" tone={Colors.active} center>
            {message}
          </Text>
          {onClose && <Button title="Back" look="quiet" onPress={onClose} />}
        </WaitingCard>
      </View>
    )}
  </Layer>
);

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    outlineStyle: 'none',
  } as object,
});
