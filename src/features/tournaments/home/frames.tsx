// The two ways in which banner, tabs and body share the window. Each begins with the banner moved up as far as the other
// has left it, so that the tabs keep their place under the finger.
import { useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Gradient } from '../../../ui/Gradient';
import { Scroller } from '../../../ui/IntoView';
import { glideLayout } from '../../../ui/motion';
import { ScreenScroll } from '../../../ui/Screen';
import { Scrolling } from '../../../ui/Scrolling';
import { scrollsByKeys } from '../../../ui/scrollsByKeys';
import { edge, space } from '../../../ui/theme';
import { useKeyboardShows } from '../../../ui/useKeyboardShows';
import { bannerHeight } from './Banner';

interface Props {
  head: ReactNode; // the banner over the tabs
  start: number; // how far that has moved up
  onMove: (moved: number) => void;
  children: ReactNode;
}

// So much of the banner stays behind the header's buttons.
const useRest = () => useSafeAreaInsets().top + 84;

// All scrolls as one page.
export function OnePage({
  head,
  start,
  onMove,
  onRefresh,
  children,
}: Props & { onRefresh: () => Promise<unknown> }) {
  const page = useRef<ScrollView>(null);
  const { height } = useWindowDimensions();
  const most = bannerHeight - useRest();
  const [offset] = useState({ x: 0, y: Math.min(start, most) });

  // A browser doesn't know `contentOffset`.
  useLayoutEffect(() => page.current?.scrollTo({ ...offset, animated: false }), [offset]);

  return (
    <>
      <ScreenScroll value={({ nativeEvent }) => onMove(Math.max(0, nativeEvent.contentOffset.y))}>
        <Scrolling ref={page} {...scrollsByKeys} contentOffset={offset} onRefresh={onRefresh}>
          {head}
          <View style={[styles.page, { minHeight: height - bannerHeight }]}>
            <Scroller value={page}>{children}</Scroller>
          </View>
        </Scrolling>
      </ScreenScroll>
      <Dusk />
    </>
  );
}

// The body has the rest of the window and scrolls by itself. When it first does, or a keyboard rises, the banner makes room.
export function OwnBox({ head, start, onMove, children }: Props) {
  const most = bannerHeight - useRest();
  const [top] = useState(() => new Animated.Value(-Math.min(start, most)));
  const [needsRoom, setNeedsRoom] = useState(false);
  const isTyping = useKeyboardShows();
  if (isTyping && !needsRoom) setNeedsRoom(true);

  useEffect(() => {
    onMove(needsRoom ? most : Math.min(start, most));
    if (needsRoom) glideLayout(top, -most);
  }, [needsRoom, most, start, top, onMove]);

  return (
    <View style={styles.box}>
      <Animated.View style={{ marginTop: top }}>{head}</Animated.View>
      <ScreenScroll value={({ nativeEvent }) => nativeEvent.contentOffset.y > 0 && setNeedsRoom(true)}>
        <View style={styles.box}>{children}</View>
      </ScreenScroll>
      <Dusk />
    </View>
  );
}

// Keeps the header's buttons readable on a bright banner.
const Dusk = () => (
  <View style={[styles.dusk, { height: useRest() }]}>
    <Gradient down colors={['#00000099', '#00000000']} />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: space.m, paddingTop: space.l, paddingBottom: space.xl, paddingHorizontal: edge },
  box: { flex: 1, overflow: 'hidden' },
  dusk: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
