import { useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon } from './Icon';
import { Layer } from './layers/Layer';
import { useLayer } from './layers/useLayer';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, radius, space } from './theme';
import { Touch } from './Touch';
import { unstarred } from './unstarred';

interface Props {
  about: string; // the label that it stands beside
  text?: string; // without one there is no mark
}

const width = 220;
const size = 16;

// A small "i" that explains, in a bubble which any press closes.
export function InfoTip({ about, text }: Props) {
  const bubble = useLayer();
  const mark = useRef<View>(null);
  const [at, setAt] = useState({ x: 0, y: 0 });
  const window = useWindowDimensions();
  if (!text) return null;

  const label = `About ${unstarred(about)}`;
  const left = Math.min(Math.max(at.x - width / 2, space.s), window.width - width - space.s);
  const place =
    at.y > window.height / 2 ? { bottom: window.height - at.y + space.s } : { top: at.y + size + space.s };

  function open() {
    mark.current?.measureInWindow((x, y) => setAt({ x, y }));
    bubble.open();
  }

  return (
    <>
      <Touch label={label} width={size} height={size} aria-expanded={bubble.isOpen} onPress={open}>
        <View ref={mark} collapsable={false}>
          <Icon name="info" size={size} color={Colors.blueGrey} />
        </View>
      </Touch>
      <Layer isOpen={bubble.isOpen} onClose={bubble.close} label={label} mask="transparent">
        {presence => (
          <Animated.View style={[styles.place, place, { left, opacity: presence }]}>
            <Pressable role="button" dim={1} onPress={bubble.close} style={styles.bubble}>
              <Text tone={Colors.bluebg}>{text}</Text>
            </Pressable>
          </Animated.View>
        )}
      </Layer>
    </>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', width },
  bubble: {
    padding: space.m,
    borderRadius: radius.field,
    backgroundColor: Colors.white,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.4)',
  },
});
