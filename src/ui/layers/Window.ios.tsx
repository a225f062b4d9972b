import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { WindowProps } from './Window';

// iOS shows no Modal beside one that is open or still closing: a question over a sheet would stay invisible.
export const Window = ({ label, onBack, children }: WindowProps) => (
  <FullWindowOverlay>
    <View
      role="dialog"
      aria-label={label}
      aria-modal
      onAccessibilityEscape={onBack}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  </FullWindowOverlay>
);
