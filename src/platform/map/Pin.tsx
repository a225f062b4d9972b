import { StyleSheet, View } from 'react-native';

import { Icon } from '../../ui/Icon';
import { Colors } from '../../ui/theme';

const size = 44;

// Its tip shows the place. Phones draw it into a picture as large as the outer view, which must not be flattened away.
export const Pin = () => (
  <View collapsable={false} style={styles.pin}>
    <View style={styles.hole} />
    <Icon name="map-pin" filled size={size} color={Colors.active} />
  </View>
);

const styles = StyleSheet.create({
  pin: { width: size, height: size },
  hole: {
    position: 'absolute',
    top: 11,
    left: 15,
    width: 14,
    height: 14,
    borderRadius: 7,
    backgroundColor: Colors.white,
  },
});
