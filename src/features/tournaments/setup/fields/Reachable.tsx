import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFocusable, type Focusable } from '../../../../ui/focusable';
import { space } from '../../../../ui/theme';

// A part of the form that is no field, and to which a refusal can scroll all the same: to its end, where its button is.
export function Reachable({ ref, children }: { ref: Ref<Focusable>; children: ReactNode }) {
  const end = useFocusable(ref);
  return (
    <View style={styles.part}>
      {children}
      <View ref={end} collapsable={false} style={styles.end} />
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: space.m },
  end: { position: 'absolute', bottom: 0, width: 1, height: 1 },
});
