import { useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { useIsAside } from './stepAside';
import type { WindowProps } from './Window';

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
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ aside: { opacity: 0, pointerEvents: 'none' } });
