import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { Colors, Fonts } from '../../ui/theme';

interface Props {
  label: string; // spoken
  value: string;
  readOnly: boolean;
  height?: number;
  inputMode?: 'numeric' | 'decimal';
  onChange: (typed: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

// One side of a set. Empty, it shows a dash until the finger is in it.
export function ScoreField({
  label,
  value,
  readOnly,
  height = 45,
  inputMode = 'numeric',
  onChange,
  onFocus,
  onBlur,
}: Props) {
  const [isFocused, setFocused] = useState(false);
  return (
    <TextInput
      aria-label={label}
      inputMode={inputMode}
      allowFontScaling={false}
      selectTextOnFocus
      readOnly={readOnly}
      value={value}
      placeholder={isFocused ? '' : '-'}
      placeholderTextColor={Colors.light_blueGrey}
      selectionColor={Colors.active}
      onChangeText={onChange}
      onFocus={() => {
        setFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        setFocused(false);
        onBlur?.();
      }}
      style={[styles.field, { height }, isFocused && styles.focused]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    padding: 0,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.opwhite2,
    backgroundColor: Colors.background,
    color: Colors.text,
    fontFamily: Fonts.semiBold,
    fontSize: 18,
    textAlign: 'center',
    outlineStyle: 'none',
  } as object,
  focused: { borderWidth: 2, borderColor: Colors.active },
});
