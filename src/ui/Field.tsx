/*
 * Wraps a text input in the common frame with its label, tip and error. The text belongs to the
 * caller, and the focus is kept here to light up the frame. With digits set, typed text is
 * filtered and cut before onChange hears of it.
 */
import { use, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { clearEdge } from './clearEdge';
import { FieldFrame, FieldsWait, type FieldFrameProps } from './FieldFrame';
import { Colors, Fonts, height, space } from './theme';
import { typedDigits, type Digits } from './typedDigits';

interface Props extends FieldFrameProps, Omit<TextInputProps, 'onChange' | 'value'> {
  value: string;
  onChange: (value: string) => void;
  digits?: Digits; // nothing else can be entered
  left?: ReactNode;
  right?: ReactNode;
  ref?: Ref<TextInput>;
}

export function Field({
  label,
  isLabelHidden,
  tip,
  error,
  value,
  onChange,
  digits,
  maxLength,
  left,
  right,
  onFocus,
  onBlur,
  style,
  ...others
}: Props) {
  const [isFocused, setFocused] = useState(false);
  // Makes the input read-only while the form is being saved. The remaining props are spread after
  // it, so a caller's own readOnly takes its place.
  const waits = use(FieldsWait);
  // With a maxLength of 6 and a value of 8 characters the limit is 8, and it shrinks with the text
  // until it is back at 6.
  const longest = maxLength && Math.max(maxLength, value.length); // or iOS lets nobody shorten a longer text

  // Filters first and cuts second: '560 001' has 7 characters, but its 6 digits all fit a limit of
  // 6. Without a limit slice keeps everything.
  const enterDigits = (text: string) => onChange(typedDigits(text, digits).slice(0, longest));

  return (
    <FieldFrame label={label} isLabelHidden={isLabelHidden} tip={tip} error={error} isFocused={isFocused}>
      {left}
      <TextInput
        aria-label={label}
        allowFontScaling={false}
        value={value}
        readOnly={waits}
        onChangeText={digits ? enterDigits : onChange}
        inputMode={digits ? 'numeric' : undefined}
        placeholderTextColor={Colors.blueGrey}
        selectionColor={Colors.active}
        onFocus={event => {
          // The caller's focus handlers are taken out of the other props and called from here;
          // left among them, they would replace these and the frame would miss the change.
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.input, others.multiline && styles.long, style]}
        {...(error !== undefined && { 'aria-invalid': true })}
        {...others}
        maxLength={digits && value.length !== longest ? undefined : longest} // it would cut '560 001' before the blank is out
        scrollEnabled={false} // iOS brings only what doesn't scroll by itself above the keyboard
      />
      {right}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: height.touch,
    marginVertical: -1, // lies over the frame's border
    paddingVertical: space.s,
    fontFamily: Fonts.regular,
    fontSize: 16, // a smaller one makes Safari zoom in
    color: Colors.text,
    outlineStyle: 'none',
  } as object,
  long: { ...clearEdge(space.s), minHeight: 96, textAlignVertical: 'top' },
});
