import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldsWait } from '../../../ui/FieldFrame';
import { space } from '../../../ui/theme';

// The choices stand still while they are paid for: the page must show the amount that the gateway asks for.
export const Settled = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <FieldsWait value={when}>
    <View style={[styles.choices, when && styles.still]}>{children}</View>
  </FieldsWait>
);

const styles = StyleSheet.create({ choices: { gap: space.m }, still: { pointerEvents: 'none' } });
