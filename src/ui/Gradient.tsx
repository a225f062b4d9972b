import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Colors } from './theme';

export interface GradientProps {
  colors?: readonly [string, string, ...string[]];
  down?: boolean; // from top to bottom, otherwise from the top left corner to the bottom right one
  share?: number; // how much of the window's height it covers
}

// Fills the place that it lies in.
export const Gradient = ({ colors = Colors.gradient1, down }: GradientProps) => (
  <LinearGradient
    pointerEvents="none"
    colors={colors}
    start={{ x: 0, y: 0 }}
    end={{ x: down ? 0 : 1, y: 1 }}
    style={StyleSheet.absoluteFill}
  />
);
