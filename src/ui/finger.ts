import type { GestureResponderEvent } from 'react-native';

// Follows the finger that came down last. Phones also tell of others that rest on the screen, and say that it was lifted
// only once all have left.
export function newFinger() {
  let from = { identifier: '', pageX: 0, pageY: 0 };
  let at = from;
  return {
    down({ nativeEvent: { identifier, pageX, pageY } }: GestureResponderEvent) {
      at = from = { identifier, pageX, pageY };
      return false;
    },
    way({ nativeEvent: { changedTouches, touches } }: GestureResponderEvent) {
      at = [...changedTouches, ...touches].find(({ identifier }) => identifier === from.identifier) ?? at;
      return { x: at.pageX - from.pageX, y: at.pageY - from.pageY };
    },
  };
}
