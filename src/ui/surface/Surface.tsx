/*
 * Shows a drawing larger than its frame, with one zooming scroller on iOS and two nested ones
 * around a scaled view elsewhere. Both variants keep their sight in a ref: the scroll offset and
 * frame size as they are on the screen, and the scale. Dividing by the scale gives the band of the
 * drawing that is seen, which useNear widens to whole steps and which children then draws. When an
 * area is to be revealed, the same sight tells how far to scroll.
 */
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Platform,
  ScrollView,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { wantsStillness } from '../motion';
import { ScreenScroll } from '../Screen';
import { keptAt, revealMargin, scales, useNear, withinScales, type Area, type SurfaceProps } from './sight';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

// A large drawing that is dragged and zoomed within what holds it, and never out of reach. The platform's own scrolling
// moves it, and only what is near is drawn.
export const Surface = Platform.OS === 'ios' ? OneScroller : TwoScrollers;

// An iPhone's scroller moves both ways, and zooms. React Native would give it a new size as if it were not zoomed, and
// leave a part of the drawing out of reach.
export function OneScroller(props: SurfaceProps) {
  // A changed width or height changes the key, so React mounts a new scroller that starts at scale
  // 1 and the top.
  return <OfOneSize key={`${props.width} ${props.height}`} {...props} />;
}

function OfOneSize({ label, width, height, reveal, children }: SurfaceProps) {
  const [near, see] = useNear();
  const tellScreen = useContext(ScreenScroll);
  const scroller = useRef<ScrollView>(null);
  // A ref, since scrolling must not render by itself, and a later reveal has to read the newest
  // values.
  const sight = useRef({ x: 0, y: 0, width: 0, height: 0, scale: 1 });

  useRevealing(reveal, area => scroller.current?.scrollTo(placeThatShows(area, sight.current)));

  // Without this, a reveal before the first scroll event would reckon with a frame of 0 by 0.
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    sight.current = { ...sight.current, width: layout.width, height: layout.height };
  }
  function look(event: ScrollEvent) {
    const { contentOffset, layoutMeasurement, zoomScale: scale } = event.nativeEvent;
    tellScreen(event);
    // The two objects bring x, y, width and height, so together with the scale the whole sight is
    // replaced.
    sight.current = { ...contentOffset, ...layoutMeasurement, scale };
    see(contentOffset.y / scale, layoutMeasurement.height / scale);
  }

  return (
    <ScrollView
      ref={scroller}
      aria-label={label}
      minimumZoomScale={scales.least}
      maximumZoomScale={scales.most}
      style={StyleSheet.absoluteFill}
      contentContainerStyle={{ width, height }}
      onLayout={measure}
      onScroll={look}
    >
      {children(near)}
    </ScrollView>
  );
}

/**
 * A drag with one finger is left to the scrollers.
 */
const isPinch = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length === 2;

// Android's moves one way, and doesn't zoom.
export function TwoScrollers({ label, width, height, reveal, children }: SurfaceProps) {
  const [near, see] = useNear();
  const tellScreen = useContext(ScreenScroll);
  const [scale, setScale] = useState(1);
  const frame = useRef<View>(null);
  const down = useRef<ScrollView>(null);
  const across = useRef<ScrollView>(null);
  const sight = useRef({ x: 0, y: 0, width: 0, height: 0, scale: 1 });
  // An apart of 0 means that there is no earlier distance to compare with.
  const fingers = useRef({ apart: 0, frameTop: 0 });

  function moveTo({ x, y, animated }: { x: number; y: number; animated: boolean }) {
    across.current?.scrollTo({ x, animated });
    down.current?.scrollTo({ y, animated });
  }
  useRevealing(reveal, area => moveTo(placeThatShows(area, sight.current)));

  // Each source knows only its part: one scroller tells y, the other x, the layout the size, and a
  // pinch all but the size. The rest is kept.
  function look(change: Partial<Sight>) {
    sight.current = { ...sight.current, ...change };
    see(sight.current.y / sight.current.scale, sight.current.height / sight.current.scale);
  }

  // Forgets the distance of the last pinch, so that the first move of a new one can't make the
  // scale jump. The frame's place on the page arrives later, through the callback.
  function grip() {
    fingers.current.apart = 0;
    frame.current?.measure((_x, _y, _width, _height, _left, top) => (fingers.current.frameTop = top));
    return true; // keeps the scrollers from taking over
  }

  function pinch({ nativeEvent: { touches } }: GestureResponderEvent) {
    const [one, other] = touches;
    const before = fingers.current.apart;
    fingers.current.apart = one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;
    if (!one || !other || !before) return;
    // Reads the scale from the ref, as further moves may come before the state has been rendered.
    const grown = withinScales((sight.current.scale * fingers.current.apart) / before);
    // Taken from the limited scale, not from the fingers. At a limit it is 1, and the drawing
    // doesn't slide while the fingers go on.
    const growth = grown / sight.current.scale;
    // With the fingers' middle at 100, scrolled by 300 and growing twofold, this is (300 + 100) *
    // 2 - 100 = 700. Shrinking near the start can give less than 0, which no scroller can reach.
    const x = Math.max(0, keptAt((one.pageX + other.pageX) / 2, sight.current.x, growth));
    const y = Math.max(
      0,
      keptAt((one.pageY + other.pageY) / 2 - fingers.current.frameTop, sight.current.y, growth),
    );
    setScale(grown);
    // The sight is set at once, not when the scrollers report back, because the next move reckons
    // from it.
    look({ x, y, scale: grown });
    moveTo({ x, y, animated: false });
  }

  return (
    <View ref={frame} style={StyleSheet.absoluteFill}>
      <ScrollView
        ref={down}
        aria-label={label}
        nestedScrollEnabled
        onLayout={({ nativeEvent: { layout } }) => look({ width: layout.width, height: layout.height })}
        contentContainerStyle={styles.filling}
        onScroll={event => {
          tellScreen(event);
          look({ y: event.nativeEvent.contentOffset.y });
        }}
      >
        <ScrollView
          ref={across}
          horizontal
          contentContainerStyle={styles.filling}
          onScroll={({ nativeEvent }) => look({ x: nativeEvent.contentOffset.x })}
        >
          <View
            style={[styles.filling, { width: width * scale, minHeight: height * scale }]}
            onStartShouldSetResponderCapture={isPinch}
            onMoveShouldSetResponderCapture={isPinch}
            onResponderGrant={grip}
            onResponderMove={pinch}
          >
            <View style={[styles.drawing, { width, height, transform: [{ scale }] }]}>{children(near)}</View>
          </View>
        </ScrollView>
      </ScrollView>
    </View>
  );
}

/**
 * Offsets and frame are in the screen's measure, while an Area is in the drawing's own, and has to
 * be multiplied by the scale before the two are compared.
 */
interface Sight {
  x: number; // how far it is scrolled
  y: number;
  width: number; // of the frame
  height: number;
  scale: number;
}

// The shortest way after which all of the area is seen.
function placeThatShows({ left, top, width, height }: Area, sight: Sight) {
  // The inner maximum scrolls on just until the end is seen, and the minimum goes back until the
  // start is. The start wins if the area is larger than the frame. Scrolled to 600 at scale 1, a
  // start at 200 gives 200 - 12 = 188.
  const nearest = (scrolled: number, frame: number, start: number, length: number) =>
    Math.max(
      0,
      Math.min(
        start * sight.scale - revealMargin,
        Math.max(scrolled, (start + length) * sight.scale + revealMargin - frame),
      ),
    );
  return {
    x: nearest(sight.x, sight.width, left, width),
    y: nearest(sight.y, sight.height, top, height),
    animated: !wantsStillness(),
  };
}

function useRevealing(area: Area | undefined, show: (area: Area) => void) {
  // An effect event sees the newest area and show without being a dependency, so other renders
  // don't scroll.
  const reveal = useEffectEvent(() => area && show(area));
  // Compares the numbers, not the object: an equal area that is created anew doesn't pull the
  // drawing back after someone has scrolled away.
  useEffect(() => void reveal(), [area?.left, area?.top]);
}

/**
 * Scaling from the top left corner makes the drawing cover exactly the scaled size of the view
 * around it. Being absolute, its unscaled size doesn't stretch that view.
 */
const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  drawing: { position: 'absolute', transformOrigin: 'top left' },
});
