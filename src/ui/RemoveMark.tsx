import { StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import { Pressable } from './Pressable';
import { Colors, height, radius } from './theme';

interface Props {
  face: number; // how wide
  label: string; // spoken
  disabled?: boolean;
  onPress: () => void;
}

// A cross at the upper right of a face, in a box that begins with the face and has it in its middle. All that takes the
// finger lies beside the face, so that a tap there never removes anybody.
export const RemoveMark = ({ face, label, ...press }: Props) => (
  <Pressable role="button" aria-label={label} style={[styles.room, { marginLeft: face / 2 }]} {...press}>
    <View style={styles.mark}>
      <Icon name="x" size={12} color={Colors.bluebg} />
    </View>
  </Pressable>
);

const above = 12; // more would be cut off by a card's edge

const styles = StyleSheet.create({
  room: {
    position: 'absolute',
    top: -above,
    left: '50%',
    width: height.touch,
    height: height.touch,
    paddingTop: above - 2,
  },
  mark: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.white,
  },
});
