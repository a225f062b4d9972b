import { useWindowDimensions } from 'react-native';

import { space } from '../../../ui/theme';
import type { BoardSize } from '../Board';

// Four faces share a card's width: the board uses the first two of their columns.
export function useSeatSize(): BoardSize {
  const face = 45;
  const width = 76;
  const inside = 0.9 * useWindowDimensions().width - 2 * space.l;
  return { face, width, note: 12, gap: (inside - face) / 3 - width, net: 26 };
}
