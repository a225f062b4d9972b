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

  function scroll() {
    const frame = scroller.current?.getNativeScrollRef();
    const content = (scroller.current as WithContent | null)?.getInnerViewRef();
    frame?.measureInWindow((_x, frameTop, _width, frameHeight) =>
      content?.measureInWindow((_x, contentTop) =>
        mark.current?.measureInWindow((_x, top, _width, markHeight) => {
          const y = top - contentTop + markHeight + space.m - frameHeight;
          if (y > frameTop - contentTop || (alsoUp && top < frameTop))
            scroller.current?.scrollTo({ y, animated: !wantsStillness() });
        }),
      ),
    );
  }

  return <View ref={mark} onLayout={scroll} style={[styles.mark, { maxHeight: height }]} />;
}

// Phones and browsers have it, the types don't.
type WithContent = ScrollView & { getInnerViewRef: () => View | null };

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, width: 1, height: '100%', pointerEvents: 'none' },
});
