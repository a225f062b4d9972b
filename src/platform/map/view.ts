import type { Position } from '../../store/records';

// The world as a square that is 1 wide, drawn so that every street keeps its shape.
export interface Point {
  x: number;
  y: number;
}

export function onWorld({ latitude, longitude }: Position): Point {
  const north = Math.asinh(Math.tan((latitude * Math.PI) / 180));
  return { x: longitude / 360 + 0.5, y: 0.5 - north / (2 * Math.PI) };
}

// What of the world shows: its middle, and how many pixels the whole world would be wide.
export interface View extends Point {
  scale: number;
}

const tileSize = 256;
const closest = 20; // of the tiles there are
const smallest = tileSize * 2 ** 3;
const largest = tileSize * 2 ** closest;

const middle = (points: readonly Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
});

const spread = ([one, other]: readonly Point[]) =>
  one && other ? Math.hypot(one.x - other.x, one.y - other.y) : 1;

// Fingers move, and what lies under them stays there. Two of them also zoom. Points count from the map's middle.
export function moved(view: View, before: readonly Point[], after: readonly Point[], zoom = 1): View {
  const [from, to] = [middle(before), middle(after)];
  const wanted = view.scale * zoom * (spread(after) / (spread(before) || 1));
  const scale = Math.min(Math.max(wanted, smallest), largest);
  return {
    scale,
    x: view.x + from.x / view.scale - to.x / scale,
    y: view.y + from.y / view.scale - to.y / scale,
  };
}

// The tiles that cover a window of this size, each with its place in it.
export function tilesIn({ x, y, scale }: View, { width, height }: { width: number; height: number }) {
  const zoom = Math.min(closest, Math.round(Math.log2(scale / tileSize)));
  const count = 2 ** zoom;
  const size = scale / count;
  const range = (middle: number, length: number) => {
    const first = Math.floor((middle * scale - length / 2) / size);
    const last = Math.floor((middle * scale + length / 2) / size);
    return Array.from({ length: last - first + 1 }, (_, index) => first + index);
  };
  return range(y, height)
    .filter(row => row >= 0 && row < count)
    .flatMap(row =>
      range(x, width).map(column => ({
        id: `${zoom}/${column}/${row}`,
        zoom,
        column: ((column % count) + count) % count,
        row,
        size,
        left: column * size - x * scale,
        top: row * size - y * scale,
      })),
    );
}
