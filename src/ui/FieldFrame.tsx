import { createContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { Colors, height, radius, space } from './theme';

export interface FieldFrameProps {
  label: string; // spoken, and written above unless hidden
  isLabelHidden?: boolean;
  error?: string;
}

interface Props extends FieldFrameProps {
  isFocused?: boolean;
  children: ReactNode;
}

// While a form is being saved its fields take no change: it would be lost.
export const FieldsWait = createContext(false);

export const FieldFrame = ({ label, isLabelHidden, error, isFocused, children }: Props) => (
  <View style={styles.field}>
    {!isLabelHidden && (
      <Text aria-hidden tone="second">
        {label}
      </Text>
    )}
    <View style={[styles.box, isFocused && styles.focused, error !== undefined && styles.wrong]}>
      {children}
    </View>
    {error !== undefined && (
      <Text role="alert" look="note" tone={Colors.deactivate}>
        {error}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: space.xs + 2 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.button,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: radius.field,
    borderColor: Colors.line,
    backgroundColor: Colors.background,
  },
  focused: { borderColor: Colors.active },
  wrong: { borderColor: Colors.red },
});
