import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '../IconButton';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { Colors, Fonts, radius, space } from '../theme';
import { Layer, type LayerProps } from './Layer';

interface Props extends LayerProps {
  name: string;
  picture?: string | null;
}

// Somebody's picture, or the first letter of the name, as large as the window lets it be.
export function EnlargeProfile({ isOpen, onClose, name, picture }: Props) {
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [letter = ''] = name.trim();
  return (
    <Layer isOpen={isOpen} onClose={onClose} label={name} mask="#000000CC">
      {presence => (
        <Animated.View tabIndex={-1} pointerEvents="box-none" style={[styles.place, { opacity: presence }]}>
          <View style={[styles.close, { top: top + space.l }]}>
            <IconButton icon="x" label="Close" look="overPicture" onPress={onClose} />
          </View>
          {picture && picture !== 'null' ? (
            <Picture
              source={picture}
              label={name}
              fit="contain"
              width={window.width - 100}
              height={window.height / 2 - 100}
            />
          ) : (
            <View style={[styles.letter, { width: window.width - 150, height: window.height / 3 - 30 }]}>
              <Text style={styles.initial}>{letter.toUpperCase()}</Text>
            </View>
          )}
        </Animated.View>
      )}
    </Layer>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', outlineStyle: 'none' } as object,
  close: { position: 'absolute', right: '5%' },
  letter: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: Colors.active,
  },
  initial: { fontFamily: Fonts.bold, fontSize: 100, lineHeight: 120 },
});
