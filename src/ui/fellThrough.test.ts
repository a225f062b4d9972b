/*
 * Checks which second taps fellThrough drops. Each row changes something about a tap that follows
 * a first one on the home page.
 */
import type { GestureResponderEvent } from 'react-native';

import { fellThrough } from './fellThrough';
import { openLayers } from './layers/openLayers';

let mockPage = '';
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with mock. The page is read at each call.
jest.mock('./layers/navigation', () => ({ pageInUse: () => [mockPage] }));

function tap({ page = 'clubs', layers = [] as string[], name = 'A club', at = 150, y = 300, ...browser }) {
  mockPage = page;
  openLayers.set(layers);
  const event = { timeStamp: at, nativeEvent: { pageX: 100, pageY: y, ...browser } };
  return fellThrough(event as GestureResponderEvent, name);
}

test.each([
  ['soon after, at the same place of the next page', {}, true],
  ['on the same page', { page: 'home' }, false],
  ['beside the layer that the first one has opened', { page: 'home', layers: ['menu'] }, true],
  ['later', { at: 500 }, false],
  ['elsewhere', { y: 350 }, false],
  ['on the same button of the next page', { name: 'Book a court' }, false],
  ["as a mouse's double click", { pointerType: 'mouse', detail: 2 }, true],
  ["as a mouse's click of its own", { pointerType: 'mouse', detail: 1 }, false],
  ['by a key', { pointerType: '', detail: 0 }, false],
])('a second tap %s', (_, second, isDropped) => {
  // This replaces the tap that the previous row left in the module. The default second tap comes
  // 150 ms later at the same point, within both limits.
  tap({ page: 'home', name: 'Book a court', at: 0 });
  expect(tap(second)).toBe(isDropped);
});
