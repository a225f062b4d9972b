import { StyleSheet, View } from 'react-native';

import { Photo } from './Photo';
import { useNewestPicture } from './replacedPictures';
import { Text } from './Text';
import { Colors, Fonts } from './theme';

interface Props {
  name?: string | null;
  picture?: string | null;
  size?: number;
  ring?: keyof typeof rings;
  fill?: string; // behind the letter
  tone?: 'first' | 'second'; // of the letter
}

// A face, or the first letter of a name. The picture lies over the letter, which stays when it is missing or lost.
export function Avatar({ name, picture, size = 50, ring = 'grey', fill = '#FFFFFF12', tone }: Props) {
  const [letter = ''] = name?.trim() ?? '';
  const photo = useNewestPicture(picture);
  const border = picture && ring === 'grey' ? undefined : rings[ring];
  return (
    <View aria-hidden style={[styles.circle, { width: size, height: size, backgroundColor: fill }]}>
      {letter !== '' && ( // iOS takes an empty text for an "I", which then has no width either
        <Text tone={tone} style={[styles.letter, { fontSize: size * 0.4, lineHeight: size * 0.5 }]}>
          {letter.toUpperCase()}
        </Text>
      )}
      {photo && <Photo source={photo} style={StyleSheet.absoluteFill} />}
      {border && <View style={[StyleSheet.absoluteFill, styles.ring, { borderColor: border }]} />}
    </View>
  );
}

const rings = { none: undefined, grey: Colors.grey2, paid: Colors.green, winner: Colors.active }; // grey rings letters only

const styles = StyleSheet.create({
  circle: { borderRadius: 999, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: Fonts.bold },
  ring: { borderRadius: 999, borderWidth: 1.5 },
});
