import { useRef, type ReactNode } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';

import { Scroller } from '../../ui/IntoView';
import { Scrolling } from '../../ui/Scrolling';
import { scrollsByKeys } from '../../ui/scrollsByKeys';
import { edge, space } from '../../ui/theme';

interface Props {
  onRefresh?: () => Promise<unknown>; // pulled down at its top
  children: ReactNode;
}

// What scrolls as a whole under the tabs of a tournament: a form, a notice, a few cards.
export function TabPage({ onRefresh, children }: Props) {
  const scroller = useRef<ScrollView>(null);
  return (
    <Scrolling ref={scroller} {...scrollsByKeys} onRefresh={onRefresh} contentContainerStyle={styles.content}>
      <Scroller value={scroller}>{children}</Scroller>
    </Scrolling>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    gap: space.m,
    paddingTop: space.m,
    paddingBottom: space.xl,
    paddingHorizontal: edge,
  },
});
