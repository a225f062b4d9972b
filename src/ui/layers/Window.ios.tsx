import { useLayoutEffect, type ComponentType, type Context, type ReactNode } from 'react';
import { Keyboard, Modal, ScrollView, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { useIsAside } from './stepAside';
import type { WindowProps } from './Window';

// As in a Modal, what scrolls in a layer is no part of what scrolls around its owner: a list that took itself for a
// part of another would not scroll at all. The types know neither.
const OutsideLists = (Modal as unknown as { Context: ComponentType<{ children: ReactNode }> }).Context;
const InScroller = (ScrollView as unknown as { Context: Context<null> }).Context;

// iOS shows no Modal beside one that is open or still closing: a question over a sheet would stay invisible.
export function Window({ label, onBack, children }: WindowProps) {
  const isAside = useIsAside();
  useLayoutEffect(() => Keyboard.dismiss(), []); // that of the screen behind would stay, and cover the layer
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isAside}>
      <View
        role="dialog"
        aria-label={label}
        aria-modal={!isAside}
        onAccessibilityEscape={onBack}
        style={[StyleSheet.absoluteFill, isAside && styles.aside]}
      >
        <OutsideLists>
          <InScroller value={null}>{children}</InScroller>
        </OutsideLists>
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ aside: { opacity: 0, pointerEvents: 'none' } });
