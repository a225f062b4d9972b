import { middlePart } from './middlePart';

const portrait = { width: 300, height: 400 };

test.each([
  [3000, 4000, { originX: 0, originY: 0, width: 3000, height: 4000 }],
  [1000, 1000, { originX: 125, originY: 0, width: 750, height: 1000 }],
  [900, 2001, { originX: 0, originY: 400, width: 900, height: 1200 }],
])('of %d by %d the middle is kept', (width, height, part) => {
  expect(middlePart({ width, height }, portrait)).toEqual(part);
});

test('whatever its size, the part lies within the picture', () => {
  const sides = Array.from({ length: 400 }, (_, step) => 301 + step * 7);
  const refused = sides
    .flatMap(width => sides.map(height => ({ width, height })))
    .filter(picture => {
      const { originX, originY, width, height } = middlePart(picture, portrait);
      return (
        Math.min(originX, originY) < 0 || originX + width > picture.width || originY + height > picture.height
      );
    });
  expect(refused).toEqual([]);
});
