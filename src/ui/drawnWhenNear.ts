import { Platform, type ViewStyle } from 'react-native';

// A browser paints all of a long page each time that it comes back, unless its parts may wait until they near the
// window. Such a part cuts off what reaches beyond it, and counts as so high until it was drawn once.
export const drawnWhenNear = (height: number) =>
  Platform.OS === 'web' &&
  ({ contentVisibility: 'auto', containIntrinsicHeight: `auto ${height}px` } as ViewStyle);
