/*
 * Tests how touches reach views and how newFinger follows one of them. The first test feeds events
 * to React Native's real responder script, with only its access to views mocked, and counts the
 * button's presses. The second hands made-up events straight to newFinger. The script keeps its
 * state between events, so their order is what is tested.
 */
import type { GestureResponderEvent } from 'react-native';

import { newFinger } from './finger';

// React Native's own script that hands touches to views runs here, on views that need no phone.
type Handlers = Record<string, () => boolean | void>;

class mockView {
  constructor(
    readonly props: Handlers,
    readonly parent?: mockView,
  ) {}
  /**
   * Climbs from the other view through its parents, so a view also contains itself.
   */
  contains(other?: mockView): boolean {
    return other !== undefined && (other === this || this.contains(other.parent));
  }
}

// These paths lead into the library's internals and must match its folders. The factories run only
// when the script is required below, after the class exists.
jest.mock('../../node_modules/react-native/src/private/webapis/dom/nodes/ReadOnlyElement', () => mockView);
jest.mock('../../node_modules/react-native/src/private/webapis/dom/nodes/internals/NodeInternals', () => ({
  getCurrentProps: ({ props }: mockView) => props,
  getNativeElementReference() {},
}));
jest.mock(
  '../../node_modules/react-native/src/private/webapis/dom/events/internals/EventTargetInternals',
  () => ({ getEventTargetParent: ({ parent }: mockView) => parent }),
);
const { processResponderEvent } = jest.requireActual(
  '../../node_modules/react-native/src/private/renderer/events/ReactNativeResponder',
);

const touch = (identifier: number, pageX = 0) => ({ identifier, pageX, pageY: 0, timestamp: 1 });

const takes = () => true;
const pressed = jest.fn();
const screen = new mockView({});
const picture = new mockView({ onStartShouldSetResponder: takes }, screen);
/**
 * Asks for the responder on a change of selection, as typing causes, and not on a touch.
 */
const field = new mockView({ onSelectionChangeShouldSetResponder: takes }, screen);
const button = new mockView({ onStartShouldSetResponder: takes, onResponderRelease: pressed }, screen);

/**
 * The changed fingers are those that the event is about; down lists those still on the screen
 * after it.
 */
function tell(what: string, view: mockView, changed: number[] = [], down: number[] = []) {
  const changedTouches = changed.map(finger => touch(finger));
  processResponderEvent(what, view, { changedTouches, touches: down.map(finger => touch(finger)) });
}

test('a button takes the first press after typing, however two fingers came and left before', () => {
  for (let time = 0; time < 2; time++) {
    tell('topTouchStart', picture, [1, 2], [1, 2]);
    tell('topTouchEnd', picture, [1], [2]);
    tell('topTouchEnd', picture, [2]);
  }
  tell('topTouchStart', button, [1], [1]);
  tell('topTouchEnd', button, [1]);
  expect(pressed).toHaveBeenCalledTimes(1);

  // Now the second finger comes down in an event of its own, and both are cancelled at once.
  for (let time = 0; time < 2; time++) {
    tell('topTouchStart', picture, [1], [1]);
    tell('topTouchStart', picture, [2], [1, 2]);
    tell('topTouchCancel', picture, [1, 2]);
  }
  tell('topSelectionChange', field);
  tell('topTouchStart', button, [1], [1]);
  tell('topTouchEnd', button, [1]);
  // The mock is not reset in between, so the first press is counted here too.
  expect(pressed).toHaveBeenCalledTimes(2);
});

test('a finger is followed past another one that rests on the screen and leaves last', () => {
  const finger = newFinger();
  const event = (changed: ReturnType<typeof touch>, ...touches: object[]) =>
    ({ nativeEvent: { ...changed, changedTouches: [changed], touches } }) as unknown as GestureResponderEvent;

  // Finger 1 comes down at 100 while finger 0 rests at 300.
  finger.down(event(touch(1, 100), touch(0, 300), touch(1, 100)));
  expect(finger.way(event(touch(1, 140), touch(0, 300), touch(1, 140)))).toEqual({ x: 40, y: 0 });
  // The event is about finger 0, so finger 1 is found among the touches: 150 - 100 = 50.
  expect(finger.way(event(touch(0, 310), touch(0, 310), touch(1, 150)))).toEqual({ x: 50, y: 0 });
  // Finger 1 is in neither list any more, so its last known place still gives 50.
  expect(finger.way(event(touch(0, 310)))).toEqual({ x: 50, y: 0 });
});
