import { AccessibilityInfo, Animated, Easing, Platform } from 'react-native';

import { moveTime } from './theme';

// Some people ask their device for less movement.
let isStill = false;
const setStill = (wanted: boolean) => {
  isStill = wanted;
};
AccessibilityInfo.isReduceMotionEnabled().then(setStill, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', setStill);

export const wantsStillness = () => isStill;

// Brings a value to where it should be, within the longest time that a movement takes.
export const glide = (value: Animated.Value, toValue: number, arrived?: Animated.EndCallback) =>
  Animated.timing(value, {
    toValue,
    duration: isStill ? 0 : moveTime,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: Platform.OS !== 'web',
  }).start(arrived);

// Shows time passing: brings a value to 1 at an even pace.
export const creep = (value: Animated.Value, duration: number) =>
  Animated.timing(value, {
    toValue: 1,
    duration,
    easing: Easing.linear,
    useNativeDriver: Platform.OS !== 'web',
  }).start();
