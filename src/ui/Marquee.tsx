import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, ScrollView, View } from 'react-native';

import { wantsStillness } from './motion';

const before = 1000;
const pace = 20; // ms for each point: it can be read
const atEnd = 1500;

// One line of text. If it is longer than its place it moves along once, and is cut from then on. Another text needs a new one.
export function Marquee({ children }: { children: ReactNode }) {
  const [x] = useState(() => new Animated.Value(0));
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const [isMoving, setMoving] = useState(false);
  const hidden = room > 0 ? Math.max(0, length - room) : 0;

  useEffect(() => {
    if (hidden === 0 || wantsStillness()) return;
    const useNativeDriver = Platform.OS !== 'web';
    const along = { toValue: -hidden, duration: hidden * pace, easing: Easing.linear, useNativeDriver };
    const back = { toValue: 0, delay: atEnd, duration: 0, useNativeDriver };
    const moving = Animated.sequence([Animated.timing(x, along), Animated.timing(x, back)]);
    const timer = setTimeout(() => {
      setMoving(true);
      moving.start(() => setMoving(false));
    }, before);
    return () => {
      clearTimeout(timer);
      moving.stop();
    };
  }, [x, hidden]);

  return (
    <ScrollView
      horizontal
      scrollEnabled={false}
      keyboardShouldPersistTaps="always" // or the first press on what holds it would only close the keyboard
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      style={{ flexGrow: 0 }}
    >
      <Animated.View style={{ transform: [{ translateX: x }] }}>
        <View
          onLayout={({ nativeEvent }) => setLength(longest => Math.max(longest, nativeEvent.layout.width))}
          style={hidden > 0 && !isMoving && { width: room }}
        >
          {children}
        </View>
      </Animated.View>
    </ScrollView>
  );
}
