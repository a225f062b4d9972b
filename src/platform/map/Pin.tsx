import { StyleSheet, View } from 'react-native';

import { Icon } from '../../ui/Icon';
import { Colors } from '../../ui/theme';

// Its tip shows the place.
export const Pin = () => (
  <View>
    <View style={styles.hole} />
    <Icon name="map-pin" filled size={44} color={Colors.active} />
  </View>
);

const styles = StyleSheet.create({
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
