import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, radius, space } from './theme';
import { Touch } from './Touch';

interface Props {
  label: string; // spoken, and written beside the box unless there are children, or null for none
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  boxAtEnd?: boolean; // right of the text
  children?: ReactNode; // a text that may hold links
}

export function Checkbox({ label, isTicked, onChange, boxAtEnd, children }: Props) {
  const change = () => onChange(!isTicked);
  return (
    <View style={[styles.row, boxAtEnd && styles.reversed]}>
      <Touch role="checkbox" label={label} aria-checked={isTicked} width={22} height={22} onPress={change}>
        <Tick isTicked={isTicked} />
      </Touch>
      {children !== null && (
        <Pressable tabIndex={-1} accessible={false} style={styles.text} onPress={change}>
          {children ?? <Text tone="second">{label}</Text>}
        </Pressable>
      )}
    </View>
  );
}

// The box alone, for a row that is pressed as a whole.
export const Tick = ({ isTicked }: Pick<Props, 'isTicked'>) => (
  <View style={[styles.box, isTicked && styles.ticked]}>{isTicked && <Icon name="check" size={16} />}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  reversed: { flexDirection: 'row-reverse' },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.cell,
    borderColor: Colors.opwhite2,
    backgroundColor: Colors.background,
  },
  ticked: { borderColor: Colors.active, backgroundColor: Colors.active },
  text: { flex: 1, paddingTop: 1 },
});
