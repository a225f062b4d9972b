import type { ReactNode } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../Icon';
import { Colors, radius, space } from '../theme';
import { Touch } from '../Touch';
import { Layer, type LayerProps } from './Layer';

interface Props extends LayerProps {
  label: string; // spoken
  children: ReactNode;
}

// A card of news over everything, with a button to close it.
export function Overlay({ isOpen, onClose, label, children }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <Layer isOpen={isOpen} onClose={onClose} label={label} mask="#000000CC">
      {presence => (
        <Animated.View
          tabIndex={-1}
          pointerEvents="box-none"
          style={[
            styles.place,
            { opacity: presence, paddingTop: insets.top + 20, paddingBottom: insets.bottom + 20 },
          ]}
        >
          {onClose && (
            <View style={styles.close}>
              <Touch label="Close" width={30} height={30} onPress={onClose}>
                <Icon name="x-circle" size={30} color={Colors.blueGrey} />
              </Touch>
            </View>
          )}
          <ScrollView style={styles.card} contentContainerStyle={styles.content}>
            {children}
          </ScrollView>
        </Animated.View>
      )}
    </Layer>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', gap: 10, paddingHorizontal: 15, outlineWidth: 0 } as object,
  close: { alignSelf: 'flex-end' },
  card: { flexGrow: 0, borderRadius: radius.sheet, backgroundColor: Colors.bluebg },
  content: { alignItems: 'stretch', gap: space.m, padding: space.m },
});
