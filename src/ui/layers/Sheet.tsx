import { useRef, useState, type ReactNode } from 'react';
import { Animated, PanResponder, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AboveKeyboard } from '../AboveKeyboard';
import { Gradient } from '../Gradient';
import { IconButton } from '../IconButton';
import { Scroller } from '../IntoView';
import { glide } from '../motion';
import { Text } from '../Text';
import { edge, radius, space } from '../theme';
import { Layer, type LayerProps } from './Layer';

interface Props extends LayerProps {
  title: string;
  subtitle?: string;
  header?: ReactNode; // in the place of the handle and the title, which is then only spoken
  action?: ReactNode; // at the title's right
  hasCloseIcon?: boolean;
  mask?: string; // over the screen behind
  height?: number; // its share of the window's height; as high as its content needs unless told
  foot?: ReactNode; // stays below what scrolls
  scroll?: boolean; // false when the content scrolls by itself
  children: ReactNode;
}

export const Sheet = ({ isOpen, onClose, mask, ...content }: Props) => (
  <Layer isOpen={isOpen} onClose={onClose} label={content.title} mask={mask} slides>
    {presence => <Risen presence={presence} onClose={onClose} {...content} />}
  </Layer>
);

interface RisenProps extends Props {
  presence: Animated.Value;
}

function Risen({
  presence,
  onClose,
  title,
  subtitle,
  header,
  action,
  hasCloseIcon,
  height,
  foot,
  scroll = true,
  children,
}: RisenProps) {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const most = window.height * (height ?? 0.8);
  const scroller = useRef<ScrollView>(null);
  const [pull, drag] = usePullDown(onClose);

  const hidden = presence.interpolate({ inputRange: [0, 1], outputRange: [most, 0] });
  const size = height === undefined ? { maxHeight: most } : { height: most };
  const inside = [styles.content, { paddingBottom: foot ? space.m : bottom + space.xl }];
  return (
    <AboveKeyboard pointerEvents="box-none" style={[styles.place, { paddingTop: top }]}>
      <Animated.View
        style={[styles.sheet, size, { transform: [{ translateY: Animated.add(hidden, pull) }] }]}
      >
        <Gradient share={height ?? 0.5} />
        <View tabIndex={-1} style={[styles.head, header !== undefined && styles.ownHead]} {...drag}>
          {!header && <View style={styles.bar} />}
          {header ?? (
            <View style={styles.title}>
              <Text role="heading" look="title" lines={1} style={styles.words}>
                {title}
              </Text>
              {action}
              {hasCloseIcon && <IconButton icon="x" label="Close" onPress={onClose} />}
            </View>
          )}
          {subtitle !== undefined && <Text tone="second">{subtitle}</Text>}
        </View>
        {scroll ? (
          <ScrollView
            ref={scroller}
            keyboardShouldPersistTaps="handled"
            style={styles.scroll}
            contentContainerStyle={inside}
          >
            <Scroller value={scroller}>{children}</Scroller>
          </ScrollView>
        ) : (
          <View style={[styles.scroll, height !== undefined && styles.filling, inside]}>{children}</View>
        )}
        {foot && <View style={[styles.foot, { paddingBottom: bottom + space.m }]}>{foot}</View>}
      </Animated.View>
    </AboveKeyboard>
  );
}

// The sheet follows the finger down. Pulled far or fast enough it closes, otherwise it comes back.
function usePullDown(onClose?: () => void) {
  const [pull] = useState(() => new Animated.Value(0));
  const comeBack = () => glide(pull, 0);
  const drag = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_event, { dy }) => pull.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_event, { dy, vy }) =>
      onClose && (dy > 80 || vy > 0.8) ? onClose() : comeBack(),
    onPanResponderTerminate: comeBack,
  });
  return [pull, drag.panHandlers] as const;
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    flexShrink: 1, // above the keyboard its title stays in sight
    overflow: 'hidden',
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  head: {
    paddingHorizontal: edge,
    paddingBottom: space.xl,
    touchAction: 'none',
    outlineStyle: 'none',
  } as object,
  ownHead: { paddingTop: space.m, paddingBottom: space.xs },
  bar: {
    alignSelf: 'center',
    width: '28%',
    height: 2,
    marginVertical: 10,
    borderRadius: 1,
    backgroundColor: 'white',
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  scroll: { flexShrink: 1 },
  filling: { flexGrow: 1 },
  content: { gap: space.m, paddingHorizontal: edge },
  foot: { paddingHorizontal: edge, paddingTop: space.m },
});
