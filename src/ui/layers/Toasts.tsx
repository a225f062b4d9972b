import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../Icon';
import { glide } from '../motion';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { Colors, Fonts, height, space } from '../theme';
import { hideToast, toasts, type Toast } from '../toasts';
import { openLayers } from './openLayers';

interface Props {
  layer?: string;
  from?: number; // how far below the top they start
}

// A layer hides what lies beside it, so the toasts are drawn in the topmost one.
export function Toasts({ layer, from = height.header }: Props) {
  const topmost = openLayers.useValue().at(-1);
  const shown = toasts.useValue();
  const insets = useSafeAreaInsets();
  const top = insets.top + (shown.some(({ atTop }) => atTop) ? space.s : from);
  // React Native 0.88 draws no view that is only `aria-live`, and Android's TalkBack then hears nothing.
  return (
    <View aria-live="polite" collapsable={false} pointerEvents="box-none" style={[styles.toasts, { top }]}>
      {layer === topmost &&
        shown.map(toast => <Note key={toast.id} toast={toast} onPress={() => hideToast(toast.id)} />)}
    </View>
  );
}

function Note({ toast, onPress }: { toast: Toast; onPress: () => void }) {
  const [presence] = useState(() => new Animated.Value(0));

  useEffect(() => {
    glide(presence, 1);
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(`${toast.text1}. ${toast.text2}`);
  }, [presence, toast]);

  const isSuccess = toast.type === 'success';
  return (
    <Animated.View style={{ opacity: presence }}>
      <Pressable tabIndex={-1} onPress={onPress} style={styles.toast}>
        <View style={styles.icon}>
          <Icon
            name={isSuccess ? 'check-circle' : 'x-circle'}
            filled
            size={20}
            color={isSuccess ? Colors.toastSuccess : Colors.toastError}
          />
        </View>
        <View style={styles.words}>
          <Text look="heading" lines={2} style={styles.title}>
            {toast.text1}
          </Text>
          <Text lines={8}>{toast.text2}</Text>
        </View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  toasts: { position: 'absolute', left: '5%', right: '5%', gap: space.m },
  toast: {
    flexDirection: 'row',
    gap: 15,
    paddingLeft: 20,
    paddingRight: space.l,
    paddingBottom: 10,
    borderRadius: 8,
    backgroundColor: Colors.toastBackground,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.4)',
  },
  icon: { paddingTop: 18 },
  words: { flex: 1, gap: 5, paddingTop: 15 },
  title: { fontFamily: Fonts.bold },
});
