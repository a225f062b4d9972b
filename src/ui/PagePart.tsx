import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface Props {
  height: number; // until it was drawn once
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

// A section of a long page. Phones keep what they have drawn, and need nothing for it.
export const PagePart = ({ style, children }: Props) => <View style={style}>{children}</View>;
