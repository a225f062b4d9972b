// What the phones' surface and the browser's have in common.
import { useState, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

export interface Band {
  top: number;
  height: number;
}

export interface Area extends Band {
  left: number;
  width: number;
}

export interface SurfaceProps {
  label: string; // spoken
  width: number; // of the drawing. With another size an iPhone begins anew, unzoomed
  height: number;
  reveal?: Area; // brought into sight when it comes or moves
  children: (near: Band) => ReactNode; // draws what touches this band
}

export const revealMargin = 12; // stays free around what is revealed

export const scales = { least: 0.5, most: 2 };
export const withinScales = (scale: number) => Math.min(scales.most, Math.max(scales.least, scale));

export const touches = (one: Band, other: Band) =>
  one.top < other.top + other.height && other.top < one.top + one.height;

// How far to have scrolled after growing, so that what lay at a point of the frame is still there.
export const keptAt = (point: number, scrolled: number, growth: number) =>
  (scrolled + point) * growth - point;

const step = 200;

// The part of the height that is seen, and a step or two on either side: only a new step draws anything.
export function useNear() {
  const window = useWindowDimensions();
  const [first, setFirst] = useState(-1);
  const [last, setLast] = useState(Math.floor(window.height / step)); // bars take the rest

  function see(top: number, height: number) {
    setFirst(Math.floor(top / step) - 1);
    setLast(Math.ceil((top + height) / step) + 1);
  }
  return [{ top: first * step, height: (last - first) * step }, see] as const;
}
