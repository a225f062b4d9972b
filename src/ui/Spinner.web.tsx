import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from './Icon';
import { wantsStillness } from './motion';

interface Props {
  size?: number;
  color?: string;
}

// The browser turns it by itself, also while scripts are busy.
export const Spinner = ({ size, color }: Props) => (
  <View style={[styles.box, !wantsStillness() && styles.turning]}>
    <Icon name="spinner" size={size} color={color} />
  </View>
);

const styles = StyleSheet.create({
  box: { alignSelf: 'center' }, // stretched by its parent, it would fly in a circle
  turning: {
    animationKeyframes: { to: { transform: 'rotate(1turn)' } },
    animationDuration: '900ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
