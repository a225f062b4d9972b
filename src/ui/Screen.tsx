import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AboveKeyboard } from './AboveKeyboard';
import { BackButton } from './BackButton';
import { HasFrame } from './FrameFirst';
import { Gradient } from './Gradient';
import { Scroller } from './IntoView';
import { glide } from './motion';
import { PageTitle } from './PageTitle';
import { scrollsByKeys } from './scrollsByKeys';
import { Colors, edge, height, space } from './theme';
import { useRefresh } from './useRefresh';

interface Props {
  title?: string;
  name?: string; // spoken in its place, for a page that has no PageTitle to show
  header?: ReactNode; // in the title's place
  onBack?: () => void;
  actions?: ReactNode; // at the header's right
  top?: ReactNode; // stays under the header: tabs, a search field
  foot?: ReactNode; // stays at the bottom: the screen's button
  overPicture?: boolean; // the content starts behind the header, with a picture
  isShaded?: boolean; // the header over that picture; as soon as the content has moved unless told
  scroll?: boolean; // false when the content scrolls by itself, as a List does
  onRefresh?: () => Promise<unknown>; // pulled down at its top
  children?: ReactNode;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

// What scrolls by itself within a screen tells the header of it.
export const ScreenScroll = createContext<(event: ScrollEvent) => void>(() => {});

// The tab bar keeps the distance from the phone's lower edge for the screens above it.
export const OverTabs = createContext(false);

export function Screen({
  title,
  name,
  header,
  onBack,
  actions,
  top,
  foot,
  overPicture,
  isShaded,
  scroll = true,
  onRefresh,
  children,
}: Props) {
  const insets = useSafeAreaInsets();
  const isOverTabs = useContext(OverTabs);
  const content = useContext(HasFrame) && children;
  const bottom = isOverTabs ? 0 : insets.bottom;
  const [isScrolled, setScrolled] = useState(false);
  const scroller = useRef<ScrollView>(null);
  const refreshControl = useRefresh(onRefresh);

  const onScroll = ({ nativeEvent }: ScrollEvent) => setScrolled(nativeEvent.contentOffset.y > 0);
  const hasHeader = Boolean(title ?? header ?? onBack ?? actions);

  const bar = hasHeader && (
    <View pointerEvents="box-none" style={styles.header}>
      {onBack && <BackButton overPicture={overPicture} onPress={onBack} />}
      <View pointerEvents="box-none" style={styles.title}>
        {header ?? (title !== undefined && <Title words={title} />)}
      </View>
      {actions && <View style={[styles.actions, overPicture && styles.closer]}>{actions}</View>}
    </View>
  );

  return (
    <AboveKeyboard style={styles.screen}>
      <Gradient />
      {name !== undefined && <PageTitle isUnseen>{name}</PageTitle>}
      {overPicture ? (
        <View pointerEvents="box-none" style={[styles.over, { paddingTop: insets.top }]}>
          <Shade isShown={isShaded ?? isScrolled} />
          {bar}
        </View>
      ) : (
        <View style={{ paddingTop: insets.top }}>
          {bar}
          {top}
          {!top && <View style={[styles.line, isScrolled && styles.shownLine]} />}
        </View>
      )}
      <ScreenScroll value={onScroll}>
        {scroll ? (
          <ScrollView
            ref={scroller}
            keyboardShouldPersistTaps="handled"
            {...scrollsByKeys}
            scrollEventThrottle={32}
            onScroll={onScroll}
            refreshControl={refreshControl}
            style={styles.fill}
            contentContainerStyle={[
              styles.content,
              { paddingTop: top ? space.m : 0, paddingBottom: (foot ? 0 : bottom) + space.xl },
            ]}
          >
            <Scroller value={scroller}>{content}</Scroller>
          </ScrollView>
        ) : (
          <View style={styles.fill}>{content}</View>
        )}
      </ScreenScroll>
      {foot && <View style={[styles.foot, { paddingBottom: bottom + space.m }]}>{foot}</View>}
    </AboveKeyboard>
  );
}

// On a narrow phone one line holds 22 letters at full size.
const Title = ({ words }: { words: string }) => {
  const isLong = words.length > 22;
  return (
    <PageTitle look={isLong ? 'heading' : 'title'} lines={isLong ? 2 : 1}>
      {words}
    </PageTitle>
  );
};

// Keeps the round buttons readable over what scrolls under them.
function Shade({ isShown }: { isShown: boolean }) {
  const [presence] = useState(() => new Animated.Value(0));
  useEffect(() => glide(presence, isShown ? 1 : 0), [presence, isShown]);
  return (
    <Animated.View
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, styles.shade, { opacity: presence }]}
    >
      <Gradient down colors={[Colors.bluebg, Colors.bluebg, `${Colors.bluebg}00`]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.bluebg },
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    height: height.header,
    paddingHorizontal: edge,
  },
  title: { flex: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  closer: { gap: 10 },
  line: { height: 1 },
  shownLine: { backgroundColor: Colors.line },
  content: { flexGrow: 1, gap: space.m, paddingHorizontal: edge },
  over: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0 },
  shade: { bottom: -16 },
  foot: { gap: space.s, paddingTop: space.m, paddingHorizontal: edge, backgroundColor: Colors.bar },
});
