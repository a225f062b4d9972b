import { filledShapes, shapes } from './shapes';

// One of the start by its name, or one of the `rare` itself.
export type IconName = keyof typeof shapes | { shape: string; filled?: string };

export interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  filled?: boolean; // when chosen; an icon without a filled shape stays as it is
}

// All shapes are drawn on a square of 256 and cut their holes by the even-odd rule.
export const grid = '0 0 256 256';

export function shapeOf({ name, filled }: IconProps): string {
  if (typeof name === 'object') return (filled && name.filled) || name.shape;
  return filled && name in filledShapes ? filledShapes[name as keyof typeof filledShapes] : shapes[name];
}
