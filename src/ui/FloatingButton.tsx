/*
 * Floats an action above the page, near the bottom right corner until it is dragged. The pan
 * responder writes the finger's movement into an animated value, which moves the button without a
 * redraw. While busy, the title can't be pressed and a spinner replaces the arrow.
 */
import { useState } from 'react';
import { Animated, PanResponder, StyleSheet } from 'react-native';

import { Icon } from './Icon';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { Colors, Fonts, height, space } from './theme';
import { Touch } from './Touch';

interface Props {
  title: string;
  busy?: boolean; // its request runs
  onPress: () => void;
}

// A press on the title acts; a touch anywhere else drags the button out of the way, and it stays where it is dropped.
export function FloatingButton({ title, busy = false, onPress }: Props) {
  // Both this and the responder are made once, by a lazy initialiser, so a redraw during a drag
  // doesn't lose the place.
  const [place] = useState(() => new Animated.ValueXY());
  const [drag] = useState(() =>
    PanResponder.create({
      // The innermost view is asked first, so a press on the title goes to Touch and doesn't
      // arrive here.
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      // Each gesture counts dx and dy from 0. After a drag to x = 40 this moves the 40 into the
      // offset, and a next dx of 5 shows 45; without it the button would leap back to 5.
      onPanResponderGrant: () => place.extractOffset(),
      onPanResponderMove: (_event, { dx, dy }) => place.setValue({ x: dx, y: dy }),
    }),
  );
  return (
    <Animated.View
      style={[styles.button, { transform: place.getTranslateTransform() }]}
      {...drag.panHandlers}
    >
      <Touch height={35} aria-busy={busy} disabled={busy} onPress={onPress} style={styles.touch}>
        <Text look="note" style={styles.title}>
          {title}
        </Text>
      </Touch>
      {busy ? <Spinner size={20} /> : <Icon name="arrow-right" size={20} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 40,
    height: 35,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderRadius: 8,
    backgroundColor: Colors.active,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.4)',
    touchAction: 'none',
  } as object,
  touch: { minWidth: height.touch },
  title: { fontFamily: Fonts.bold, lineHeight: 35 },
});
