import { filledShapes, shapes } from './shapes';

export type IconName = keyof typeof shapes;

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  filled?: boolean; // when chosen; an icon without a filled shape stays as it is
}

// All shapes are drawn on a square of 256 and cut their holes by the even-odd rule.
export const grid = '0 0 256 256';

export const shapeOf = ({ name, filled }: IconProps): string =>
  filled && name in filledShapes ? filledShapes[name as keyof typeof filledShapes] : shapes[name];
