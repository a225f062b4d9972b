import { StyleSheet, View } from 'react-native';

import type { Facility } from '../../services/clubs';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { sportsOf } from './club';

const marks = {
  padel: { icon: 'sport-padel', label: 'Padel' },
  pickleball: { icon: 'sport-pickleball', label: 'Pickleball' },
} as const;

// What can be played at a club.
export const SportMarks = ({ club }: { club: Facility }) => (
  <View style={styles.marks}>
    {sportsOf(club).map(sport => (
      <View key={sport} style={styles.mark}>
        <Icon name={marks[sport].icon} size={16} color={Colors.light_blueGrey} />
        <Text look="note" tone="second">
          {marks[sport].label}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', gap: space.s },
  mark: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
