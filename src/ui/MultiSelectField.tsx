import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { Buttons } from './Buttons';
import { Chip } from './Chip';
import { Chips } from './Chips';
import { ChoiceSheet, type Choice, type ChoiceSheetProps } from './ChoiceSheet';
import { FieldFrame, FieldsWait } from './FieldFrame';
import { useFocusable } from './focusable';
import { Icon } from './Icon';
import { useLayer } from './layers/useLayer';
import { Pressable } from './Pressable';
import type { PressedFieldProps } from './PressedField';
import { Text } from './Text';
import { Colors, height, space } from './theme';
import { unstarred } from './unstarred';

interface Props<Value> extends PressedFieldProps, ChoiceSheetProps<Value> {
  values: readonly Value[];
  onChange: (values: Value[]) => void;
  titleOf?: (value: Value) => string; // for a tag whose choice hasn't loaded
  closesAtOnce?: boolean; // with each choice
  onAgain?: (choice: Choice<Value>) => void; // without it, a second press takes the choice back
  offersAll?: boolean; // "Select All" and "Remove All"
}

// Several of its choices, shown as tags.
export function MultiSelectField<Value extends string | number>({
  values,
  onChange,
  titleOf = String,
  closesAtOnce,
  onAgain,
  offersAll,
  placeholder = 'Select',
  disabled,
  ref,
  choices,
  sheetTitle,
  isSearchable,
  isLoading,
  failure,
  onOpen,
  ...frame
}: Props<Value>) {
  const sheet = useLayer();
  const isOff = use(FieldsWait) || disabled;
  const button = useFocusable(ref);
  const tags = values.map(
    value => choices.find(one => one.value === value) ?? { value, title: titleOf(value) },
  );
  const remove = (value: Value) => onChange(values.filter(other => other !== value));

  function open() {
    sheet.open();
    onOpen?.();
  }

  function press(choice: Choice<Value>) {
    if (closesAtOnce) sheet.close();
    if (!values.includes(choice.value)) onChange([...values, choice.value]);
    else if (onAgain) onAgain(choice);
    else remove(choice.value);
  }

  function take(all: Value[]) {
    sheet.close();
    onChange([...new Set(all)]);
  }

  return (
    <>
      <FieldFrame {...frame} isFocused={sheet.isOpen}>
        {tags.length > 0 && (
          <Pressable
            tabIndex={-1}
            accessible={false}
            dim={1}
            onPress={isOff ? undefined : open}
            style={styles.tags}
          >
            <Chips>
              {tags.map(({ title, value }) => (
                <Chip key={value} title={title} onRemove={() => isOff || remove(value)} />
              ))}
            </Chips>
          </Pressable>
        )}
        <Pressable
          ref={button}
          role="button"
          aria-label={`${frame.label}: ${tags.map(({ title }) => title).join(', ') || placeholder}`}
          aria-expanded={sheet.isOpen}
          disabled={isOff}
          onPress={open}
          style={[styles.button, tags.length === 0 && styles.fill]}
        >
          <View style={styles.fill}>
            {tags.length === 0 && (
              <Text look="entry" tone="third" lines={1}>
                {placeholder}
              </Text>
            )}
          </View>
          <Icon name="caret-down" size={16} color={disabled ? Colors.blueGrey2 : Colors.white} />
        </Pressable>
      </FieldFrame>
      <ChoiceSheet
        {...{ choices, isSearchable, isLoading, failure }}
        sheetTitle={sheetTitle ?? unstarred(frame.label)}
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        areSeveral
        chosen={values}
        onPress={press}
        foot={
          offersAll && (
            <Buttons>
              <Button
                title="Select All"
                look="quiet"
                onPress={() => take(choices.map(({ value }) => value))}
              />
              <Button title="Remove All" look="quiet" onPress={() => take([])} />
            </Buttons>
          )
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  tags: { flex: 1, paddingVertical: 5, marginLeft: -6 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minWidth: height.touch,
    minHeight: height.touch,
    marginVertical: -1,
  },
  fill: { flex: 1 },
});
