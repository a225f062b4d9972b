/*
 * Checks the map's arithmetic without drawing anything: moved has to keep the same piece of the
 * world under the fingers, and tilesIn has to leave no edge of the window bare.
 */
import { moved, onWorld, tilesIn, type Point, type View } from './view';

const view: View = { ...onWorld({ latitude: 12.97, longitude: 77.59 }), scale: 2 ** 20 };
const under = ({ x, y, scale }: View, point: Point) => [x + point.x / scale, y + point.y / scale];

it.each<[string, Point[], Point[], number]>([
  ['one finger', [{ x: 10, y: 20 }], [{ x: -70, y: 90 }], 1],
  ['a wheel', [{ x: 100, y: -50 }], [{ x: 100, y: -50 }], 2],
])('what lies under %s stays there', (_, before, after, zoom) => {
  const next = moved(view, before, after, zoom);
  expect(next.scale).toBe(view.scale * zoom);
  under(next, after[0]!).forEach((side, at) => expect(side).toBeCloseTo(under(view, before[0]!)[at]!, 9));
});

// They go from 20 to 60 pixels apart, so the scale grows by 60 / 20 = 3.
it('two fingers that part zoom in', () =>
  expect(
    moved(
      view,
      [
        { x: -10, y: 0 },
        { x: 10, y: 0 },
      ],
      [
        { x: -30, y: 0 },
        { x: 30, y: 0 },
      ],
    ).scale,
  ).toBe(view.scale * 3));

it('covers the window with tiles', () => {
  const tiles = tilesIn(view, { width: 390, height: 700 });
  expect(Math.min(...tiles.map(({ left }) => left))).toBeLessThanOrEqual(-195);
  expect(Math.max(...tiles.map(({ left, size }) => left + size))).toBeGreaterThanOrEqual(195);
  expect(Math.max(...tiles.map(({ top, size }) => top + size))).toBeGreaterThanOrEqual(350);
  // 2 ** 20 / 256 is 4096, so zoom 12. The middle lies at column 2930.80, and the left edge 195 /
  // 256 = 0.76 before it, at 2930.04.
  expect(tiles[0]).toMatchObject({ zoom: 12, column: 2930 });
});
