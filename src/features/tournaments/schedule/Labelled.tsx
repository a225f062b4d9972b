import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldError, FieldLabel } from '../../../ui/FieldFrame';
import { useFocusable, type Focusable } from '../../../ui/focusable';
import { space } from '../../../ui/theme';

interface Props {
  label: string;
  tip?: string;
  action?: ReactNode; // at the label's right
  error?: string;
  ref?: Ref<Focusable>;
  children?: ReactNode;
}

// What stands in the form under a label without being a field itself.
export function Labelled({ label, tip, action, error, ref, children }: Props) {
  const whole = useFocusable(ref);
  return (
    <View ref={whole} collapsable={false} role="group" aria-label={label} tabIndex={-1} style={styles.whole}>
      <View style={styles.head}>
        <View style={styles.label}>
          <FieldLabel label={label} tip={tip} />
        </View>
        {action}
      </View>
      {children}
      <FieldError error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { gap: space.xs + 2, outlineStyle: 'none' } as object,
  head: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m },
  label: { flex: 1 },
});
