/*
 * Tells that something did not load, and why, with a button to try again. It holds no state: the
 * card stays until the caller stops drawing it.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { Card } from './Card';
import { Icon } from './Icon';
import { Text } from './Text';
import { Colors, space } from './theme';

interface Props {
  title: string; // what did not load
  reason: string;
  onRetry: () => void;
}

/**
 * The alert role surrounds the title and the reason, leaving the icon and the button out of what
 * is announced.
 */
export const FailedCard = ({ title, reason, onRetry }: Props) => (
  <Card style={styles.card}>
    <Icon name="cloud-slash" size={32} color={Colors.blueGrey} />
    <View role="alert" style={styles.words}>
      <Text look="strong" center>
        {title}
      </Text>
      <Text tone="second" center>
        {reason}
      </Text>
    </View>
    <Button title="Try Again" look="outline" size="small" onPress={onRetry} />
  </Card>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: space.xl - space.xs },
  words: { marginTop: space.m, marginBottom: space.l },
});
