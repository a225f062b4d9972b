/*
 * Draws a small outlined or filled button. Its height of 24 is given to Touch as well, which adds
 * the room that a fingertip needs around it.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { Colors, Fonts, space } from './theme';
import { Touch } from './Touch';

interface Props {
  title?: string;
  of?: string; // spoken after the title
  onPress: () => void;
  filled?: boolean;
}

/**
 * With of as "Clubs" the label is "View all: Clubs". Without it the label is undefined, and the
 * visible title is what can be read out.
 */
export const ViewAllButton = ({ title = 'View all', of, onPress, filled }: Props) => (
  <Touch label={of && `${title}: ${of}`} height={24} onPress={onPress}>
    <View style={[styles.button, filled && styles.filled]}>
      <Text look="note" tone={filled ? Colors.white : Colors.active} style={styles.title}>
        {title}
      </Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  button: {
    height: 24,
    paddingHorizontal: space.s,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.active,
  },
  filled: { backgroundColor: Colors.active },
  title: { fontFamily: Fonts.medium },
});
