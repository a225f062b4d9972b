import { StyleSheet } from 'react-native';

import { Icon } from './Icon';
import { Pill } from './Pill';
import { Text } from './Text';
import { Colors, Fonts } from './theme';

interface Props {
  rating?: number;
  color?: string; // of the star
}

export const RatingBadge = ({ rating = 0, color = Colors.amateur }: Props) => (
  <Pill>
    <Text look="note" style={styles.rating}>
      {(Math.round(rating * 10) / 10).toFixed(1)}
    </Text>
    <Icon name="star" filled size={12} color={color} />
  </Pill>
);

const styles = StyleSheet.create({ rating: { fontFamily: Fonts.semiBold } });
