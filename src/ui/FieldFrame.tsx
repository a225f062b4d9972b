import { createContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { InfoTip } from './InfoTip';
import { Text } from './Text';
import { Colors, height, radius, space } from './theme';

export interface FieldFrameProps {
  label: string; // spoken, and written above unless hidden
  isLabelHidden?: boolean;
  tip?: string; // explains it, behind a mark beside the label
  error?: string;
}

interface Props extends FieldFrameProps {
  isFocused?: boolean;
  children: ReactNode;
}

// While a form is being saved its fields take no change: it would be lost.
export const FieldsWait = createContext(false);

export const FieldFrame = ({ label, isLabelHidden, tip, error, isFocused, children }: Props) => (
  <View style={styles.field}>
    {!isLabelHidden && <FieldLabel label={label} tip={tip} />}
    <View style={[styles.box, isFocused && styles.focused, error !== undefined && styles.wrong]}>
      {children}
    </View>
    <FieldError error={error} />
  </View>
);

// Not spoken: the field itself has this name.
export const FieldLabel = ({ label, tip }: Pick<FieldFrameProps, 'label' | 'tip'>) => (
  <View style={styles.label}>
    <Text aria-hidden tone="second" style={styles.words}>
      {label}
    </Text>
    <InfoTip about={label} text={tip} />
  </View>
);

export const FieldError = ({ error }: Pick<FieldFrameProps, 'error'>) =>
  error !== undefined && (
    <Text role="alert" look="note" tone={Colors.deactivate}>
      {error}
    </Text>
  );

const styles = StyleSheet.create({
  field: { gap: space.xs + 2 },
  label: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flexShrink: 1 },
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
