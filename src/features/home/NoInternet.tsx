import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isOnline, watchNetwork } from '../../platform/network';
import { Button } from '../../ui/Button';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Text } from '../../ui/Text';
import { Colors, edge, space } from '../../ui/theme';

// Lies over the page while there is no network. Closed, it stays away until the network goes anew.
export function NoInternet({ onReturn }: { onReturn: () => void }) {
  const [isVisible, setVisible] = useState(false);
  const wasConnected = useRef(true);

  const hear = useEffectEvent((isConnected: boolean) => {
    if (isConnected === wasConnected.current) return;
    wasConnected.current = isConnected;
    setVisible(!isConnected);
    if (isConnected) onReturn();
  });

  useEffect(() => {
    const told = (isConnected: boolean) => hear(isConnected);
    isOnline().then(told);
    return watchNetwork(told);
  }, []);

  if (!isVisible) return null;
  return (
    <View style={styles.veil}>
      <View style={styles.close}>
        <IconButton icon="x-circle" label="Close" size={30} onPress={() => setVisible(false)} />
      </View>
      <Card style={styles.card}>
        <Icon name="cloud-slash" size={48} color={Colors.light_blueGrey} />
        <View role="alert" style={styles.words}>
          <Text look="heading" center>
            No Internet Connection
          </Text>
          <Text tone="second" center>
            Ensure proper network connection to see the live data
          </Text>
        </View>
        <Button
          title="Try Again"
          look="outline"
          size="small"
          onPress={() => isOnline().then(isConnected => setVisible(!isConnected))}
        />
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: edge,
    backgroundColor: '#000000CC',
  },
  close: { position: 'absolute', top: space.l, right: edge },
  card: { alignItems: 'center', gap: space.l, paddingVertical: space.xl },
  words: { gap: space.xs },
});
