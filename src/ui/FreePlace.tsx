import { StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import { Colors } from './theme';
import { Touch } from './Touch';

interface Props {
  label?: string; // spoken where it can be pressed
  size?: number;
  onPress?: () => void;
}

// A place that somebody can still take, among the faces of those who play.
export const FreePlace = ({ label, size = 45, onPress }: Props) => (
  <Touch label={label} width={size} height={size} onPress={onPress}>
    <View style={[styles.circle, { width: size, height: size }]}>
      <Icon name="plus" size={size * 0.4} />
      <View style={StyleSheet.absoluteFill}>
        <Icon name="free-place" size={size} color={Colors.active} />
      </View>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  circle: {
    borderRadius: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.opwhite,
  },
});
