import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import type { GradientProps } from './Gradient';
import { Colors } from './theme';

// The browser's own gradient is there with the first drawing, without measuring.
export function Gradient({ colors = Colors.gradient1, down, share = 1 }: GradientProps) {
  const { width, height } = useWindowDimensions();
  const angle = down ? Math.PI : Math.PI - Math.atan(width / (height * share));
  const backgroundImage = `linear-gradient(${angle}rad, ${colors.join()})`;
  return <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none', backgroundImage } as ViewStyle]} />;
}
