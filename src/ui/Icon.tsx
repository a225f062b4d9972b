import Svg, { Path } from 'react-native-svg';

import { grid, shapeOf, type IconProps } from './icons/shapeOf';
import { Colors } from './theme';

export type { IconName } from './icons/shapeOf';

export function Icon(props: IconProps) {
  const { size = 24, color = Colors.white } = props;
  return (
    <Svg width={size} height={size} viewBox={grid} fill={color}>
      <Path d={shapeOf(props)} fillRule="evenodd" />
    </Svg>
  );
}
