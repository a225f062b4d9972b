import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Gradient } from '../../../ui/Gradient';
import { wantsStillness } from '../../../ui/motion';
import { Scrolling } from '../../../ui/Scrolling';
import { scrollsByKeys } from '../../../ui/scrollsByKeys';
import { height } from '../../../ui/theme';
import { AroundBody, newAround } from '../aroundBody';
import { Placed } from '../places';
import { bannerHeight } from './Banner';
import type { TabName } from './tabs';

const tabsHeight = height.touch + 1;
const bodyHeight = 436; // three rows of a group's standings, or a whole score card
const furthest = 400; // from there on all that would change the body is out of sight

interface Props {
  tab: TabName;
  head: ReactNode; // the banner over the tabs
  onMove: (moved: number) => void;
  onRefresh: () => Promise<unknown>;
  children: ReactNode;
}

// A tournament's banner, tabs and body scroll as one.
export function Page({ tab, head, onMove, onRefresh, children }: Props) {
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [around] = useState(newAround);
  const grip = useSyncExternalStore(around.grip.subscribe, around.grip.get);
  const scroller = useRef<ScrollView>(null);
  const [moved, setMoved] = useState(0);

  const shown = window.height - height.tabBar - insets.bottom;
  const rest = insets.top + 84; // so much of the banner stays behind the header's buttons
  const most = bannerHeight - rest;
  const isLow = shown < bannerHeight + tabsHeight + bodyHeight;
  const opensAt = isLow && tab !== 'Information' ? most : 0; // a table is what one came for
  const [offset] = useState({ x: 0, y: opensAt });

  // A browser doesn't know `contentOffset`.
  useLayoutEffect(() => scroller.current?.scrollTo({ ...offset, animated: false }), [offset]);

  const begin = () => scroller.current?.scrollTo({ y: opensAt, animated: !wantsStillness() });
  const makeWay = useEffectEvent(() => {
    if (opensAt >= moved) begin(); // what is known of the page may be a moment old
  });
  useEffect(() => makeWay(), [tab]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const end = contentSize.height - layoutMeasurement.height; // an iPhone goes beyond it, and comes back
    setMoved(Math.max(0, Math.min(contentOffset.y, end, furthest)));
    onMove(contentOffset.y);
    around.moves.set(contentOffset.y);
  }

  return (
    <AroundBody value={{ ...around, begin }}>
      <View style={styles.fill}>
        <Scrolling
          ref={scroller}
          {...scrollsByKeys}
          contentOffset={offset}
          scrollEnabled={grip !== 'held'}
          onScroll={follow}
          onRefresh={grip === 'free' ? onRefresh : undefined}
          contentContainerStyle={{ minHeight: shown + moved }} // a shorter body doesn't pull the tabs down
        >
          {head}
          <View style={{ minHeight: shown - rest - tabsHeight }}>{children}</View>
        </Scrolling>
        <Placed at={around.over} />
      </View>
      {/* Keeps the header's buttons readable on a bright banner. */}
      <View style={[styles.dusk, { height: rest }]}>
        <Gradient down colors={['#00000099', '#00000000']} />
      </View>
    </AroundBody>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dusk: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
