import { use, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { FieldFrame, FieldsWait, type FieldFrameProps } from './FieldFrame';
import { useFocusable, type Focusable } from './focusable';
import { Icon, type IconName } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, space } from './theme';

export interface PressedFieldProps extends FieldFrameProps {
  placeholder?: string;
  isNarrow?: boolean; // its placeholder needs the icon's room
  disabled?: boolean;
  ref?: Ref<Focusable>;
}

interface Props extends PressedFieldProps {
  text?: string; // its value
  note?: string; // under it
  icon: IconName;
  isOpen: boolean;
  onPress: () => void;
}

// A field whose value is chosen on a sheet.
export function PressedField({
  text,
  note,
  placeholder = 'Select',
  icon,
  isNarrow,
  disabled,
  isOpen,
  onPress,
  ref,
  ...frame
}: Props) {
  const waits = use(FieldsWait);
  const button = useFocusable(ref);
  return (
    <FieldFrame {...frame} isFocused={isOpen}>
      <Pressable
        ref={button}
        role="button"
        aria-label={`${frame.label}: ${text || placeholder}${note ? ` ${note}` : ''}`}
        aria-expanded={isOpen}
        disabled={disabled || waits}
        onPress={onPress}
        style={styles.value}
      >
        <Text look="entry" tone={text ? 'first' : 'third'} lines={note ? 2 : 1} style={styles.words}>
          {text || placeholder}
          <SecondLine note={note} />
        </Text>
        {!(isNarrow && !text) && (
          <Icon
            name={icon}
            size={icon === 'caret-down' ? 16 : 20}
            color={disabled ? Colors.blueGrey2 : Colors.white}
          />
        )}
      </Pressable>
    </FieldFrame>
  );
}

export const SecondLine = ({ note }: { note?: string }) =>
  note ? (
    <>
      {' \n'}
      <Text look="note" tone="second">
        {note}
      </Text>
    </>
  ) : null;

const styles = StyleSheet.create({
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.touch,
    marginVertical: -1,
  },
  words: { flex: 1, minWidth: 0, marginVertical: space.s }, // in a browser a long word would push the icon out
});
