import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';

export const codeLength = 6;

interface Props {
  code: string;
  onChange: (code: string) => void;
  isReady: boolean; // takes the focus whenever it becomes so
}

// One field lies unseen over its six cells, so that a pasted or suggested code fills them all.
export function CodeField({ code, onChange, isReady }: Props) {
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);

  useEffect(() => {
    if (!isReady) return;
    const timer = setTimeout(() => field.current?.focus(), 250); // once the screen has come to rest
    return () => clearTimeout(timer);
  }, [isReady]);

  const at = Math.min(code.length, codeLength - 1);
  return (
    <View style={styles.cells}>
      {Array.from({ length: codeLength }, (_, index) => (
        <View key={index} style={[styles.cell, isFocused && index === at && styles.current]}>
          {isFocused && index === code.length && <View style={styles.caret} />}
          <Text look="title">{code[index]}</Text>
        </View>
      ))}
      <TextInput
        ref={field}
        aria-label="Code"
        value={code}
        onChangeText={text => onChange(text.replace(/\D/g, '').slice(0, codeLength))}
        selection={{ start: code.length, end: code.length }}
        inputMode="numeric"
        autoComplete="one-time-code"
        selectionColor="transparent" // not `caretHidden`, with which Android offers no "Paste"
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: space.s },
  cell: {
    flex: 1,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.field,
    backgroundColor: Colors.background,
  },
  current: { borderColor: Colors.active },
  caret: { position: 'absolute', width: 2, height: 24, backgroundColor: Colors.active },
  // iOS gives no touches to what can't be seen at all: no press would bring the keyboard back.
  field: { ...StyleSheet.absoluteFill, opacity: 0.02, color: 'transparent', fontSize: 16 },
});
