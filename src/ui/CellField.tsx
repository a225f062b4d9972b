import { use, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { FieldsWait } from './FieldFrame';
import { FigureInput } from './FigureInput';
import { Text } from './Text';
import { Colors, Fonts, height } from './theme';

interface Props {
  label: string; // spoken
  caption: string; // above it while it has the focus: the start of its row may be out of sight
  value: string;
  onChange: (value: string) => void;
  isNumber?: boolean;
  maxLength?: number;
}

// An iPhone's number pads have no minus, in its browser neither.
const isIphone = Platform.OS === 'ios' || (Platform.OS === 'web' && navigator.userAgent.includes('iPhone'));
export const signedNumbers = isIphone ? 'numbers-and-punctuation' : 'numeric';

// A field in a table. What it holds is replaced by typing, and an empty one counts as 0.
export function CellField({ label, caption, value, onChange, isNumber, maxLength }: Props) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={styles.place}>
      <FigureInput
        aria-label={label}
        autoCorrect={false}
        keyboardType={isNumber ? signedNumbers : 'default'}
        maxLength={maxLength && Math.max(maxLength, value.length)} // Android would cut a longer figure
        value={value}
        readOnly={use(FieldsWait)}
        placeholder="0"
        placeholderTextColor={Colors.blueGrey}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.field}
      />
      {isFocused && (
        <View aria-hidden style={styles.above}>
          <Text lines={1} style={styles.caption}>
            {caption}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, maxWidth: 96, alignItems: 'center' },
  above: { position: 'absolute', top: -12, width: 140, alignItems: 'center', pointerEvents: 'none' },
  caption: { maxWidth: '100%', fontSize: 10, lineHeight: 12 },
  field: {
    width: '100%',
    height: height.touch,
    borderColor: Colors.borderColor,
    fontFamily: Fonts.medium,
    fontSize: 16, // a smaller one makes Safari zoom in
  },
});
