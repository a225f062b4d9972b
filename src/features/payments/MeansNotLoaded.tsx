import { StyleSheet } from 'react-native';

import { Button } from '../../ui/Button';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';

const listed = (names: string[]) =>
  [names.slice(0, -1).join(', '), names.at(-1)].filter(Boolean).join(' and ');

// Paying stays possible, but nobody pays cash unaware that a pass may have been missed.
export const MeansNotLoaded = ({ names, onRetry }: { names: string[]; onRetry: () => void }) => (
  <Card style={styles.card}>
    <Icon name="cloud-slash" size={20} color={Colors.active} />
    <Text role="alert" look="note" style={styles.words}>
      Your {listed(names)} did not load. The price may not count them.
    </Text>
    <Button title="Try Again" look="outline" size="small" onPress={onRetry} />
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
});
