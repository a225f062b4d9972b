import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AboveKeyboard } from './AboveKeyboard';
import { Picture } from './Picture';
import { Colors, edge, space } from './theme';

interface Props {
  art: ComponentProps<typeof Picture>['art'];
  over?: ReactNode; // keeps its place while the rest scrolls
  children: ReactNode;
}

// A court by night, and at its foot what there is to do.
export function Scene({ art, over, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <AboveKeyboard style={styles.scene}>
      <Picture art={art} style={StyleSheet.absoluteFill} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + space.xxl }]}
      >
        {children}
      </ScrollView>
      {over}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: Colors.bluebg },
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: edge },
});
