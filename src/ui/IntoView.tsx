import { createContext, use, useRef, type RefObject } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';

import { wantsStillness } from './motion';
import { space } from './theme';

// What scrolls around it.
export const Scroller = createContext<RefObject<ScrollView | null>>({ current: null });

// When it appears, the screen scrolls down until the top of what holds it can be seen, `height` at most, and no further.
// With `alsoUp` it comes back to one that has left at the top.
export function IntoView({ height, alsoUp }: { height: number; alsoUp?: boolean }) {
  const scroller = use(Scroller);
  const mark = useRef<View>(null);
  const scroll = () => bringIntoView(scroller.current, mark.current, alsoUp);
  return <View ref={mark} onLayout={scroll} style={[styles.mark, { maxHeight: height }]} />;
}

export function bringIntoView(scroller: ScrollView | null, part: Part | null, alsoUp?: boolean) {
  placeIn(scroller, part, ({ top, bottom, offset, shown }) => {
    const y = bottom + space.m - shown;
    if (y > offset || (alsoUp && top < offset)) scroller?.scrollTo({ y, animated: !wantsStillness() });
  });
}

type Part = Pick<View, 'measureInWindow'>;

interface Place {
  top: number; // of the part, within all that scrolls
  bottom: number;
  offset: number; // how far it is scrolled
  shown: number; // how much of it can be seen at once
}

export function placeIn(scroller: ScrollView | null, part: Part | null, tell: (place: Place) => void) {
  const content = (scroller as WithContent | null)?.getInnerViewRef();
  scroller
    ?.getNativeScrollRef()
    ?.measureInWindow((_x, frameTop, _width, shown) =>
      content?.measureInWindow((_x, start) =>
        part?.measureInWindow((_x, y, _width, height) =>
          tell({ top: y - start, bottom: y - start + height, offset: frameTop - start, shown }),
        ),
      ),
    );
}

// Phones and browsers have it, the types don't.
type WithContent = ScrollView & { getInnerViewRef: () => View | null };

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, width: 1, height: '100%', pointerEvents: 'none' },
});
