/*
 * Shows the sources of a new post as a right-aligned column over a dark layer, fading with the
 * layer's `presence`. Pressing one just reports it: running its `pick` and closing the menu are
 * left to the caller. The container takes no touches itself, so those between the entries reach
 * what lies behind it.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Layer } from '../../../ui/layers/Layer';
import { Pressable } from '../../../ui/Pressable';
import { Text } from '../../../ui/Text';
import { Colors, edge, height, radius, space } from '../../../ui/theme';
import { sources, type Source } from './sources';

interface Props {
  isOpen: boolean;
  onChoose: (source: Source) => void;
  /**
   * The X calls this, while the layer gets `onClose`, so the two ways out can end differently.
   */
  onDiscard: () => void;
  onClose: () => void;
}

// It unfolds below the button that opened it.
export function SourceMenu({ isOpen, onChoose, onDiscard, onClose }: Props) {
  // The top inset keeps the X clear of the status bar or a notch.
  const { top } = useSafeAreaInsets();
  return (
    <Layer isOpen={isOpen} onClose={onClose} label="Add a post" mask="#000000CC">
      {presence => (
        <Animated.View pointerEvents="box-none" style={[styles.menu, { paddingTop: top, opacity: presence }]}>
          <View style={styles.close}>
            <IconButton icon="x" label="Close" look="overPicture" size={44} onPress={onDiscard} />
          </View>
          {sources.map(source => (
            <Pressable
              key={source.label}
              role="button"
              onPress={() => onChoose(source)}
              style={styles.source}
            >
              <Text look="strong">{source.label}</Text>
              <View style={styles.round}>
                <Icon name={source.icon} />
              </View>
            </Pressable>
          ))}
        </Animated.View>
      )}
    </Layer>
  );
}

/**
 * `round` is as wide as it is high, so that its radius gives a circle around the icon.
 */
const styles = StyleSheet.create({
  menu: { alignItems: 'flex-end', gap: space.m, paddingHorizontal: edge },
  close: { height: height.header, justifyContent: 'center' },
  source: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  round: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.active,
  },
});
