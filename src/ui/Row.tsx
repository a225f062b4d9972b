import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, space } from './theme';

interface Props {
  title: string;
  note?: ReactNode; // under the title
  left?: ReactNode;
  right?: ReactNode; // a row that can be pressed has an arrow there, one that can be picked a circle
  isPicked?: boolean;
  onPress?: () => void;
}

export function Row({ title, note, left, right, isPicked, onPress }: Props) {
  const content = (
    <>
      {left}
      <View style={styles.words}>
        <Text look="strong" lines={1}>
          {title}
        </Text>
        {typeof note === 'string' ? (
          <Text look="note" tone="third" lines={2}>
            {note}
          </Text>
        ) : (
          note
        )}
      </View>
      {right ?? (onPress && <Mark isPicked={isPicked} />)}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable role="button" aria-pressed={isPicked} onPress={onPress} style={styles.row}>
      {content}
    </Pressable>
  );
}

function Mark({ isPicked }: Pick<Props, 'isPicked'>) {
  if (isPicked === undefined) return <Icon name="caret-right" size={16} color={Colors.blueGrey} />;
  return isPicked ? (
    <Icon name="check-circle" filled color={Colors.active} />
  ) : (
    <Icon name="circle" color={Colors.blueGrey} />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row,
    paddingVertical: space.m,
  },
  words: { flex: 1 },
});
