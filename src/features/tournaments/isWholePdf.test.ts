import { isWholePdf } from './isWholePdf';

test.each([
  ['%PDF-1.7 1 0 obj %%EOF\n', true],
  ['%PDF-1.7 1 0 obj', false],
  ['<html>Sign in to this Wi-Fi</html>', false],
  ['', false],
])('only a whole PDF is kept or shared: %j', (text, isWhole) => {
  expect(isWholePdf(new TextEncoder().encode(text))).toBe(isWhole);
});
