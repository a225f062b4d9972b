/*
 * Draws a single entry box whose text belongs to the parent: value comes in, each edit goes out
 * through onChange, and nothing is parsed or checked on the way. Its one piece of state is whether
 * the box has focus, and that decides only the placeholder.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { FigureInput } from '../../ui/FigureInput';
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
    <FigureInput
      aria-label={label}
      inputMode={inputMode}
      readOnly={readOnly}
      value={value}
      placeholder={isFocused ? '' : '-'}
      placeholderTextColor={Colors.light_blueGrey}
      onChangeText={onChange}
      onFocus={() => {
        setFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        // Without this an empty box would not get its dash back once it is left.
        setFocused(false);
        onBlur?.();
      }}
      style={[styles.field, { height }]}
    />
  );
}

const styles = StyleSheet.create({
  field: { borderColor: Colors.opwhite2, fontFamily: Fonts.semiBold, fontSize: 18 },
});
