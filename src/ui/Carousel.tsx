/*
 * Shows slides in a paging strip that seems endless, turned by a finger or by a timer. Each scroll
 * event updates a ref with the current place; the timer reads it to find the next one, and a copy
 * at either end is swapped for its original by a jump without animation.
 */
import { useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { useScreenFocus } from './layers/navigation';
import { wantsStillness } from './motion';
import { scrollsByKeys } from './scrollsByKeys';

interface Props {
  count: number;
  width: number; // of a slide
  pace?: number; // milliseconds until it turns by itself; without it only a finger turns it
  slide: (index: number, isCopy: boolean) => ReactNode;
  onTurn?: (index: number) => void; // to the slide that shows now
  style?: StyleProp<ViewStyle>;
}

// Slides that go round. Copies lie before the first one and after the last: whoever arrives there is put among the others.
export function Carousel({ count, width, pace, slide, onTurn, style }: Props) {
  const strip = useRef<ScrollView>(null);
  // A place in slides, not an index of the caller's: 1 is the first slide, as a copy lies at 0. A
  // ref, so scrolling draws nothing anew.
  const at = useRef(1);
  const [isHeld, setHeld] = useState(false);
  const isInUse = useScreenFocus();
  const goesRound = count > 1;
  // For 3 slides this is [2, 0, 1, 2, 0, 1]: the originals lie at places 1 to 3, copies at 0, 4
  // and 5.
  const slides = goesRound ? [count - 1, ...Array(count).keys(), 0, 1] : [0];

  // Offsets are in pixels, so a new width needs a new offset for the same slide.
  useLayoutEffect(() => {
    if (goesRound) strip.current?.scrollTo({ x: at.current * width, animated: false });
  }, [goesRound, width]);

  useEffect(() => {
    // A touch, losing the screen's focus or a wish for stillness stops the timer; after a touch
    // the full pace runs again.
    if (!pace || !goesRound || isHeld || !isInUse || wantsStillness()) return;
    const turning = setInterval(() => strip.current?.scrollTo({ x: (at.current + 1) * width }), pace);
    return () => clearInterval(turning);
  }, [goesRound, isHeld, isInUse, pace, width]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = nativeEvent.contentOffset.x / width;
    // With 3 slides, place 0 leads to 3 and place 4 to 1; the small margins allow for offsets that
    // aren't whole.
    const isCopy = place < 0.01 || place > count + 0.99;
    at.current = isCopy ? (place < 1 ? count : 1) : Math.round(place);
    if (goesRound && isCopy) strip.current?.scrollTo({ x: at.current * width, animated: false });
    // Called at each scroll event, so the same index comes repeatedly. A single slide ends up with
    // place 1, which slides lacks: hence the 0.
    onTurn?.(slides[at.current] ?? 0);
  }

  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="handled"
      {...scrollsByKeys}
      pagingEnabled
      snapToInterval={width}
      decelerationRate="fast"
      contentOffset={{ x: goesRound ? width : 0, y: 0 }}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onTouchStart={() => setHeld(true)}
      onTouchEnd={() => setHeld(false)}
      onTouchCancel={() => setHeld(false)}
      style={style}
    >
      {slides.map((index, place) => (
        <View key={place} style={{ width }}>
          {slide(index, goesRound && (place === 0 || place > count))}
        </View>
      ))}
    </ScrollView>
  );
}
