import { grid, shapeOf, type IconProps } from './icons/shapeOf';
import { Colors } from './theme';

export type { IconName } from './icons/shapeOf';

// The browser draws SVG itself: react-native-svg stays out of the start.
export function Icon(props: IconProps) {
  const { size = 24, color = Colors.white } = props;
  return (
    <svg width={size} height={size} viewBox={grid} fill={color} style={{ flexShrink: 0 }} aria-hidden>
      <path d={shapeOf(props)} fillRule="evenodd" />
    </svg>
  );
}
