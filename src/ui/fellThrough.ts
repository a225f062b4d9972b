import type { GestureResponderEvent } from 'react-native';

import { pageInUse } from './layers/navigation';
import { openLayers } from './layers/openLayers';

// A browser also tells what pressed, and counts a mouse's clicks.
type Touch = Partial<GestureResponderEvent['nativeEvent']> & { pointerType?: string; detail?: number };

const doubleTap = { ms: 350, points: 24 };

// A finger that has held something lets go over whatever that has opened, and a browser takes this for a press.
let isHolding = false;
export const hold = (is: boolean) => void (isHolding = is);

let before: { page: string; name?: string; at: number; x: number; y: number } | undefined;

// The second of two quick taps was meant for the page that the first one has left, or for the layer over it. Only the
// same button on the next page ("Back", "Back") is meant again.
export function fellThrough(event: GestureResponderEvent | undefined, name?: string) {
  const { pageX: x = NaN, pageY: y = NaN, pointerType, detail }: Touch = event?.nativeEvent ?? {};
  if (isHolding && detail) return true;
  const page = `${pageInUse().at(-1)} ${openLayers.get().at(-1)}`;
  const tap = { page, name, at: event?.timeStamp ?? NaN, x, y };
  const first = before;
  before = tap;
  if (!first || first.page === tap.page || (name !== undefined && name === first.name)) return false;
  if (pointerType === 'mouse' || detail === 0) return Number(detail) > 1;
  return tap.at - first.at < doubleTap.ms && Math.hypot(x - first.x, y - first.y) < doubleTap.points;
}
