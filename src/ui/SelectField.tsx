import { use } from 'react';
import { StyleSheet } from 'react-native';

import { FieldFrame, FieldsWait, type FieldFrameProps } from './FieldFrame';
import { Icon } from './Icon';
import { Sheet } from './layers/Sheet';
import { useLayer } from './layers/useLayer';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, radius, space } from './theme';

interface Props<Value> extends FieldFrameProps {
  choices: readonly { title: string; value: Value }[];
  value?: Value;
  onChange: (value: Value) => void;
  placeholder?: string;
  disabled?: boolean;
}

// Its choices lie on a sheet.
export function SelectField<Value extends string | number>({
  choices,
  value,
  onChange,
  placeholder = 'Select',
  disabled,
  ...frame
}: Props<Value>) {
  const sheet = useLayer();
  const waits = use(FieldsWait);
  const chosen = choices.find(choice => choice.value === value);
  return (
    <>
      <FieldFrame {...frame} isFocused={sheet.isOpen}>
        <Pressable
          role="button"
          aria-label={`${frame.label}: ${chosen?.title ?? placeholder}`}
          aria-expanded={sheet.isOpen}
          disabled={disabled || waits}
          onPress={sheet.open}
          style={styles.value}
        >
          <Text look="entry" tone={chosen ? 'first' : 'third'} lines={1} style={styles.words}>
            {chosen?.title ?? placeholder}
          </Text>
          <Icon name="caret-down" size={16} color={disabled ? Colors.blueGrey2 : Colors.white} />
        </Pressable>
      </FieldFrame>
      <Sheet isOpen={sheet.isOpen} onClose={sheet.close} title={frame.label}>
        {choices.map(choice => (
          <Pressable
            key={choice.value}
            role="radio"
            aria-checked={choice === chosen}
            onPress={() => {
              sheet.close();
              onChange(choice.value);
            }}
            style={[styles.choice, choice === chosen && styles.chosen]}
          >
            <Text look="strong" style={styles.words}>
              {choice.title}
            </Text>
            {choice === chosen && <Icon name="check" size={20} color={Colors.active} />}
          </Pressable>
        ))}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.touch,
    marginVertical: -1,
  },
  words: { flex: 1 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.touch,
    paddingHorizontal: space.m,
    marginHorizontal: -space.m,
    borderRadius: radius.field,
  },
  chosen: { backgroundColor: Colors.opwhite },
});
