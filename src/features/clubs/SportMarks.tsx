import { StyleSheet, View } from 'react-native';

import type { Facility } from '../../services/clubs';
import { SportMark } from '../../ui/SportMark';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { sportsOf } from './club';

const names = { padel: 'Padel', pickleball: 'Pickleball' };

export const SportMarks = ({ club }: { club: Facility }) => (
  <View style={styles.marks}>
    {sportsOf(club).map(sport => (
      <View key={sport} style={styles.mark}>
        <SportMark sport={sport} size={16} color={Colors.light_blueGrey} />
        <Text look="note" tone="second">
          {names[sport]}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', gap: space.s },
  mark: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
