/*
 * Draws a row of tabs in a strip that can scroll sideways and keeps the chosen one in view. The
 * caller holds the choice; a press only reports a title. Each tab's layout and the strip's offset
 * are kept in refs, and show works out from them how far to scroll, both when the choice or the
 * window's width changes and when the chosen tab is laid out.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type LayoutRectangle } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, space } from './theme';

interface Props<Title extends string> {
  titles: readonly Title[];
  icons?: Record<Title, IconName>;
  chosen: Title;
  onChoose: (title: Title) => void;
  mayGrow?: boolean; // more can come: each is as wide as its words from the start
}

// Up to three are equally wide, up to five share what their words leave of the width; more of them scroll sideways.
export function Tabs<Title extends string>({ titles, icons, chosen, onChoose, mayGrow }: Props<Title>) {
  const strip = useRef<ScrollView>(null);
  // Refs rather than state, since scrolling and layout must not draw the tabs again. Titles are
  // the keys here and in the list, so they must be unique.
  const places = useRef(new Map<Title, LayoutRectangle>());
  const slid = useRef(0);
  const { width } = useWindowDimensions();
  // Three titles satisfy both conditions, so the style below asks for isEven first. With mayGrow
  // both are false, and even two tabs keep their own width.
  const isEven = !mayGrow && titles.length <= 3;
  const isSharing = !mayGrow && titles.length <= 5;

  // A tab that has no layout yet is skipped here; its onLayout makes up for it.
  useEffect(() => show(strip.current, slid.current, width, places.current.get(chosen)), [chosen, width]);

  return (
    <View role="tablist" style={styles.tabs}>
      <ScrollView
        ref={strip}
        horizontal
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => void (slid.current = nativeEvent.contentOffset.x)}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.content, !isEven && styles.loose]}
      >
        {titles.map(title => (
          <Pressable
            key={title}
            role="tab"
            aria-selected={title === chosen}
            onPress={() => onChoose(title)}
            onLayout={({ nativeEvent }) => {
              places.current.set(title, nativeEvent.layout);
              // The first layout comes after the choice, and a later one can move the chosen tab,
              // so it is shown from here too.
              if (title === chosen) show(strip.current, slid.current, width, nativeEvent.layout);
            }}
            style={[
              styles.tab,
              isEven ? styles.even : isSharing && styles.sharing,
              title === chosen && styles.chosen,
            ]}
          >
            {icons && (
              <Icon
                name={icons[title]}
                size={20}
                filled={title === chosen}
                color={title === chosen ? Colors.active : Colors.blueGrey}
              />
            )}
            <Text look="strong" tone={title === chosen ? 'first' : 'third'} lines={1}>
              {title}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const neighbour = 60;

// The strip slides only as far as it must, for the tab and some of both its neighbours to be seen.
function show(strip: ScrollView | null, slid: number, width: number, tab?: LayoutRectangle) {
  if (!tab) return;
  // In a window 360 wide at offset 0, a tab at 400 that is 100 wide gives max(0, 200) = 200, and
  // min(340, 200) slides to 200. A tab at 100 seen from offset 200 gives 40. The outer min lets
  // the left edge win when both don't fit.
  const x = Math.min(tab.x - neighbour, Math.max(slid, tab.x + tab.width + neighbour - width));
  if (x !== slid) strip?.scrollTo({ x });
}

const styles = StyleSheet.create({
  tabs: { height: height.touch + 1, borderBottomWidth: 1, borderBottomColor: Colors.line },
  content: { minWidth: '100%' },
  loose: { paddingHorizontal: space.s },
  tab: {
    height: height.touch,
    paddingHorizontal: space.m,
    flexDirection: 'row',
    gap: space.s,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  even: { flex: 1, paddingHorizontal: space.xs },
  sharing: { flexGrow: 1, paddingHorizontal: space.s },
  chosen: { borderBottomColor: Colors.active },
});
