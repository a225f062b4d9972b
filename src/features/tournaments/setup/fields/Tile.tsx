import { use, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '../../../../ui/Card';
import { FieldsWait } from '../../../../ui/FieldFrame';
import { Text } from '../../../../ui/Text';
import { space } from '../../../../ui/theme';

interface Props {
  title: string;
  left?: ReactNode;
  right?: ReactNode;
  onPress: () => void;
}

// A part of the form that is pressed as a whole.
export function Tile({ title, left, right, onPress }: Props) {
  const waits = use(FieldsWait);
  return (
    <Card onPress={() => waits || onPress()} style={styles.tile}>
      {left}
      <Text look="strong" lines={1} style={styles.title}>
        {title}
      </Text>
      {right}
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 56 },
  title: { flex: 1 },
});
