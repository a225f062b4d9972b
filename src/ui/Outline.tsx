import { View, type DimensionValue } from 'react-native';

import { Colors } from './theme';

interface Props {
  width?: DimensionValue;
  height?: number;
  round?: number; // corners; half its height unless told
}

// One part of what will come: a line of text, or a face.
export const Outline = ({ width = '100%', height = 10, round }: Props) => (
  <View style={{ width, height, borderRadius: round ?? height / 2, backgroundColor: Colors.opwhite }} />
);
