/*
 * Draws one choice of a grid as a toggle button. The caller decides what is chosen, and the grid
 * around it has to wrap the cells into rows.
 */
import { StyleSheet, View } from 'react-native';

import { Pressable } from './Pressable';
import { Text } from './Text';
import { Colors, height, radius } from './theme';

interface Props {
  /**
   * Up to two characters get a place of 38 by 38, longer ones a width of 68: '31' stands in a
   * circle, '2025' in a pill.
   */
  title: string;
  label?: string; // spoken in its place
  /**
   * Has to be above 0: the width is 100 / columns percent, so 4 columns give 25% each.
   */
  columns: number; // of the grid that it stands in
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
}

// A day, a year, an hour.
export const GridChoice = ({ title, label, columns, isChosen, disabled, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-pressed={isChosen}
    disabled={disabled}
    onPress={onPress}
    style={[styles.cell, { width: `${100 / columns}%` }]}
  >
    <View style={[styles.place, title.length > 2 && styles.wide, isChosen && styles.chosen]}>
      <Text look="strong" tone={disabled ? Colors.blueGrey2 : 'first'}>
        {title}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  cell: { height: height.touch, alignItems: 'center', justifyContent: 'center' },
  place: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  wide: { width: 68 },
  chosen: { backgroundColor: Colors.active },
});
